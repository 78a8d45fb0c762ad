using LiveOps;
using Tallymar;
using Tests.Service;
using Tests.Startup;
using Wendlow;

namespace Tests.Events;

/// The whole game and its service, with three events of the tests' own.
public sealed class PlayedEventTests : WholeGame
{
    static readonly DateTimeOffset Wednesday = new(2027, 3, 3, 10, 0, 0, TimeSpan.Zero);

    readonly Race _race = new() { TypeName = "Sprint", Enabled = true, GroupSize = 5 };
    readonly AirLift _airLift = new() { TypeName = "Flight", Enabled = true };
    readonly TeamRace _teamRace = new() { TypeName = "Relay", Enabled = true };

    static EventFeatureController Events => HomeScreen.EventFeatureController;

    [Fact]
    public void Points_go_to_the_joined_events_stop_at_the_goal_and_are_there_after_a_restart()
    {
        Play();
        Earn(3);
        Assert.Equal(0, Owned(_race.TypeName));
        Join(_race);
        Join(_airLift);
        Earn(20);
        Earn(20);
        // The goal of the race is 25.
        Assert.Equal((25, 40), (Owned(_race.TypeName), Owned(_airLift.TypeName)));

        SaveAndBegin();
        Player.WaitFor("Roll");
        AddContents();
        Assert.Equal((25, 40), (Owned(_race.TypeName), Owned(_airLift.TypeName)));
        Assert.Equal((25, 1), (Answer(EventOf(_race).GetLocalPlayerScore), Answer(EventOf(_airLift).GetLocalPlayerPlacement)));
    }

    [Fact]
    public void After_a_week_asleep_the_old_result_waits_and_new_points_go_to_the_new_race()
    {
        Play();
        Join(_race);
        var old = EventOf(_race);
        var counter = Scene.Current.Add(new RefreshingEconomyItemView());
        counter.Init(Wallet.Economy, _race);
        Earn(7);
        GoTo(Wednesday.AddDays(7));
        Loop.StepUntil(() => counter.LastAmount == 0);
        Join(_race);
        Earn(2);
        Assert.Equal((2, 2, 7), (Owned(_race.TypeName), Answer(EventOf(_race).GetLocalPlayerScore), Answer(old.GetLocalPlayerScore)));

        // A screen that got no standings collects nothing, and the result rests for some minutes.
        Assert.Single(Events.GetQueuedCollectFeatures()).InitCollect();
        Assert.Equal((old.Id, false), (_race.Shown?.Id, _race.IsCollectQueued()));
        GoTo(Wednesday.AddDays(7).AddMinutes(30));
        Assert.Single(Events.GetQueuedCollectFeatures()).Collect();
        Loop.StepUntil(old.IsClaimed);
        Assert.Null(new StoredTimestamp("SprintEventToClaim").Value);
    }

    [Fact]
    public void Two_games_meet_in_a_race_and_the_earlier_of_equal_scores_is_ahead()
    {
        Play();
        Join(_race);
        var race = EventOf(_race);
        WaitFor(world => Task.Factory.StartNew(() =>
        {
            using var other = new GameLoop();
            other.Run(async () =>
            {
                await (world.Connection with { ApplicationKey = World.GuestKey }).InitPlayerData();
                WendlowUserDataManager.Data.Username = "Anna";
                await WendlowUserDataManager.SaveToBackend(true);
                await EventsManager.Init(() => WendlowUserDataManager.MinifiedData, () => null, () => null, _ => { }, new WendlowTeamInfoBridge(new()));
                await race.Join();
                await race.IncreaseScore(4);
            });
        }, TaskCreationOptions.LongRunning));
        GoTo(Wednesday.AddMinutes(20));
        Earn(4);
        var standings = Answer(race.GetGameEventPlayers<WendlowEventUserData>)!;
        var anna = standings.FindIndex(it => it is { Username: "Anna", Score: 4 });
        Assert.InRange(anna, 0, Answer(race.GetLocalPlayerPlacement) - 2);
    }

    [Fact]
    public void Her_share_of_the_team_race_goes_with_the_team_and_her_own_race_stays()
    {
        Play();
        Assert.False(Answer(() => EventOf(_teamRace).Join()));
        Found("Gulls");
        Join(_teamRace);
        Join(_race);
        Earn(6);
        Assert.Equal((6, 6), (Answer(EventOf(_teamRace).GetLocalPlayerScore), Owned(_teamRace.TypeName)));

        Assert.True(Answer(WendlowManager.TeamsManager.LeaveTeam).Left);
        Earn(1);
        Assert.Equal((false, 0, 7), (EventOf(_teamRace).IsJoined(), Owned(_teamRace.TypeName), Owned(_race.TypeName)));
        Found("Terns");
        Assert.Equal(0, Owned(_teamRace.TypeName));

        void Found(string name) =>
            Assert.NotNull(Answer(() => WendlowManager.TeamsManager.CreateTeam(new() { Name = name, Description = "We fly.", CreatorCountryCode = "SE" })));
    }

