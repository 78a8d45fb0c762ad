using LiveOps;
using Tallymar;
using Wendlow;

namespace Tests.Home;

/// What opens by itself.
public sealed class AutoPopupTests : HomeGame, IFlowStackListener
{
    const int ChanceCard = 5, CashWheel = 10;

    readonly List<string> _opened = [];

    void IFlowStackListener.OnPush(FlowStack stack, IBaseViewController screen) => _opened.Add(screen switch
    {
        Screen fake => fake.Name,
        ReportQuestionViewController => "flagged",
        StreakFreezeViewController => "streak",
        CityOfferViewController => "offer",
        _ => screen.GetType().Name,
    });

    void IFlowStackListener.OnClose(FlowStack stack, IBaseViewController screen) { }

    /// `told` has a bar between the turns: the first comes with the start, each of the others after a round.
    [Theory]
    [InlineData("invitation offer raid", "raid | offer | | | invitation")]
    [InlineData("offer invitation", "offer | | | invitation")]
    // She can pay for nothing in it.
    [InlineData("dear invitation", "invitation")]
    [InlineData("raid result result flagged flagged flagged", "flagged result | raid flagged | result flagged")]
    [InlineData("raid result streak prize", "streak prize | result raid")]
    public void At_most_two_come_in_a_row_and_news_alone_but_a_prize_or_a_streak_never_waits(string due, string told)
    {
        BeginAtHome();
        Stack.AddFlowListener(this);
        HomeScreen.AutoPopups.BoardReportScreen = new Screen("raid");
        foreach (var (number, what) in due.Split(' ').Index())
            MakeDue(what, number);

        var turns = told.Split('|', StringSplitOptions.TrimEntries);
        foreach (var (round, expected) in turns.Append("").Index())
        {
            _opened.Clear();
            Ask(round == 0 ? AutoPopupManager.Startup : AutoPopupManager.PlayRound);
            Assert.Equal((round, expected), (round, string.Join(' ', _opened)));
        }
    }

    [Fact]
    public void It_stays_dim_from_one_to_the_next_until_the_last_has_gone()
    {
        BeginAtHome();
        foreach (var what in new[] { "streak", "flagged" })
            MakeDue(what, 1);
        var host = AutoPopupManager.Instance.PopupView;
        var background = host.Content.Children.OfType<Cover>().Single();
        AutoPopupManager.Instance.ShowAutoPopups(Stack, Game.RunToken, AutoPopupManager.Startup, null).Forget();

        Player.Wait(2);
        Assert.Equal((1, 0), (background.Alpha, background.Index));
        HomeScreen.AutoPopups.StreakFreezeScreen.Close();
        while (Top != HomeScreen.AutoPopups.ReportQuestionScreen)
        {
            Player.Wait(0.02f);
            Assert.InRange(background.Alpha, 0.5f, 1);
        }
        Player.Wait(1);
        Assert.Equal(1, background.Alpha);
        Assert.True(host.Touchable);

        Player.Strike(Key.Escape);
        Player.Wait(1);
        Assert.Equal((0, 1), (background.Alpha, host.Content.Children.Count));
        Player.Tap("Roll");
    }

    [Fact]
    public void Rewards_on_their_way_land_before_anything_opens()
    {
        BeginAtHome();
        MakeDue("flagged", 1);
        var landing = new TaskCompletionSource();
        AutoPopupManager.Instance.ShowAutoPopups(Stack, Game.RunToken, AutoPopupManager.PlayRound, [landing.Task]).Forget();
        Player.Wait(2);
        Assert.Equal(HomeScreen, Top);
        landing.SetResult();
        Player.WaitFor("Is it?");
    }

