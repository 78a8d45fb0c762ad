using LiveOps;
using Tallymar;
using Wendlow;

namespace Tests.Home;

/// The buttons of events and offers at the edges of the board.
public sealed class ColumnTests : HomeGame
{
    readonly Screen _screen = new();

    static HomeTabView Page => Scene.First<HomeTabView>()!;

    [Fact]
    public void An_event_has_one_button_while_it_runs_and_that_opens_its_popup()
    {
        BeginAtHome();
        var race = Run("TestRace", hours: 2);
        HomeScreen.EventFeatureController.UpdateAndTrigger();
        Player.Tap(Assert.Single(ButtonsOf(race)).Button);
        Assert.Equal((race, 1), (_screen.Told.FeatureContent, _screen.Opened));

        LetPass(TimeSpan.FromHours(3));
        Loop.Run(() => OlvixApi.GetBackendTime());
        Player.Wait(0.5f);
        Assert.Empty(ButtonsOf(race));
    }

    [Fact]
    public void An_offer_that_is_sold_out_loses_its_button()
    {
        BeginAtHome();
        var offer = new OfferFeatureContent { TypeName = "TestOffer", Cap = 1, ViewController = _screen };
        Wallet.Economy.AddFactories([offer]);
        BoardController.Assets.Hud.AddButton(HUDSide.Right, offer.TypeName, () => new GameEventButtonItemView(Icons.Gift, Hues.Gold));
        HomeScreen.OfferFeatureController.AddFeatures([Schedule(offer.TypeName, 2)], [offer]);
        Player.Wait(1);
        Player.Tap(Assert.Single(Page.RightHUD.Pool.GetItemViews()).Button);
        Assert.Equal(1, _screen.Opened);

        Wallet.Economy.AddItem(offer.Create(1));
        HomeScreen.HomeViewTabViewController.UpdateUI();
        HomeScreen.OfferFeatureController.UpdateAndTrigger();
        Assert.Empty(Page.RightHUD.Pool.GetItemViews());
    }

    [Fact]
    public void A_folded_column_takes_what_flies_to_its_buttons_and_gives_it_back()
    {
        BeginAtHome();
        Loop.Resize(new(1600, 900));
        var target = new MoveTargetHandle();
        foreach (var name in new[] { "First", "Second", "Third" })
            Run(name, hours: 2);
        Run("Last", hours: 3, target);
        HomeScreen.HomeViewTabViewController.UpdateUI();
        Player.Wait(3);
        var column = Page.LeftHUD;

        column.ToggleButton.Press();
        Player.Wait(1);
        var own = target.TargetScript;
        column.ToggleButton.Press();
        Player.Wait(1);
        Assert.NotEqual(own, target.TargetScript);
        column.ToggleButton.Press();
        Player.Wait(1);
        Assert.Equal(own, target.TargetScript);
    }

    [Fact]
    public void The_first_button_leaves_the_board_free_and_the_others_come_at_a_press_in_a_tall_window_until_she_rolls()
    {
        BeginAtHome();
        Loop.Resize(new(540, 1170));
        foreach (var name in new[] { "First", "Second", "Third", "Fourth" })
            Run(name, hours: 2);
        Assert.Equal(1, ButtonsInView);

        Player.Tap(Page.LeftHUD.ToggleButton);
        Player.Wait(1);
        Assert.Equal(Page.LeftHUD.Pool.GetItemViews().Count, ButtonsInView);
        Roll(QuietThrow);
        RoundOver();
        Assert.Equal(1, ButtonsInView);

        Loop.Resize(new(1600, 900));
        Player.Wait(1);
        Assert.Equal(3, ButtonsInView);
    }

    [Fact]
    public void Escape_folds_a_column_that_lies_over_the_board()
    {
        BeginAtHome();
        Loop.Resize(new(540, 1170));
        foreach (var name in new[] { "First", "Second" })
            Run(name, hours: 2);
        Player.Wait(1);
        Player.Tap(Page.LeftHUD.ToggleButton);
        Player.Wait(1);
        Assert.True(ButtonsInView > 1);

        Player.Strike(Key.Escape);
        Player.Wait(1);
        Assert.Equal(1, ButtonsInView);
        Assert.False(Player.Sees("Leaving already?"));
    }

