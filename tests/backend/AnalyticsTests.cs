/*
 * Starts a whole game, lets the analytics, attribution, purchase and messaging code speak, and
 * reads back through Reported what has arrived. Each test calls BeginAtHome before it uses these
 * services, since the Analytics property takes for granted that an instance exists. What arrives
 * in parallel is sorted before it is compared, so most checks do not depend on the order of
 * arrival.
 */
using System.Text;
using Tests.Startup;
using Wendlow;
using Wendlow.Content;

namespace Tests.Backend;

/// What the game says about itself reaches its own service, and only there.
public class AnalyticsTests : WholeGame
{
    /// <summary>
    /// Looked up at each use, because SaveAndBegin starts the game again within a test and a
    /// reference kept from before could belong to the earlier start.
    /// </summary>
    static KolvaneAnalytics Analytics => KolvaneAnalytics.Instance!;

    [Fact]
    public void An_event_carries_its_own_values_the_start_it_belongs_to_and_the_defaults_of_the_game()
    {
        BeginAtHome();
        SaveAndBegin();
        Player.WaitFor("Roll");
        // The sources overlap. For city the event's value wins over the default Paris, but for
        // launch_id the start wins over the event, so 99 becomes 2, the number of the second
        // start. The null values of team and seat are left out.
        Analytics.SetGameDefaultParametersDelegate(() => new Dictionary<string, string?> { ["city"] = "Paris", ["cash"] = "7", ["team"] = null });

        Analytics.LogEvent("travel", new Dictionary<string, string?> { ["city"] = "São Paulo & more", ["launch_id"] = "99", ["seat"] = null });

        var travel = Assert.Single(Reported(), it => it.Name == "travel");
        Assert.Equal($$"""{"city":"São Paulo & more","launch_id":"2","language_code":"en","version":"{{App.Version}}","cash":"7"}""",
            travel.Field("event_parameters"));
        Assert.Equal(Analytics.PlayerId, travel.Field("cached_player_id"));
        // Two starts on one device make a single install, but two launches and two
        // uninstall_tracking.
        Assert.Equal(["install", "launch", "launch", "uninstall_tracking", "uninstall_tracking"],
            Reported().Where(it => it.Provider == "attribution").Select(it => it.Name).Order());
    }

    [Fact]
    public void A_session_ends_when_the_player_turns_away_and_begins_when_she_is_back()
    {
        BeginAtHome();

        App.Tell(focused: false, paused: false);
        Assert.Contains(Reported(), it => it.Name == "session_ended.php");
        App.Tell(focused: true, paused: false);

        Assert.Equal(["session_started.php", "session_ended.php", "session_started.php"],
            Reported().Select(it => it.Name).Where(it => it.EndsWith(".php")));
        Assert.Equal(1, SessionManager.Instance.SessionId);
    }

    [Fact]
    public void A_trial_is_reported_once_and_one_that_makes_no_sense_never()
    {
        const string Trial = """{"event_name":"trial","parameters":[{"key":"side","value":"A"}]}""";
        ExpectError("KolvaneAnalytics ::");
        BeginAtHome();

        // The second Trial equals the first and is dropped, while side B makes it a new one. The
        // last three are a JSON null, broken JSON and a trial without a name, and none of them may
        // be reported or throw.
        foreach (var text in new[] { Trial, Trial, Trial.Replace('A', 'B'), "null", "{", """{"event_name":""}""" })
            Analytics.LogABTest(text);

        // The empty name is let through the filter so that the nameless trial would show up here
        // as a third entry if it were sent.
        Assert.Equal(["A", "B"], Reported().Where(it => it.Name is "trial" or "").Select(it => it["side"]).Order());
    }

    [Fact]
    public void A_purchase_counts_with_what_is_left_after_tax_if_the_store_says_so()
    {
        BeginAtHome();
        var dice = new StoreProduct("dice", "Dice", 5, "EUR");

        // A readable price without tax replaces the price of the product, giving 49.9 SEK. The
        // "much" of the next call is no number, so there the 5 EUR of the product count.
        OlvixSingular.LogPurchase(dice, new Dictionary<string, object?> { ["price_sek_vat_excl"] = "49.9" });
        OlvixSingular.LogPurchase(dice, new Dictionary<string, object?> { ["price_sek_vat_excl"] = "much" });
        // Set before the purchase, because the purchase event carries the user properties known at
        // that moment.
        FirebaseManager.SetUserProperty("payer", "yes");
        FirebaseManager.LogPurchase("dice", 5, "EUR");

        Assert.Equal(["49.9 SEK", "5.0 EUR"], Reported().Where(it => it.Name == "InAppPurchase").Select(it => $"{it["Amount"]} {it["Currency"]}").Order());
        var purchase = Assert.Single(Reported(), it => it.Name == "purchase");
        Assert.Equal(("dice", """{"payer":"yes"}"""), (purchase["item_name"], purchase.Field("user_properties")));
    }

    [Fact]
    public void An_account_is_deleted_only_at_the_wish_of_a_device_that_has_played_it()
    {
        BeginAtHome();
        var player = OlvixApi.PlayerID;
        // Read before the stored id is overwritten, so that it can be put back: with a strange id
        // the deletion is refused, with the right one it goes through.
        var device = KolvaneUtils.DeviceId;

        Preferences.Device.Set("Kolvane_Device_Id", "somebody else's");
        Loop.Run(async () => Assert.False(await Analytics.RequestAccountDeletion(player, "")));
        Preferences.Device.Set("Kolvane_Device_Id", device);
        Loop.Run(async () => Assert.True(await Analytics.RequestAccountDeletion(player, "")));

        // Only the service can prove the deletion, so the document is asked for once more and must
        // be gone.
        Loop.Run(async () => Assert.Null(await WendlowUserDataManager.LoadFromBackend()));
    }

    [Fact]
    public void The_address_for_messages_stands_in_the_document_and_no_secret_in_the_log()
    {
        var log = new StringBuilder();
        // Listening begins before the game does, so that the lines written during the start are
        // searched for secrets as well.
        Loop.Logged += line => log.AppendLine(line.ToString());
        BeginAtHome();
        var messaging = (LocalMessaging)FirebaseManager.Services!.Messaging;

        messaging.RenewToken();
        messaging.Deliver(new("Raid", "Somebody was here", "raid"u8.ToArray()));

        Assert.Contains("OnMessageReceived : raid", log.ToString());
        // One address comes from the start and one from RenewToken; the new one is added and the
        // old one stays.
        Assert.Equal(2, WendlowUserDataManager.Data.FirebaseTokens!.Count);
        Connection keys = null!;
        Loop.Run(async () => keys = await Connect());
        string[] secrets =
        [
            keys.ApiSecret, keys.ApplicationKey, keys.FirstSalt, keys.SecondSalt, keys.AnalyticsToken, keys.AnalyticsSecret, keys.PushSecret,
            OlvixApi.InstallationID, KolvaneUtils.DeviceId, .. WendlowUserDataManager.Data.FirebaseTokens,
        ];
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, log.ToString()));
    }
}