    [Theory]
    [InlineData(ChanceCard)]
    [InlineData(CashWheel)]
    public void Cash_from_a_chance_card_or_the_wheel_has_landed_before_anything_opens(int tile)
    {
        BeginAtHome();
        Items.ChanceTileUnlock.AlwaysOwned = Items.SpinnerTileUnlock.AlwaysOwned = true;
        MakeDue("flagged", 1);
        Roll(tile);
        if (tile == ChanceCard)
            Player.Tap("Continue");
        Player.WaitFor("Is it?");
        // The counter runs a moment longer.
        Player.Wait(0.3f);
        Assert.Equal($"{Owned("Cash")}", Scene.First<CurrencyHUDView>()!.CurrencyItemPool.GetItemViews()[0].AmountText!.Text);
    }

    [Fact]
    public void A_new_event_is_told_once_and_forgotten_when_it_is_over()
    {
        BeginAtHome();
        Stack.AddFlowListener(this);
        MakeDue("invitation", 1);
        AutoPopupManager.SaveSeenActiveEventIds([42]);

        for (var round = 0; round < 5; round++)
            Ask(AutoPopupManager.PlayRound);
        Assert.Equal(["invitation"], _opened);
        Assert.NotEqual(42, Assert.Single(AutoPopupManager.LoadSeenActiveEventIds()));

        Preferences.Player.Set(AutoPopupManager.SeenActiveEventIdsKey, "{no list");
        Assert.Empty(AutoPopupManager.LoadSeenActiveEventIds());
    }

    [Fact]
    public void Who_plays_one_round_a_start_hears_of_everything_in_its_turn_and_no_question_is_forgotten()
    {
        BeginAtHome();
        MakeDue("offer", 1);
        SetRemote("OfferCarouselCooldownMinutes", "0");
        RatePopupViewController.RequiredCompletedBoards = 1;
        for (var start = 0; start < 4; start++)
        {
            SaveAndBegin();
            if (start == 0)
            {
                Player.WaitFor("Special offer");
                Player.Strike(Key.Escape);
            }
            Player.WaitFor("Roll");
            Stack.AddFlowListener(this);
            HomeScreen.AutoPopups.RateScreen = BoardController.Assets.Outreach.RateScreen;
            Ask(AutoPopupManager.PlayRound);
            Player.Wait(1.5f);
        }
        Assert.Equal(["RatePopupViewController"], _opened);

        MakeDue("flagged", 1);
        SaveAndBegin();
        Player.WaitFor("Is it?");
    }

    /// To her both ask what she thinks of the game. A rating comes only after a round, and she must not miss it for that.
    [Fact]
    public void A_form_for_her_opinion_and_a_rating_take_turns_and_come_days_apart()
    {
        BeginAtHome();
        Stack.AddFlowListener(this);
        ClaimLevels();
        EarnPoints(1000);
        SetRemote("OfferAutoPopupLevelRequirement", "2000");
        RatePopupViewController.RequiredCompletedBoards = 1;
        HomeScreen.AutoPopups.RateScreen = BoardController.Assets.Outreach.RateScreen;
        HomeScreen.AutoPopups.FeedbackScreen = BoardController.Assets.Outreach.FeedbackScreen;

        foreach (var expected in new[] { "Feedback", "RatePopup", "Feedback", "RatePopup" })
        {
            _opened.Clear();
            Ask(AutoPopupManager.Startup);
            for (var round = 0; round < 5; round++)
                Ask(AutoPopupManager.PlayRound);
            Assert.Equal([expected + "ViewController"], _opened);
            LetPass(TimeSpan.FromDays(8));
            Loop.Run(() => OlvixApi.GetBackendTime());
        }
    }

    [Fact]
    public void A_race_that_could_not_be_settled_rests_and_one_that_fails_hides_no_other()
    {
        ExpectError("An automatic popup failed");
        BeginAtHome();
        Stack.AddFlowListener(this);
        foreach (var (number, what) in new[] { "broken", "race" }.Index())
            MakeDue(what, number);
        for (var round = 0; round < 3; round++)
            Ask(AutoPopupManager.PlayRound);
        Assert.Equal(["race"], _opened);

        LetPass(TimeSpan.FromMinutes(6));
        Loop.Run(() => OlvixApi.GetBackendTime());
        Ask(AutoPopupManager.PlayRound);
        Assert.Equal(["race", "race"], _opened);
    }

