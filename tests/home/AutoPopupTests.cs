using LiveOps;
using Wendlow;

namespace Tests.Home;

/// What opens by itself.
public sealed class AutoPopupTests : HomeGame
{
    readonly List<string> _opened = [];

    [Fact]
    public void A_new_event_is_told_once_and_before_the_raids()
    {
        BeginAtHome();
        var race = new Race(new Screen("race", _opened)) { TypeName = "TrialRace", Enabled = true, GroupSize = 5 };
        Wallet.Economy.AddFactories([race]);
        var always = new TimedFeatureSchedule(true, DateTime.UnixEpoch.AddYears(50), DateTime.UnixEpoch.AddYears(120)) { Id = race.TypeName };
        HomeScreen.EventFeatureController.AddFeatures([always], [race]);
        HomeScreen.AutoPopups.BoardReportScreen = new Screen("raids", _opened);
        WendlowUserDataManager.AddBoardReport(default, null, 0);
        AutoPopupManager.SaveSeenActiveEventIds([42]);

        Ask(AutoPopupManager.PlayRound);
        Ask(AutoPopupManager.PlayRound);
        Assert.Equal(["race", "raids", "raids"], _opened);
        Assert.NotEqual(42, Assert.Single(AutoPopupManager.LoadSeenActiveEventIds()));

        Preferences.Player.Set(AutoPopupManager.SeenActiveEventIdsKey, "{no list");
        Assert.Empty(AutoPopupManager.LoadSeenActiveEventIds());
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

    void Ask(string placement) => Loop.Run(() => AutoPopupManager.Instance.ShowAutoPopups(Stack, Game.RunToken, placement, null));

    sealed class Screen(string name, List<string> opened) : BaseViewController, IViewController, IPVPGameEventPopupController
    {
        public void Init(FeatureContentTuple featureContentTuple) { }

        public void Init(IFeatureContent featureContent, GameEvent gameEvent) { }

        public Task Push(FlowStack stack, CancellationToken token)
        {
            opened.Add(name);
            return Task.CompletedTask;
        }
    }

    sealed class Race(Screen popup) : PVPGameEventContent
    {
        public override string ClaimDataPrefsKey => "RaceEventToClaim";

        public override BaseViewController GetViewController() => popup;

        protected override void InitCollectViewController(GameEvent ended) { }
    }
}
