/*
 * Plays raids from the report that somebody has raided the player to the strike back and its
 * outcome. StrikeBack stores two raiders, Bea and Cem, as players in the database, files the
 * reports and opens the raid on Bea. Its task runs on while a test answers, throws or changes the
 * opponent, and most tests end it with Finish. What is checked is the cash, the list of those she
 * may take revenge on and the reports that still wait.
 */
using Tests.Board;
using Wendlow;
using Wendlow.Content;
using Wendlow.Server;

namespace Tests.Raids;

public sealed class StrikeBackTests : BoardPlay
{
    const string Bea = "0123456789abcdef01234567", Cem = "0123456789abcdef01234568";

    static PvpAttackAreaView Stage => Scene.First<PvpAttackAreaView>()!;

    [Theory]
    [InlineData(2, "Blocked! You still get", "Attack Failed")]
    [InlineData(1, "Got it!", "Attack Success")]
    public void Shields_block_unless_waiting_raids_have_used_them_up(int shields, string outcome, string reason)
    {
        var raid = StrikeBack(shields, Cem);
        // This raid waits for Cem and uses up one shield. With two shields one is left to block
        // the next strike, and with one shield none is left and the strike succeeds.
        Do(async () => await (await WendlowAttackUserData.GetAttackUser(Cem))!.Attack(0, null, null));
        StrikeCemInstead();
        Player.WaitFor(text => text.StartsWith(outcome));
        Player.WaitFor("While you were away");
        Player.WaitFor("Bea");
        Assert.False(Player.Sees("Cem"));
        Player.Strike(Key.Escape);
        Finish(raid);

        Assert.StartsWith(reason, Assert.Single(Gains("Cash"), gain => gain.StartsWith("Attack")));
        // Cem has been struck and leaves the list, while Bea, whose report began the raid, may
        // still be struck later.
        Assert.Equal([Bea], WendlowUserDataManager.GetRevengeUsers());
        // One raid was made directly and one on the stage. A blocked strike counts as well, so
        // both rows expect 2.
        Assert.Equal(2, Do(() => WendlowAttackUserData.GetAttackUser(Cem))!.Attacks);
        Assert.False(WendlowUserDataManager.HasBoardReports());
        Player.WaitFor("Roll");
    }

    [Fact]
    public void A_report_is_good_for_one_raid_whomever_she_strikes()
    {
        var raid = StrikeBack(0);
        StrikeCemInstead();
        Finish(raid);
        Assert.False(WendlowUserDataManager.HasBoardReports());
        // The report of Bea is used up although Cem was struck, but the right to take revenge on
        // her is not.
        Assert.Equal([Bea], WendlowUserDataManager.GetRevengeUsers());
    }

    [Fact]
    public void A_raid_that_the_service_refuses_pays_nothing()
    {
        var raid = StrikeBack(0);
        ExpectError("raids of this machine");
        // Five raids beforehand bring the service to refuse the next one, which is the strike on
        // the stage.
        for (var i = 0; i < 5; i++)
            Do(async () => await (await WendlowAttackUserData.GetAttackUser(Bea))!.Attack(0, null, null));
        var cash = Owned("Cash");
        AnswerRight();
        Throw(2);
        Player.Tap("OK");
        Player.Wait(1);
        Player.Strike(Key.Escape);
        // She may try again later.
        Player.WaitFor("While you were away");
        Player.Strike(Key.Escape);
        Finish(raid);
        Assert.Equal(cash, Owned("Cash"));
        Assert.Contains(Bea, WendlowUserDataManager.GetRevengeUsers());
    }

    [Fact]
    public void Whoever_else_has_raided_her_can_be_struck_after_the_first()
    {
        var raid = StrikeBack(0, Cem);
        AnswerRight();
        Player.WaitFor(Terms.Get("AttackView/Hint"));
        // She leaves the raid on Bea without a throw. The reports come back with Cem and without
        // Bea.
        Player.Strike(Key.Escape);
        Player.WaitFor("While you were away");
        Player.WaitFor("Cem");
        Assert.False(Player.Sees("Bea"));
        Player.Strike(Key.Escape);
        Finish(raid);
        Assert.False(WendlowUserDataManager.HasBoardReports());
    }

