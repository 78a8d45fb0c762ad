/*
 * Runs the schedulers through chosen moments and compares what their listeners are told. Begin
 * builds a timed, an activated and a simple scheduler and joins them in a combined one, which
 * hands out the features. Hear updates the three in a fixed order and returns one string for each
 * moment. Activations are kept in _memory, which outlives Begin, so calling Begin again with the
 * same memory acts as a restart.
 */
using static Tests.Features.Calendar;

namespace Tests.Features;

public sealed class SchedulerTests : IDisposable
{
    static readonly string Saturday = Window("Saturday", 10, 8);

    readonly GameLoop _loop = new();
    /// <summary>
    /// Start time and count of the latest run by feature name, written by the activated scheduler
    /// through a callback.
    /// </summary>
    readonly Dictionary<string, (DateTime, int)> _memory = [];
    readonly List<string> _told = [];
    readonly List<LogLine> _log = [];
    TimedFeatureScheduler _timed = null!;
    ActivatedTimedFeatureScheduler _activated = null!;
    SimpleFeatureScheduler _simple = null!;
    CombinedFeatureScheduler _all = null!;

    public SchedulerTests() => _loop.Logged += _log.Add;

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Saturday 01-06 and 01-13 have windows from 10:00 to 18:00. The jump from 17:00 to the next
    /// Saturday skips the end of the first, yet both the end and the new start are reported in one
    /// update.
    /// </summary>
    [Fact]
    public void Each_period_is_reported_also_when_no_update_saw_the_gap()
    {
        Begin(Schedule(Saturday));
        Assert.Equal(["", "+Race", "", "-Race +Race", "-Race"], Hear("01-06 09:00", "01-06 10:00", "01-06 17:00", "01-13 11:00", "01-13 19:00"));
    }

    [Fact]
    public void A_bad_schedule_is_logged_and_dropped_and_the_others_run()
    {
        var failing = Schedule(id: "Failing");
        failing.EnabledConditions = [new Condition(() => throw new InvalidOperationException())];
        Begin(
            Schedule(from: "soon", id: "NoDate"),
            Schedule(from: "2024-01-02", weeks: 2, id: "Tuesday"),
            new TimedFeatureSchedule { Id = "Empty" },
            new ActivatedFeatureSchedule { Id = "NoCalendar" },
            Offer(Schedule(to: "never")),
            failing,
            Schedule());
        // The first five features are refused while they are added, in the order given. The
        // failing condition is not among them, as it is first evaluated later.
        Assert.Equal(5, _log.Count);
        Assert.Contains("Tuesday", _log[1].Text);
        Assert.Equal(["Failing", "Race"], _all.GetAllFeatures().Select(feature => feature.TypeName));
        // The failing feature stays in the list but is not reported, and does not keep the race
        // from starting.
        Assert.Equal(["+Race"], Hear("01-06"));
    }

    [Fact]
    public void Features_go_to_the_first_scheduler_that_takes_them_and_follow_their_conditions()
    {
        var open = false;
        var race = Schedule();
        // A null among the conditions is passed over.
        race.EnabledConditions = [null, new Condition(() => open)];
        Begin(new Condition(() => open), race, Offer(race));
        Assert.Equal([""], Hear("01-06"));
        open = true;
        // Opening the condition makes one of the three active at once; the others need an update.
        Assert.Single(_all.GetActiveFeatures());
        // The messages follow the update order in Hear, whereas the active features below follow
        // the scheduler order given in Begin.
        Assert.Equal(["+Race +Offer start +Plain"], Hear("01-06"));
        Assert.Equal(["Offer", "Race", "Plain"], _all.GetActiveFeatures().Select(feature => feature.TypeName));

        Assert.False(new CombinedFeatureScheduler([_timed]).CanScheduleFeature(Offer(race)));
        Assert.Equal("Feature must be of type ITimedFeature", Assert.Throws<ArgumentException>(() => _timed.AddFeature(Offer(race))).Message);
    }

    [Fact]
    public void On_demand_it_runs_rests_and_is_counted_for_each_period()
    {
        Begin(Offer(Schedule(Saturday), most: 2));
        // The run is still on at 11:00 and ended at 11:01. Its rest lasts up to and including
        // 11:30, so the next start is seen at 11:31.
        Assert.Equal(["+Offer start", "", "-Offer end", ""], Hear("01-06 10:00", "01-06 11:00", "01-06 11:01", "01-06 11:30"));
        // The second run reaches the limit of 2, so 17:00 brings nothing although the window is
        // open until 18:00.
        Assert.Equal(["+Offer start", "-Offer end", ""], Hear("01-06 11:31", "01-06 13:00", "01-06 17:00"));
        Assert.Equal((At("01-06 11:31"), 2), _memory["Offer"]);
        // A new period counts from 1 again. The run from 17:30 would last until 18:30 but ends
        // with the window at 18:00.
        Assert.Equal(["+Offer start", "-Offer end"], Hear("01-13 17:30", "01-13 18:01"));
        Assert.Equal((At("01-13 17:30"), 1), _memory["Offer"]);
        Assert.Equal(["+Offer start", "-Offer end +Offer start"], Hear("01-20 17:30", "01-27 10:00"));
    }