    [Fact]
    public void Kicked_neighbours_are_remembered_until_the_event_is_long_past()
    {
        Play();
        var city = WendlowUserDataManager.GetCurrentCityGameEvent();
        Assert.True(Answer(() => city.Join()));
        Loop.Run(() => WendlowUserDataManager.KickPlayerFromCityEvent("anna"));
        Loop.Run(() => WendlowUserDataManager.KickPlayerFromCityEvent("anna"));
        SaveAndBegin();
        Player.WaitFor("Roll");
        Assert.Equal(["anna"], Answer(city.GetAdditionalEventData<CityEventAdditionalData>)!.KickedPlayers!);

        LetPass(TimeSpan.FromDays(366));
        SaveAndBegin();
        Player.WaitFor("Roll");
        Assert.Empty(EventsManager.EventsUserData!);
    }

    [Fact]
    public void A_completed_event_no_longer_runs_for_her()
    {
        Play();
        Join(_airLift);
        Answer(() => EventsManager.GetEventUserData(EventOf(_airLift)))!.SetAsCompleted();
        Events.CheckInactiveFeatures();
        Assert.Equal((false, true), (Events.IsFeatureActive(_airLift.TypeName), _airLift.IsCollectQueued()));
    }

    [Fact]
    public void A_developer_joins_and_scores_from_the_menu()
    {
        ChangeDocument(document => document.UseDevMode = true);
        BeginAtHome();
        Player.Wait(1);
        while (Scene.First<DevMenuWindow>()!.CurrentState != DevMenuWindow.State.FullMenu)
        {
            Player.Tap(Scene.First<DevMenuButton>()!);
            Player.Wait(0.5f);
        }
        var tabs = Scene.First<DevMenuWindow>()!.FindAll<DevMenuTabButton>(hidden: false);
        Scene.First<DevMenuView>()!.SetActiveTab(tabs.Single(tab => tab.FindAll<Label>().Any(label => label.Text == "Events")).GetItem());
        Player.Tap("Join");
        Player.WaitFor(text => text.Contains(", joined\n1. "), "the standings");
        Player.Tap("+5");
        Player.WaitFor(text => text.Split('\n').Any(line => line.EndsWith(": 5")), "five points");
    }

    static GameEvent EventOf(EventContent content) => Events.GetActiveFeatures().Single(it => it.FeatureContent == content).GetGameEvent()!;

    void Play()
    {
        BeginAtHome();
        GoTo(Wednesday);
        AddContents();
    }

    void AddContents()
    {
        Wallet.Economy.AddFactories([_race, _airLift, _teamRace]);
        Events.AddFeatures([Weekly(_race, DayOfWeek.Wednesday, 36), Weekly(_airLift, DayOfWeek.Tuesday, 46), Weekly(_teamRace, DayOfWeek.Monday, 84)],
            [_race, _airLift, _teamRace]);
        Events.Update();
        Settle();

        static TimedFeatureSchedule Weekly(EventContent content, DayOfWeek day, int hours) =>
            new(true, new(2024, 1, 1), new(2099, 1, 1), [new(day, 8, hours)]) { Id = content.TypeName };
    }

    void GoTo(DateTimeOffset time)
    {
        WaitFor(world => Task.FromResult(world.Clock.Offset = time - DateTimeOffset.UtcNow));
        Loop.Run(() => OlvixApi.GetBackendTime());
    }

    void Join(EventContent content) => Assert.True(Answer(() => EventOf(content).Join()));

    void Earn(int points)
    {
        var moment = new GiveEventCurrencyMoment { EventFeatureController = Events, EventContentLists = [_race, _airLift, _teamRace] };
        Wallet.Economy.AddItems(moment.GetItems(points));
        Settle();
    }

    void Settle() => Loop.StepUntil(() => !Loop.WorksOutside);

    T Answer<T>(Func<Task<T>> ask)
    {
        T answer = default!;
        Loop.Run(async () => { answer = await ask(); });
        return answer;
    }

    sealed class Race : PVPGameEventContent, ICappedItemConfig
    {
        public int MaxAmount => 25;
        public int MinAmount => 0;
        public GameEvent? Shown { get; private set; }
        public override string ClaimDataPrefsKey => "SprintEventToClaim";

        protected override void InitCollectViewController(GameEvent ended) => Shown = ended;
    }

    sealed class AirLift : SoloGameEventContent
    {
        public override string ClaimDataPrefsKey => "FlightEventToClaim";

        protected override void InitCollectViewController(SoloGameEvent ended) { }
    }

    sealed class TeamRace : TeamPlayedEvent<TeamGameEvent, GameEventTeam>, ITeamEventContent
    {
        public override string ClaimDataPrefsKey => "RelayEventToClaim";

        protected override TeamGameEvent NewEvent(long id) => new() { Id = id, GroupSize = 10 };

        protected override bool IsWorthCollecting(List<GameEventTeam> standings) => true;

        protected override void InitCollectViewController(TeamGameEvent ended) { }
    }
}