    [Fact]
    public void Without_another_raider_she_is_offered_nobody_else()
    {
        _ = StrikeBack(0);
        // Both raiders are entered by StrikeBack, even without a report. Cem has to be gone before
        // the stage opens, so that nobody else can be offered.
        WendlowUserDataManager.RemoveRevengeUser(Cem);
        AnswerRight();
        Player.WaitFor(Terms.Get("AttackView/Hint"));
        Assert.False(Player.Sees("Somebody else"));
    }

    [Fact]
    public void The_third_wrong_answer_ends_the_raid()
    {
        var raid = StrikeBack(0);
        // A shield would forgive a mistake and put off the end, so she must have none.
        Wallet.Economy.UpdateItem(Controller.Assets.Items.ShieldItemConfig.Create(0));
        var view = default(AttackOpponentView);
        Loop.StepUntil(() => (view = Scene.First<AttackOpponentView>()) != null);
        // She gives no answer, and each time limit that runs out counts as a mistake. The loop
        // waits for the counts 0, 1 and 2, and the third mistake then has to end the raid.
        for (var wrong = 0; wrong < 3; wrong++)
            Loop.StepUntil(() => view!.WrongCounter == wrong, what: "the time to run out");
        // There is no time for another question.
        Loop.StepUntil(() => raid.IsCompleted, limit: 5);
        Player.WaitFor("Roll");
        Assert.False(Stage.Shown);
    }

    [Fact]
    public void A_report_says_how_long_ago_it_was()
    {
        Sit();
        (int Seconds, string Text)[] ages = [(-5, "just now"), (110, "just now"), (150, "2m"), (2_591_990, "29d 23h ago"), (2_592_001, "a long time ago")];
        // A report from the future, at -5 seconds, reads as just now. 150 seconds are cut to 2
        // whole minutes. Thirty days are 2,592,000 seconds: ten less still give 29 days and 23
        // hours, and just beyond them no number is told.
        foreach (var (seconds, text) in ages)
        {
            var row = Scene.Current.Add(new BoardReportItemView());
            row.Init(new(WendlowBoardReportType.Saved, OlvixApi.AssumedBackendTime.ToUnixTimestamp() - seconds, null));
            Assert.Contains(row.FindAll<Label>(), label => label.Text.StartsWith(text));
        }
    }

    [Fact]
    public void An_unknown_raider_cannot_be_struck_and_a_report_that_comes_meanwhile_waits()
    {
        Sit();
        Report(Bea);
        var popup = AutoPopupManager.Instance.ShowRaids(Stack);
        Player.WaitFor("Unknown");
        // Nobody is stored under this ID, so there is no one to strike. The loss is told all the
        // same, since it does not depend on knowing the raider.
        Assert.Equal((true, false), (Player.Sees($"-{Controller.CurrentCityConfig.AttackLossMin.Amount}"), Player.Sees("Strike back")));
        Assert.False(Player.Sees(Terms.Get("BoardReport/Loading")));

        Report(Cem);
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Finish(popup);
        // Leaving the popup clears the report it has shown, but not the one that arrived while it
        // was open.
        Assert.Equal(Cem, Assert.Single(WendlowUserDataManager.GetBoardReports()).GetPlayerId());
    }

    [Fact]
    public void Without_an_answer_she_can_leave_the_report_and_it_comes_again()
    {
        Sit();
        ExpectError("Still error from");
        WaitFor(world => world.Stop());
        Report(Cem);
        var popup = AutoPopupManager.Instance.ShowRaids(Stack);
        Player.Wait(0.5f);
        Player.Strike(Key.Escape);
        Finish(popup);
        // The raider could not be looked up, so the report has not been used up and can be shown a
        // second time.
        Assert.True(WendlowUserDataManager.HasBoardReports());

        popup = AutoPopupManager.Instance.ShowRaids(Stack);
        Player.WaitFor("Unknown");
        Player.Strike(Key.Escape);
        Finish(popup);
        Assert.True(WendlowUserDataManager.HasBoardReports());
    }