    [Fact]
    public void What_matters_more_stands_above_and_of_equals_what_ends_sooner()
    {
        BeginAtHome();
        foreach (var (name, hours, priority) in new[] { ("Offer", 1, 7), ("Other race", 3, 8), ("Race", 2, 8), ("Pass", 4, 9) })
            Run(name, hours, priority: priority);
        HomeScreen.HomeViewTabViewController.UpdateUI();
        Assert.Equal(["Pass", "Race", "Other race", "Offer"], Page.LeftHUD.Pool.GetItemViews().OrderBy(it => it.Index).Select(it => it.TypeName).Take(4));
    }

    [Fact]
    public void The_question_of_the_day_stands_above_what_runs_on_tomorrow()
    {
        BeginAtHome();
        Run("Race", hours: 48);
        Items.DailyStreakUnlock.AlwaysOwned = true;
        HomeScreen.ForceRefreshDaily();
        HomeScreen.HomeViewTabViewController.UpdateUI();
        Player.Wait(1);
        Assert.IsType<DailyStreakHudButtonItemView>(Page.LeftHUD.Pool.GetItemViews().MinBy(it => it.Index));
    }

    [Fact]
    public void A_folded_column_shows_each_of_its_doors_in_turn()
    {
        var column = ColumnOf(doors: 5);
        foreach (var _ in new[] { "unfold", "fold" })
        {
            Player.Tap(column.ToggleButton);
            Player.Wait(1);
        }
        var unseen = column.Doors.ToList();
        Loop.StepUntil(() =>
        {
            unseen.RemoveAll(door => column.ScrollRect.Box.Contains(door.Button.Box.Center));
            return unseen.Count == 0;
        }, 40, "each door");
    }

    /// The later turn of the wheel comes while the column moves by itself.
    [Theory]
    [InlineData(1)]
    [InlineData(2.1f)]
    public void The_wheel_leaves_no_half_button_in_a_folded_column(float after)
    {
        var column = ColumnOf(doors: 5);
        Player.Tap(column.ToggleButton);
        Player.Wait(1);
        Player.Tap(column.ToggleButton);
        Player.MoveTo(column.Doors[0].Button.Box.Center);
        Player.Wait(after);
        Loop.Input.Turn(-0.5f);
        Player.Wait(2);
        var view = column.ScrollRect.Box;
        var half = new Vector2(0, Sizes.Tool / 3);
        Assert.All(column.Doors, door => Assert.Equal(view.Contains(door.Button.Box.Center - half), view.Contains(door.Button.Box.Center + half)));
    }

    [Fact]
    public void An_unfolded_column_follows_a_drag_beside_its_buttons()
    {
        var column = ColumnOf(doors: 8);
        Player.Tap(column.ToggleButton);
        Player.Wait(1);
        var beside = new Vector2(column.ScrollRect.Box.X + 4, column.ScrollRect.Box.Center.Y);
        Player.Drag(beside, beside + new Vector2(0, 300));
        Assert.True(column.ScrollRect.Position.Y < 1);
    }

    [Fact]
    public void The_first_place_is_shown_at_once_and_a_change_a_second_later()
    {
        BeginAtHome();
        var race = Run("TestRace", hours: 2);
        var button = ButtonsOf(race).Single();
        foreach (var (place, atOnce, later) in new[] { (1, "1", "1"), (3, "1", "3"), (0, "", ""), (2, "", "2") })
        {
            race.Standing.Place = place;
            button.UpdateNotification();
            Assert.Equal(atOnce, button.Button.Badge.Text);
            Player.Wait(1.1f);
            Assert.Equal((later, place == 2), (button.Button.Badge.Text, button.Find<Particles>()!.Playing));
        }
    }

