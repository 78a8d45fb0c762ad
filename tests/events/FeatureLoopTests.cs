using LiveOps;
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Tests.Events;

/// Schedules and their contents, on a clock that the test sets.
public sealed class FeatureLoopTests : IDisposable, IGameEventTrackingListener
{
    static readonly DateTime Monday = new(2027, 3, 1, 0, 0, 0, DateTimeKind.Utc);

    readonly GameLoop _loop = new();
    readonly PlayerPrefsSaveData _pages = new();
    readonly List<string> _heard = [];
    readonly CappedItemTransactor _counts = new();
    readonly Economy _economy = new();
    readonly CurrencyItemConfig _key = new() { TypeName = "Key" };
    readonly Diary _race;
    DateTime _now = Monday.AddHours(9);

    public FeatureLoopTests() => _race = new(_heard) { TypeName = "Race", Enabled = true };

    public void Dispose() => _loop.Dispose();

    void IGameEventTrackingListener.LogGameEventStarted(IFeature? gameEvent, DateTime startedAt, DateTime endedAt) => _heard.Add($"started {startedAt.Day}");

    void IGameEventTrackingListener.LogGameEventEnded(IFeature? gameEvent, DateTime startedAt, DateTime endedAt) => _heard.Add($"ended {startedAt.Day}");

    // The number of "abc", −1089046342, xor the hours since 1970.
    [Theory]
    [InlineData(1704067200, -1089388110)]
    [InlineData(1704070799, -1089388110)]
    [InlineData(1704070800, -1089388109)]
    [InlineData(1700000000, -1089385436)]
    public void An_id_is_made_of_the_name_and_the_hour(long start, long id) => Assert.Equal(id, ITimedFeatureExtensions.EventId("abc", start));

    [Fact]
    public void Game_and_service_agree_on_every_event_of_the_table_also_at_New_Year()
    {
        var calendar = new Wendlow.Server.EventCalendar(GameContent.Shipped);
        foreach (var weekly in GameContent.Shipped.Events)
            for (var time = new DateTime(2026, 12, 21, 0, 30, 0, DateTimeKind.Utc); time < Monday.AddDays(-45); time = time.AddHours(7))
            {
                var schedule = weekly.ScheduleAt(time);
                var window = calendar.Find(schedule.GetId(time) ^ (weekly.Kind == EventKind.Chest ? "gulls".GetSHA256HashCode() : 0), "gulls", 0, time);
                Assert.Equal((weekly, schedule.StartTime(time).ToUnixTimestamp(), schedule.EndTime(time).ToUnixTimestamp()),
                    (window.Weekly, window.Start, window.End));
            }
    }

    [Theory]
    [InlineData(1, true, "session")]
    [InlineData(1, false, "")]
    [InlineData(24, true, "ended 1, deactivate 1, over")]
    [InlineData(24, false, "ended 1, deactivate 1, over")]
    [InlineData(168, true, "ended 1, started 8, deactivate 1, started 8, activate, session")]
    [InlineData(168, false, "ended 1, deactivate 1, over, started 8, activate, session")]
    public void A_period_begins_and_ends_once_whether_the_game_was_closed_or_asleep(int hoursLater, bool restart, string heard)
    {
        var events = Start(Mondays(), _race);
        events.Update();
        Assert.Equal("started 1, activate, session", Heard());

        _now = _now.AddHours(hoursLater);
        events = restart ? Start(Mondays(), _race) : events;
        events.SetOnFeatureAvailableChanged((_, _) => events.GetActiveFeatures());
        events.CheckInactiveFeatures();
        events.CheckInactiveFeatures();
        Assert.Equal(heard, Heard());
    }

    [Fact]
    public void What_is_locked_does_not_run_and_a_listener_that_fails_stops_nobody()
    {
        _economy.Init([_key], [new CurrencyUserDataItemTransactor()], null);
        var schedule = new EventFeatureSchedule { Id = "Race", Enabled = true, StartEndTime = new(Monday, Monday.AddDays(1)), UnlockItemType = "Key" };
        var events = Start(schedule, _race);
        var running = new EventActiveConfigCondition { EventFeatureController = events, EventContent = _race };
        events.SetOnFeatureAvailableChanged((_, _) => throw new InvalidOperationException());
        Assert.Empty(events.GetActiveFeatures());
        Assert.Contains("activate", Heard());
        Assert.Equal((false, _race), (events.GetActiveFeature("Race").Feature!.IsEnabled, events.GetActiveFeature("Race").FeatureContent));

        schedule.UnlockItemType = null;
        Assert.True(running.Evaluate());
        _race.Enabled = false;
        Assert.Equal((false, true, 0, 1),
            (running.Evaluate(), events.IsFeatureActive("Race"), events.GetUnlockedFeatures().Count, events.GetAllFeatures().Count));
    }

    // The race ends at 20:00, so she is reminded at 18:00, whichever sign the two hours have. Nothing is planned for the next minute.
    [Theory]
    [InlineData(2, 9 * 3600, true)]
    [InlineData(-2, 18 * 3600 - 61, true)]
    [InlineData(2, 18 * 3600 - 60, false)]
    public void The_player_is_reminded_before_the_end_and_of_the_next_start(int hoursBefore, int secondOfDay, bool reminded)
    {
        PushManager.Init("id", "name", "", "", "");
        _now = Monday.AddSeconds(secondOfDay);
        _race.SchedulePushOnStart = _race.SchedulePushOnEnd = true;
        _race.PushStartTerm = _race.PushEndTerm = "Off you go";
        _race.PushEndInterval = hoursBefore;
        var events = Start(Mondays(), _race);
        events.Update();
        Assert.Equal((reminded, true), (PushManager.IsScheduled("Race_END_SOON"), PushManager.IsScheduled("Race_START")));

        PushManager.CancelAll();
        events.Update();
        Assert.False(PushManager.IsScheduled("Race_START"));
    }