    [Fact]
    public void Whom_she_cannot_reach_she_may_try_again()
    {
        Sit();
        // A newer game has cities that this one does not know.
        using (var documents = new Documents(Database))
            documents.Put("player", Bea, new() { ["Username"] = "Bea", ["CurrentCityId"] = 987_654 });
        Report(Bea);
        var popup = AutoPopupManager.Instance.ShowRaids(Stack);
        Player.WaitFor("Bea");
        Player.Tap("Strike back");
        Player.WaitFor(Terms.Get("AttackView/OutOfReach"));
        Player.Tap("OK");
        Player.WaitFor("While you were away");
        // The refusal leads back to the report with its button still there, so the failed try has
        // not used it up.
        Assert.True(Player.Sees("Strike back"));
        Player.Strike(Key.Escape);
        Finish(popup);
    }

    static FlowStack Stack => Scene.First<FlowMain>()!.FlowStackHandle.FlowStack!;

    /// <summary>
    /// The report holds nothing but the ID of the raider. A name has to come from the stored
    /// player, and without one the popup says Unknown.
    /// </summary>
    static void Report(string raider) =>
        WendlowUserDataManager.AddBoardReport(WendlowBoardReportType.Attacked, new WendlowAttackData { AttackerId = raider }, 0);

    void StrikeCemInstead()
    {
        AnswerRight();
        Player.Tap("Somebody else");
        Player.WaitFor("Cem");
        Player.Tap(Scene.First<ChangeOpponentItemView>()!.AttackButton);
        Player.WaitFor("Go back");
        Throw(3);
    }

    /// Bea and Cem have raided her. Reports of Bea and `others` wait, and she strikes back at Bea.
    Task StrikeBack(int shields, params string[] others)
    {
        Sit();
        using var documents = new Documents(Database);
        foreach (var (id, name, city) in new[] { (Bea, "Bea", 0), (Cem, "Cem", 2) })
        {
            documents.Put("player", id, new()
            {
                ["Username"] = name,
                ["Lifebuoys"] = shields,
                ["PlayerScore"] = 100,
                ["CurrentCityId"] = GameContent.Shipped.Cities[city].Id,
            });
            WendlowUserDataManager.AddRevengeUser(id);
        }
        Player.Wait(2);
        // Bea comes first, so the first row of the popup, whose button is tapped below, is hers.
        // The players are stored before, because the popup looks them up.
        foreach (var raider in others.Prepend(Bea))
            Report(raider);
        var raid = AutoPopupManager.Instance.ShowRaids(Stack);
        Player.WaitFor($"-{Controller.CurrentCityConfig.AttackLossMin.Amount}");
        Player.Tap(Scene.First<BoardReportItemView>()!.StrikeBackButton);
        // The task is handed back while it still runs, so that the test can play the raid and
        // finish it.
        return raid;
    }

    void Throw(int local)
    {
        Player.WaitFor(Terms.Get("AttackView/Hint"));
        // The crosshairs appear some time after the hint, and a tap before that would hit nothing.
        // The number is an index into the locals on the stage.
        Loop.StepUntil(() => Stage.LocalsItemPool.GetItemViews()[local].LocalCrosshair.Shown);
        Player.Wait(1);
        // The local stands in the world of the camera while taps are given on the canvas, so the
        // position has to be converted first.
        Player.Tap(Camera.Main!.ToCanvas(Stage.LocalsItemPool.GetItemViews()[local].LocalCrosshair.WorldPosition)!.Value);
    }

    T Do<T>(Func<Task<T>> operation)
    {
        var result = default(T)!;
        // The loop runs an operation without a result, so the result is carried out through the
        // captured variable.
        Loop.Run(async () => result = await operation());
        return result;
    }
}
