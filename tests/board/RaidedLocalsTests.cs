/*
 * Puts raids straight into the service's documents and lets LoadAttacks settle them against her
 * cash, shields and locals. Raid writes one document, in which she is both attacker and victim.
 * Most tests lower min_opponent_event_xp first, because with few points her raids are left alone.
 * The results are read from the wallet, the attacked locals and the board reports.
 */
using Tallymar;
using Wendlow;

namespace Tests.Board;

public sealed class RaidedLocalsTests : BoardPlay
{
    [Fact]
    public void Raids_cost_cash_or_shields_once_and_one_on_a_local_who_does_not_exist_holds_up_none()
    {
        Sit();
        // Cash for two full losses, so that no loss is cut short by an empty purse.
        Give("Cash", 100_000);
        Give("NoCapShieldItemConfig", 1);
        var city = Controller.CurrentCityConfig;
        var cash = Owned("Cash");
        // The city has five locals, so 99 points at nobody. The raid still costs cash and is
        // reported, and must not keep the four after it from being settled.
        Raid(local: 99, saved: false);
        Raid(local: 2, saved: false);
        for (var i = 0; i < 3; i++)
            Raid(local: 0, saved: true);
        // Whoever has few points is left alone.
        Finish(Controller.LoadAttacks());
        Assert.False(Controller.AttacksInitialized);

        SetRemote("min_opponent_event_xp", "0");
        // Two loads at once and a third afterwards: the same raids must be charged only once.
        Finish(Task.WhenAll(Controller.LoadAttacks(), Controller.LoadAttacks()));
        Finish(Controller.LoadAttacks());
        Assert.True(Controller.AttacksInitialized);
        // The first two were not stopped. The others took her two shields, and cost nothing more when those were gone.
        Assert.Equal(cash - 2 * city.AttackLossMax.Amount, Owned("Cash"));
        Assert.Equal((0, 0), (Owned("NoCapShieldItemConfig"), Owned("ShieldItemConfig")));
        // Only the unsaved raid on local 2 leaves a mark. The three on local 0 were saved.
        Assert.Equal([false, false, true, false, false], city.HelpCityPersonItemConfigs.Select(local => WendlowUserDataManager.IsAttacked(local.TypeName)));
        Assert.Equal(5, WendlowUserDataManager.GetBoardReports().Count);
        // All five raids name the same attacker, so she has one person to take revenge on and not
        // five.
        Assert.Single(WendlowUserDataManager.GetRevengeUsers());

        // Lets pending calls to the service end before asking it whether any raid on her is left.
        Loop.StepUntil(() => !Loop.WorksOutside);
        Loop.Run(async () => Assert.Empty((await OlvixApi.Find<WendlowAttackData>(
            FindQuery.Build(WendlowAttackData.Collection, new() { ["PlayerId"] = "$id " + OlvixApi.PlayerID })))!));
    }

    [Fact]
    public void The_report_names_no_more_cash_than_she_had()
    {
        Sit();
        SetRemote("min_opponent_event_xp", "0");
        Wallet.Economy.UpdateItem("Cash".GetEconomyItem(7)!);
        Raid(local: 2, saved: false);
        Finish(Controller.LoadAttacks());
        var row = new BoardReportItemView();
        row.Init(Assert.Single(WendlowUserDataManager.GetBoardReports()));
        row.InitPlayer(null, Controller.CurrentCityConfig);
        // The raid asks for the city's highest loss, but she has 7. The report must show the 7 she
        // lost and not the sum that was asked.
        Assert.Equal((0, 7), (Owned("Cash"), row.CashLoss));
    }

    [Fact]
    public void A_raid_that_the_service_still_names_after_a_restart_costs_nothing_more()
    {
        Sit();
        SetRemote("min_opponent_event_xp", "0");
        Give("Cash", 100_000);
        var before = Owned("Cash");
        Raid(local: 2, saved: false, "0123456789abcdef01234567");
        Finish(Controller.LoadAttacks());
        Loop.StepUntil(() => !Loop.WorksOutside);
        var cash = Owned("Cash");
        Assert.True(cash < before);
        // Emptied so that any report found after the restart could only come from charging the
        // raid again.
        WendlowUserDataManager.ClearBoardReports();

        // The same id as before makes this the known raid and not a new one, as if the service had
        // failed to remove it.
        Raid(local: 2, saved: false, "0123456789abcdef01234567");
        SaveAndBegin();
        Player.WaitFor("Roll");
        Finish(Controller.LoadAttacks());
        Assert.Equal((cash, false), (Owned("Cash"), WendlowUserDataManager.HasBoardReports()));
    }

    [Fact]
    public void A_raid_that_comes_while_she_is_among_the_locals_shows_at_once_and_what_she_reads_is_what_she_pays()
    {
        Sit();
        SetRemote("min_opponent_event_xp", "0");
        Give("Cash", 1000);
        Player.Tap("City");
        Player.WaitFor("Ticket to Rome");
        // Settles what there is before the raid is placed, so the raid can only be noticed when
        // she returns to the window.
        Finish(Controller.LoadAttacks());
        Raid(local: 0, saved: false);
        App.Tell(focused: false, paused: true);
        Player.Wait(1);
        App.Tell(focused: true, paused: false);
        Player.WaitFor("Needs repair");

        var button = Scene.First<HelpCityTabView>()!.BuyHelpCityItemViewPool.GetItemViews()[0];
        // The price is read from the button after the raid has shown. What is taken from her cash
        // must equal that text.
        var (cash, price) = (Owned("Cash"), int.Parse(((PriceButton)button.Button!).PriceText.Text));
        Player.Tap(button.Button!);
        Player.Wait(3);
        Assert.Equal((cash - price, false), (Owned("Cash"), Player.Sees("Needs repair")));
    }

    /// <summary>
    /// The range runs from the least to the most: 100 + 0.25 * 200 = 150. Values outside 0 to 1 are
    /// cut to the nearer limit, so 1.7 gives 300. Halves go to the even number: 1.5 becomes 2, and
    /// so does 2.5.
    /// </summary>
    [Theory]
    [InlineData(100, 300, 0.25f, 150)]
    [InlineData(100, 300, 1.7f, 300)]
    [InlineData(100, 300, -0.2f, 100)]
    [InlineData(1, 2, 0.5f, 2)]
    [InlineData(2, 3, 0.5f, 2)]
    public void A_loss_lies_between_the_limits_of_the_city(int least, int most, float range, int loss) =>
        Assert.Equal(loss, new WendlowAttackData { AttackRange = range }.LossBetween(least, most));

    /// <summary>
    /// Range 1 makes each raid cost the city's highest loss. Without an id a fresh one is made, so
    /// repeated calls add separate raids.
    /// </summary>
    void Raid(int local, bool saved, string? id = null)
    {
        var player = OlvixApi.PlayerID;
        WaitFor(world =>
        {
            world.Documents.Put(WendlowAttackData.Collection, id ?? Wendlow.Server.Accounts.NewId(), new()
            {
                ["AttackerId"] = player,
                ["PlayerId"] = player,
                ["Local"] = local,
                ["Saved"] = saved,
                ["AttackRange"] = 1,
                ["created"] = 1,
            });
            return Task.CompletedTask;
        });
    }
}
