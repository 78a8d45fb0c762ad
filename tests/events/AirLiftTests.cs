using Wendlow;

namespace Tests.Events;

/// A balloon flight from the ground to the landing.
public sealed class AirLiftTests : EventGame<GameEventAirLift>
{
    static readonly DateTimeOffset Tuesday = new(2027, 3, 2, 10, 0, 0, TimeSpan.Zero), Friday = Tuesday.AddDays(3);

    static GameEventAirLift AirLift => BoardController.Assets.AirLift.AirLiftEventContent;

    [Theory]
    [InlineData(50, 1 / 6f, 100, 300, 600)]
    [InlineData(100, 1 / 3f, 100, 300, 600)]
    [InlineData(200, 0.5f, 100, 300, 600)]
    [InlineData(700, 1, 100, 300, 600)]
    [InlineData(100, 0.5f, 100, 100)]
    [InlineData(150, 1, 100, 100)]
    [InlineData(50, 0)]
    public void Tiers_stand_at_equal_distances_on_the_scale(int altitude, float share, params int[] goals) =>
        Assert.Equal(share, AirLiftView.GetSliderValueForScore([.. goals.Select(goal => new StarDestinationRewardItem("Dice", 1, goal))], altitude), 0.0001f);

    [Fact]
    public void Dots_lift_her_the_climb_is_seen_once_and_all_she_passed_is_paid_once_though_the_game_closes_while_it_flies()
    {
        Join();
        var dots = QuietThrow;
        Roll(dots);
        Loop.StepUntil(() => Owned(AirLift.TypeName) == dots);
        Player.WaitFor("Roll");
        RoundOver();
        Player.Wait(4);
        Wallet.Economy.AddItem(AirLift.Create(245 - dots));

        Assert.Equal("0m", Look());
        Assert.Equal("245m", Look());

        GoTo(Friday);
        SaveAndBegin();
        Player.WaitFor("Look what is in your basket!");
        // She has passed the gifts at 50, 120 and 200 m, with 5, 5 and 10 dice.
        Assert.Equal([20], Scene.First<AirLiftCollectView>()!.CachedRewards!.Select(item => item.Amount));
        var dice = Owned("Dice");
        Player.Strike(Key.Escape);
        Loop.StepUntil(() => Owned("Dice") == dice + 20 && !Loop.WorksOutside);
        Begin();
        Loop.Step();
        Player.WaitFor("Roll");
        Player.Wait(2);
        Assert.Equal((dice + 20, false, true), (Owned("Dice"), AirLift.IsCollectQueued(), Player.Sees("Roll")));
    }

    [Fact]
    public void Where_cash_is_worth_more_she_is_paid_what_the_marker_has_shown()
    {
        Join();
        SetRemote("air_lift_rewards", """[{ "ItemTypeName": "Cash", "Amount": 100, "Goal": 50 }]""");
        Wallet.Economy.SetItemScale("Cash", 2.5f);
        Wallet.Economy.AddItem(AirLift.Create(245));
        Look(view => Assert.Equal(250, view.Find<AirLiftEconomyItemView>()!.GetItem()!.Amount));

        var cash = Owned("Cash");
        var running = BoardController.Assets.Events.EventFeatureController.GetActiveFeatures();
        var period = (IPeriodConfig)running.Single(it => it.FeatureContent == AirLift).Feature!;
        AirLift.Deactivate(period.StartTime(OlvixApi.AssumedBackendTime).ToUnixTimestamp());
        AirLift.InitCollect();
        var result = BoardController.Assets.Startup.Screens.FlowStack!.Push(AirLift.GetCollectViewController());
        Player.WaitFor("Look what is in your basket!");
        Player.Tap("Collect");
        Loop.StepUntil(() => result.IsCompleted);
        Assert.Equal(cash + 250, Owned("Cash"));
    }

    [Fact]
    public void Below_the_first_gift_she_lands_with_nothing()
    {
        Join();
        GoTo(Friday);
        SaveAndBegin();
        Player.WaitFor(text => text.StartsWith("No gift this time"), "the consolation");
        Player.Tap("Continue");
        Loop.StepUntil(() => new StoredTimestamp(AirLift.ClaimDataPrefsKey).Value == null);
    }

    /// Opens the popup, sees the balloon climb to 245 m, and gives the altitude from which it set out.
    string Look(Action<AirLiftView>? atTheTop = null)
    {
        TapAtEdge(View.FindAll<GameEventButtonItemView>().Single(it => it.TypeName == AirLift.TypeName));
        Loop.StepUntil(() => Scene.First<AirLiftView>() is { Shown: true });
        var first = Scene.First<AirLiftView>()!.ScoreText.Text;
        Player.WaitFor("245m");
        atTheTop?.Invoke(Scene.First<AirLiftView>()!);
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Player.Wait(1);
        return first;
    }

    void Join()
    {
        BeginAtHome();
        GoTo(Tuesday);
        ClaimLevels();
        EarnPoints(1000);
        SetBalance(Items.Dice, 200);
        Accept("Climb aboard", "Fly past a gift, and it is in your basket.", "0m");
    }
}