    [Theory]
    [InlineData(AutoPopupManager.Startup, "0", true)]
    [InlineData(AutoPopupManager.Startup, "1", false)]
    [InlineData(AutoPopupManager.PlayRound, "0", false)]
    public void Offers_have_their_turn_at_the_start_for_who_has_come_far_enough(string placement, string leastPoints, bool hadTurn)
    {
        BeginAtHome();
        SetRemote("OfferAutoPopupLevelRequirement", leastPoints);
        Ask(placement);
        Assert.Equal(hadTurn, Preferences.Player.Has(AutoPopupManager.LastSeenOfferCarouselKey));
    }

    void MakeDue(string what, int number)
    {
        switch (what)
        {
            case "raid":
                WendlowUserDataManager.AddBoardReport(default, null, 0);
                break;
            case "flagged":
                WendlowManager.DataManager.AddPendingReport(new() { QuestionId = number, Question = "Is it?" });
                break;
            case "offer":
                Wallet.Economy.AddItem("Cash".GetEconomyItem(1_000_000)!);
                goto case "dear";
            case "dear":
                SetRemote("PromptedOffersMinProgression", "0");
                SetRemote("OfferAutoPopupLevelRequirement", "0");
                break;
            case "streak":
                var day = DeviceClock.Local.Date.AddDays(-3);
                WendlowUserDataManager.AddDailyStreakDate(day, day, frozen: false, isRetro: false);
                break;
            default:
                BaseGameEvent content = what == "race"
                    ? new Race { TypeName = $"Trial{number}", Enabled = true }
                    : new Contest(what) { TypeName = $"Trial{number}", Enabled = true, GroupSize = 5 };
                Wallet.Economy.AddFactories([content]);
                var always = new TimedFeatureSchedule(true, DateTime.UnixEpoch.AddYears(50), DateTime.UnixEpoch.AddYears(120)) { Id = content.TypeName };
                HomeScreen.EventFeatureController.AddFeatures([always], [content]);
                break;
        }
    }

    /// Gives the popups a turn, and closes whatever opens.
    void Ask(string placement)
    {
        var asking = AutoPopupManager.Instance.ShowAutoPopups(Stack, Game.RunToken, placement, null);
        while (!asking.IsCompleted)
        {
            Player.Wait(0.6f);
            if (Top is not HomeViewController)
                (Top as IClosableViewController)?.Close();
        }
        Loop.Run(() => asking);
    }

    /// A popup that closes by itself.
    sealed class Screen(string name) : BaseViewController, IViewController, IPVPGameEventPopupController
    {
        public string Name => name;

        public void Init(FeatureContentTuple featureContentTuple) { }

        public void Init(IFeatureContent featureContent, GameEvent gameEvent) { }

        public Task Push(FlowStack stack, CancellationToken token)
        {
            if (name == "raid")
                WendlowUserDataManager.ClearBoardReports();
            return Task.CompletedTask;
        }
    }

    /// An event to which she is invited, in which she has won a prize, or whose result waits, as `state` says.
    sealed class Contest(string state) : PVPGameEventContent
    {
        readonly Screen _popup = new(state);
        bool _told;

        public override string ClaimDataPrefsKey => TypeName;

        public override BaseViewController GetViewController() => _popup;

        public override bool Completed(FeatureContentTuple tuple) => state == "broken" ? throw new InvalidOperationException(state) : state == "prize";

        public override bool IsCollectQueued() => state == "result" && !_told;

        public override void InitCollect()
        {
            _told = true;
            CollectViewController = _popup;
        }

        protected override GameEvent NewEvent(long id) => state == "invitation" ? base.NewEvent(id) : new Joined { Id = id };
    }

    sealed class Race : RaceGameEvent
    {
        public override BaseViewController GetViewController() => new Screen("race");

        public override bool Completed(FeatureContentTuple tuple) => true;

        protected override GameEvent NewEvent(long id) => new Joined { Id = id };
    }

    sealed class Joined : GameEvent
    {
        public override bool IsJoined() => true;
    }
}