    [Fact]
    public void Her_place_is_looked_up_again_once_she_has_scored()
    {
        BeginAtHome();
        var race = Run("TestRace", hours: 2);
        race.Standing.Place = 25;
        var button = ButtonsOf(race).Single();
        button.UpdateNotification();

        // The number on the button waits for the stars that still fly there.
        Wallet.Economy.PauseItemUpdatedCallbacks(race);
        race.Standing.Place = 3;
        Wallet.Economy.AddItem(race.Create(40));
        Player.Wait(1.1f);
        Assert.Equal("3", button.Button.Badge.Text);
    }

    [Fact]
    public void A_place_that_changes_just_before_a_question_opens_shows_after_it()
    {
        BeginAtHome();
        var race = Run("TestRace", hours: 2);
        var button = ButtonsOf(race).Single();
        foreach (var place in new[] { 25, 3 })
        {
            race.Standing.Place = place;
            button.UpdateNotification();
        }
        Page.Active = false;
        Player.Wait(2);
        Page.Active = true;
        Assert.Equal("3", button.Button.Badge.Text);
    }

    [Fact]
    public void The_points_on_a_button_follow_her_balance()
    {
        BeginAtHome();
        var race = Run("TestRace", hours: 2);
        Wallet.Economy.AddItem(race.Create(40));
        Player.Wait(2);
        Assert.Equal("40", ((GameEventButtonItemView)ButtonsOf(race).Single()).CurrencyItemView!.AmountText!.Text);
    }

    static int ButtonsInView => Page.LeftHUD.Pool.GetItemViews().Count(it => Page.LeftHUD.ScrollRect.Box.Contains(it.Button.Box.Center));

    static IEnumerable<HUDButton> ButtonsOf(Race race) => Page.LeftHUD.Pool.GetItemViews().Where(it => it.TypeName == race.TypeName);

    static TimedFeatureSchedule Schedule(string name, int hours) =>
        new(true, OlvixApi.AssumedBackendTime.AddHours(-1), OlvixApi.AssumedBackendTime.AddHours(hours)) { Id = name };

    /// The column to the left of the board in a wide window, with so many more buttons.
    HUDColumn ColumnOf(int doors)
    {
        BeginAtHome();
        Loop.Resize(new(1600, 900));
        for (var i = 0; i < doors; i++)
            HomeScreen.HomeViewTabViewController.AddDoor(() => new GameEventButtonItemView(Icons.Gift, Hues.Gold));
        HomeScreen.HomeViewTabViewController.UpdateUI();
        Player.Wait(3);
        return Page.LeftHUD;
    }

    Race Run(string name, int hours, MoveTargetHandle? target = null, int priority = 0)
    {
        var race = new Race { TypeName = name, Enabled = true, GroupSize = 5, EventViewController = _screen };
        Wallet.Economy.AddFactories([race]);
        BoardController.Assets.Hud.AddButton(HUDSide.Left, name,
            () => new GameEventButtonItemView(Icons.EventScore, Hues.Event)
            {
                Priority = priority,
                ViewController = _screen,
                MoveTargetHandle = target,
                CurrencyItemView = GameEventButtonItemView.Points(),
            });
        HomeScreen.EventFeatureController.AddFeatures([Schedule(name, hours)], [race]);
        Player.Wait(3);
        return race;
    }

    sealed class Screen : BaseViewController, IViewController, IGameEventPopupController
    {
        public FeatureContentTuple Told { get; private set; }
        public int Opened { get; private set; }

        public void Init(FeatureContentTuple featureContentTuple) => Told = featureContentTuple;

        public Task Push(FlowStack stack, CancellationToken token) => Task.FromResult(++Opened);
    }

    sealed class Standing : GameEvent
    {
        public int Place { get; set; }

        public override bool IsJoined() => Place > 0;

        public override Task<int> GetLocalPlayerPlacement() => Task.FromResult(Place);
    }

    sealed class Race : PVPGameEventContent
    {
        public Standing Standing => field ??= new() { Id = Digest.Number(TypeName) };
        public override Type ItemTransactorType => typeof(CurrencyUserDataItemTransactor);
        public override string ClaimDataPrefsKey => "RaceEventToClaim";

        public override GameEvent GetGameEvent(IFeature? feature) => Standing;

        protected override void InitCollectViewController(GameEvent ended) { }
    }
}