    /// <summary>
    /// The second case has equal start and end dates, which means a calendar without limits.
    /// </summary>
    [Theory]
    [InlineData("2024-06-01")]
    [InlineData("2024-01-01")]
    public void A_run_goes_on_after_a_restart(string lastDay)
    {
        _memory["Offer"] = (At("01-06 10:00"), 1);
        var offer = Offer(Schedule(to: lastDay));
        Begin(offer);
        // There is no "start" here: the stored run is taken up again, not begun, so its time and
        // count stay as they were.
        Assert.Equal(["+Offer"], Hear("01-06 10:10"));
        Assert.Equal((At("01-06 10:00"), 1), _memory["Offer"]);
        Assert.Equal(At("01-06 11:00"), offer.EndTime(At("01-06 10:10")));
    }

    [Theory]
    [InlineData(2, "+Offer start")]
    [InlineData(1, "")]
    public void A_run_that_is_ended_early_rests_from_then_and_still_counts(int most, string afterTheRest)
    {
        var offer = Offer(Schedule(Saturday), most);
        Begin(offer);
        Hear("01-06 10:00");
        _activated.ForceEndTime(offer, At("01-06 10:20"));
        Assert.Equal(["-Offer", "end"], _told);
        // The stored start is moved so that start plus duration gives the forced end: 10:20 less
        // one hour is 09:20.
        Assert.Equal((At("01-06 09:20"), 1), _memory["Offer"]);
        // New schedulers know the shortened run from _memory alone. Its rest lasts until 10:50,
        // and at 10:51 a second run begins if the limit allows it.
        Begin(offer);
        Assert.Equal(["", afterTheRest], Hear("01-06 10:50", "01-06 10:51"));
        Assert.Equal(most, _memory["Offer"].Item2);
    }

    [Fact]
    public void In_a_queue_features_take_turns()
    {
        var queue = new RotatingQueueScheduler();
        queue.Update(At("01-01"));
        queue.AddFeature(Offer(Schedule()));
        queue.AddFeature(new ActivatedFeatureSchedule(Schedule(), TimeSpan.FromMinutes(10)) { Id = "Short" });
        // The queue must keep its features and its turn through being written and read.
        queue = Json.Read<RotatingQueueScheduler>(Json.Write(queue));
        // The query is lazy: the updates run while Assert.Equal walks through it, and a second
        // walk would repeat them.
        var turns = new[] { "10:00", "11:00", "11:01", "11:12" }.Select(time =>
        {
            queue.Update(At("01-06 " + time));
            return queue.GetActiveFeatures().Single().TypeName;
        });
        // Short runs from 11:01 to 11:11, so 11:12 is Offer's turn again, although its 30 minutes
        // of rest since 11:00 are not over.
        Assert.Equal(["Offer", "Offer", "Short", "Offer"], turns);
    }

    static ActivatedFeatureSchedule Offer(ITimedFeature calendar, int most = 0) =>
        new(calendar, TimeSpan.FromHours(1)) { Id = "Offer", CooldownMinutes = 30, MaxActivations = most };

    void Begin(params IFeature[] features)
    {
        _timed = new();
        _activated = new([], name => _memory.GetValueOrDefault(name, (DateTime.UnixEpoch, 0)), (name, time, count) => _memory[name] = (time, count));
        _simple = new();
        // The order matters: a feature goes to the first scheduler that can take it.
        _all = new(features, [_activated, _timed, _simple]);
        _all.SetOnFeatureAvailableChanged((feature, available) => _told.Add((available ? "+" : "-") + feature.TypeName));
        _activated.SetOnFeatureActiveStateChanged((_, running) => _told.Add(running ? "start" : "end"));
        // Drops what was told during the setup, so that Hear returns the messages of its own
        // updates.
        _told.Clear();
    }

    /// What the listeners hear of an update at each of these times.
    string[] Hear(params string[] times) => Array.ConvertAll(times, time =>
    {
        _timed.Update(At(time));
        _activated.Update(At(time));
        _simple.Update();
        var heard = string.Join(' ', _told);
        _told.Clear();
        return heard;
    });

    /// Also serves as a feature without a calendar.
    sealed class Condition(Func<bool> holds) : ICondition, IFeature
    {
        public string TypeName => "Plain";
        public bool IsEnabled => true;
        public bool Evaluate() => holds();
        public bool GetConditionsEvaluation() => holds();
    }
}
