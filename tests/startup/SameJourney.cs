using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tallymar;
using Wendlow;

namespace Tests.Startup;

/// Closing the game and starting it again changes nothing that is hers, but for what was due meanwhile. All else that the start has changed by the time
/// the home screen comes goes to `changes`. The document is compared with what was `saved`, or else with what the start has found.
sealed class SameJourney(JObject? saved, List<Change> changes) : IFlowStackListener
{
    JObject? _before = saved;

    public async Task Watch(FlowStackHandle screens)
    {
        await Game.Until(() => WendlowUserDataManager.HasData, Game.RunToken);
        _before ??= Document();
        screens.FlowStack!.AddFlowListener(this);
    }

    public void OnPush(FlowStack stack, IBaseViewController screen)
    {
        if (screen is not HomeViewController)
            return;
        stack.RemoveFlowListener(this);
        // Who has no balances yet sets out for the first time.
        if (_before!.SelectToken("Currencies.currencies") == null)
            return;
        var differences = Differences(_before, Document()).ToList();
        changes.AddRange(differences.Where(it => !WasDue(it, differences)));
    }

    public void OnClose(FlowStack stack, IBaseViewController screen) { }

    /// The document as it would be stored.
    public static JObject Document()
    {
        WendlowUserDataManager.CurrentPages();
        return JObject.Parse(JsonConvert.SerializeObject(WendlowUserDataManager.Data));
    }

    /// What grows back has grown by what the time brings, and a day, week, month or season is over. Language and keys are those of the machine.
    bool WasDue(Change it, List<Change> differences)
    {
        var now = OlvixApi.AssumedBackendTime;
        return it.Name switch
        {
            "CurrentLanguage" => Is(Terms.ActiveLanguage),
            // Each start registers the machine for messages, and renews a sign-in.
            "FirebaseTokens" or "DiscordAccessToken" or "DiscordRefreshToken" => true,
            "WeeklyPeriod" => Is(now.GetWeekPeriodInt()),
            "WeeklyScore" => Is(0) && Was("WeeklyPeriod") != $"{now.GetWeekPeriodInt()}",
            "MonthlyPeriod" => Is(now.GetMonthPeriodInt()),
            "MonthlyScore" => Is(0) && Was("MonthlyPeriod") != $"{now.GetMonthPeriodInt()}",
            // Until her first landing each start deals a newcomer's dice anew, and one of the quests counts them.
            "Dice" or "DailyQuests" when Was("WasFirstStart") == "True" => true,
            "DailyQuests" => IsOver("DailyResetDate") || differences.Exists(other => other.Name == "Dice"),
            "PurchasedPassExpiresAt" or "GoldPass" or "DiamondPass" or "GoldToDiamondPass" => IsOver("PurchasedPassExpiresAt"),
            _ => it.Name.GetItemFactory() is IRechargingItemConfig growing && Balance(_before!) is { } old && Balance(Document()) is { } grown
                && HasGrown(growing, old, grown),
        };

        string? Was(string member) => (string?)_before![member];

        RechargingItem? Balance(JObject document) =>
            document.Descendants().FirstOrDefault(token => token is JObject && (string?)token["_typeName"] == it.Name)?.ToObject<RechargingItem>();

        bool Is(object value) => $"{it.After}" == $"{value}";

        bool IsOver(string member) => long.Parse(Was(member)!) is > 0 and var end && end <= now.ToUnixTimestamp();
    }

    static bool HasGrown(IRechargingItemConfig growing, RechargingItem old, RechargingItem now)
    {
        growing.Recharge(old, Math.Max(0, now.Timestamp - old.Timestamp) / growing.TimePerUnit.Ticks, growing.MinAmount);
        return old.Amount == now.Amount;
    }

    public static IEnumerable<Change> Differences(JToken? before, JToken? after) => (before, after) switch
    {
        _ when JToken.DeepEquals(before, after) => [],
        (JObject old, JObject now) when !old.ContainsKey("_typeName") => Names(old).Union(Names(now)).SelectMany(name => Differences(old[name], now[name])),
        (JArray old, JArray now) when ByType(old) is { } owned => Differences(owned, ByType(now)),
        _ => [new(NameOf((after ?? before)!), before, after)],
    };

    static IEnumerable<string> Names(JObject parent) => parent.Properties().Select(property => property.Name);

    static string NameOf(JToken changed) => (string?)changed.SelectToken("_typeName") ?? changed.Path;

    /// The order of balances says nothing, and what she has none of may be missing.
    static JObject? ByType(JArray balances) => balances.All(it => it is JObject balance && balance.ContainsKey("_typeName"))
        ? new(balances.Where(it => (int?)it["_amount"] != 0).Select(it => new JProperty($"{it["_typeName"]}{it["id"]}", it)))
        : null;
}

sealed record Change(string Name, JToken? Before, JToken? After)
{
    public override string ToString() => $"{Name} from {Text(Before)} to {Text(After)}";

    static string Text(JToken? token) => token is null or { Type: JTokenType.Null } ? "nothing" : token.ToString(Formatting.None);
}