    [Theory]
    [InlineData(3, false, false, true)]
    [InlineData(3, true, false, false)]
    [InlineData(0, true, true, true)]
    public void An_offer_sells_up_to_its_cap(int cap, bool lifetime, bool afterThree, bool nextWeek)
    {
        var offer = Offer(cap);
        offer.IsLifetimeCap = lifetime;
        var offers = Start(Mondays(), offer);
        Assert.True(offers.HasNewOffers(offers.GetActiveFeatures()));
        offers.MarkOfferSeen("Race");
        Assert.False(offers.HasNewOffers(offers.GetActiveFeatures()));
        _economy.AddItem(offer.Create(3));
        Assert.Equal((afterThree, afterThree), (offer.CanPurchase, offer.IsActive));

        _now = _now.AddDays(7);
        Assert.True(offers.HasNewOffers(offers.GetActiveFeatures()));
        Assert.Equal(nextWeek, offer.CanPurchase);
    }

    [Fact]
    public void An_offer_that_has_ended_itself_rests_also_after_a_restart()
    {
        var offer = Offer(1);
        ActivatedFeatureSchedule Hourly() => new(Mondays(), TimeSpan.FromHours(1)) { Id = "Race", CooldownMinutes = 120 };
        Assert.Single(Start(Hourly(), offer).GetActiveFeatures());
        offer.ForceEnd();
        Assert.False(offer.IsActive);

        _now = _now.AddMinutes(10);
        var offers = Start(Hourly(), offer);
        Assert.Empty(offers.GetActiveFeatures());
        _now = _now.AddHours(2);
        Assert.Single(offers.GetActiveFeatures());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_service_changes_the_cap_and_the_products_of_an_offer(bool productIsText)
    {
        var cash = new CurrencyItemConfig { TypeName = "Cash" };
        var small = new ProductBundleItemConfig { TypeName = "Small", Price = new(10, cash), BundleLineItems = [new(1, cash)] };
        var items = new Dictionary<string, IItemFactory> { ["Cash"] = cash, ["Small"] = small };
        var offer = new OfferFeatureContent { TypeName = "Sale", Cap = 2, OfferItems = [small] };
        const string Product = """{"Price":{"ItemTypeName":"Cash","Amount":7},"ReceivedItems":[{"ItemTypeName":"Cash","Amount":9}]}""";
        string Sold() => string.Join(", ", offer.GetProductItems().Cast<IProductItem>().Select(it => $"{it.TypeName} for {it.Price.Amount}"));

        offer.OverrideConfig(items, $$"""{"OfferItems":["Cash",{{(productIsText ? Json.Write(Product) : Product)}},"Small"],"OfferCap":5}""");
        Assert.Equal(("Sale_1 for 7, Small for 10", 5, "Sale_1"), (Sold(), offer.MaxAmount, offer.RemoteProducts.Single().TypeName));
        offer.OverrideConfig(items, """{"OfferItems":[]}""");
        Assert.Equal(("Small for 10", 2), (Sold(), offer.MaxAmount));
    }

    [Fact]
    public void A_ladder_of_rewards_goes_on_from_its_repeat()
    {
        var pointer = new CurrencyItemConfig { TypeName = "Pointer" };
        var ladder = new PassRewardItemConfig { TypeName = "Bar", CapLevelReference = pointer, CapPerLevel = [5], RepeatAtRewardIndex = 1 };
        ladder.Rewards = [new(pointer, 10), new(pointer, 11), new(pointer, 12)];
        _economy.Init([pointer, ladder], [new CurrencyUserDataItemTransactor(), new CappedByLevelItemTransactor()], null);
        Assert.Equal([10, 11, 12, 11, 12], Enumerable.Range(0, 5).Select(_ => ladder.ClaimTier(_economy).Amount).ToArray());
        Assert.Equal(11, ladder.GetReward(_economy).Amount);
    }

    static TimedFeatureSchedule Mondays() => new(true, Monday, Monday.AddYears(1), [new(DayOfWeek.Monday, 8, 12)]) { Id = "Race" };

    OfferFeatureContent Offer(int cap)
    {
        var offer = new OfferFeatureContent { TypeName = "Race", Cap = cap };
        _economy.Init([offer], [_counts], null);
        offer.Init(_economy);
        return offer;
    }

    EventFeatureController Start(IFeature schedule, IFeatureContent content)
    {
        var controller = new EventFeatureController();
        controller.Init(_economy, _pages, () => _now, [], "", this);
        controller.AddFeatures([schedule, new DummyFeature("Without content", true)], [content]);
        return controller;
    }

    string Heard()
    {
        var heard = string.Join(", ", _heard);
        _heard.Clear();
        return heard;
    }

    sealed class Diary(List<string> heard) : BaseGameEvent, IActivatedFeatureContent
    {
        public bool IsActive => true;

        public void Activate(IFeature feature) => heard.Add("activate");

        public void Deactivate(long timestamp) => heard.Add($"deactivate {DateTime.UnixEpoch.AddSeconds(timestamp).Day}");

        public void StartSession(IFeature feature) => heard.Add("session");

        public void EndSession(IFeature feature) => heard.Add("over");
    }
}
