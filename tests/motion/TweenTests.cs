/*
 * Pins down the life of a single tween: the values it writes, its rounds, its ends, its clock, and
 * its order among others. Most tests make a tween from 0 to 10 through Ten, which appends each
 * written value to a list, then step the loop and compare the list. Since nothing is written
 * between steps, the length of the list also shows when a tween was silent.
 */
namespace Tests.Motion;

public sealed class TweenTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<float> _seen = [];

    public void Dispose() => _loop.Dispose();

    void Steps(int count, float seconds = 0.1f)
    {
        for (var i = 0; i < count; i++)
            _loop.Step(seconds);
    }

    Tween Ten(float seconds = 0.2f, float delay = 0, Node? owner = null) => new(owner, 0, 10, seconds, _seen.Add, Ease.Linear, delay);

    [Fact]
    public void A_value_goes_from_its_beginning_exactly_to_its_end()
    {
        var done = 0;
        var tween = Ten(0.3f).Then(() => done++);
        Steps(2);
        Assert.True(tween.Running);
        Assert.Equal(0, done);
        Steps(3);
        // Five steps give just three values, so nothing is written after the end. The last is
        // compared exactly, as the end must not depend on summed fractions.
        Assert.Equal([3.333f, 6.667f, 10], _seen, (a, b) => MathF.Abs(a - b) < 0.01f);
        Assert.Equal(10, _seen[^1]);
        Assert.Equal((false, 1, 1f), (tween.Running, done, tween.Progress));
    }

    [Fact]
    public void Without_a_length_the_end_is_written_inside_the_call_and_after_a_delay_at_its_end()
    {
        // With no length and no delay the tween is over when the constructor returns, before any
        // step.
        Assert.False(Ten(0).Running);
        Assert.Equal([10], _seen);
        Ten(0, delay: 0.2f);
        Steps(1);
        Assert.Equal([10], _seen);
        Steps(3);
        Assert.Equal([10, 10], _seen);
    }

    /// <summary>
    /// One value is written per step. Where a round that starts over meets the next, that is the 0
    /// of the new round and not the 10 of the old one. The finite loops fall silent after four
    /// steps although eight are taken.
    /// </summary>
    public static TheoryData<string, Func<Tween, Tween>, float[]> Rounds => new()
    {
        { "twice", it => it.Loop(2), [5, 0, 5, 10] },
        { "there and back", it => it.Loop(2, back: true), [5, 10, 5, 0] },
        { "for ever", it => it.Loop(-1, back: true), [5, 10, 5, 0, 5, 10, 5, 0] },
    };

    [Theory, MemberData(nameof(Rounds))]
    public void It_plays_as_many_rounds_as_it_should(string _, Func<Tween, Tween> loop, float[] values)
    {
        loop(Ten());
        Steps(8);
        Assert.Equal(values, _seen, (a, b) => MathF.Abs(a - b) < 0.01f);
    }

    /// <summary>
    /// Stopping and destroying leave the value at 5 and skip the callback. Finishing, and hiding
    /// the owner, still bring the end value and the callback.
    /// </summary>
    public static TheoryData<string, Action<Tween, Node>, float, bool> Ends => new()
    {
        { "stopped", (it, _) => it.Stop(), 5, false },
        { "finished early", (it, _) => it.Finish(), 10, true },
        { "owner destroyed", (_, owner) => owner.Destroy(), 5, false },
        { "owner hidden", (_, owner) => owner.Active = false, 10, true },
    };

    [Theory, MemberData(nameof(Ends))]
    public void Whoever_waits_for_its_end_goes_on_however_it_ends(string _, Action<Tween, Node> end, float last, bool calls)
    {
        var owner = Scene.Current.Add(new Node());
        var done = false;
        var tween = Ten(owner: owner).Then(() => done = true);
        // The end is asked for twice before it comes and once after; every one of these waits has
        // to complete, also when the callback is skipped.
        var first = tween.Ended;
        var second = tween.Ended;
        Steps(1);
        end(tween, owner);
        Steps(3);
        Assert.True(first.IsCompletedSuccessfully && second.IsCompletedSuccessfully && tween.Ended.IsCompleted);
        Assert.Equal((last, calls), (_seen[^1], done));
    }

    [Fact]
    public void It_can_pause_and_begin_anew()
    {
        var tween = Ten(0.4f);
        Steps(2);
        tween.Pause();
        Steps(5);
        Assert.Equal(5, _seen[^1], 0.01);
        // Restarting also lifts the pause: one step of 0.1 in 0.4 seconds gives 2.5.
        tween.Restart();
        Steps(1);
        Assert.Equal(2.5, _seen[^1], 0.01);
        Steps(9);
        Assert.Equal(10, _seen[^1]);
    }

    [Fact]
    public void It_follows_the_speed_of_the_game_unless_it_counts_real_time()
    {
        float game = 0, real = 0;
        new Tween(null, 0, 100, 10, value => game = value, Ease.Linear);
        new Tween(null, 0, 100, 10, value => real = value, Ease.Linear, clock: Clock.Real);
        // Five steps are 0.5 real seconds and, at speed 10, 5 game seconds. Of a length of 10
        // seconds that makes 5 and 50.
        using (Game.WithSpeed(10))
            Steps(5);
        Assert.Equal((50, 5), (MathF.Round(game), MathF.Round(real)));
    }

    [Fact]
    public void The_younger_of_two_wins_and_one_that_fails_stops_alone()
    {
        var value = 0f;
        new Tween(null, 0, 1, 1, _ => throw new InvalidOperationException());
        // Both write a constant in each step, so the value shows which one wrote last. Restarting
        // the old one puts it behind the other.
        var old = new Tween(null, 1, 1, 1, v => value = v);
        new Tween(null, 2, 2, 1, v => value = v);
        Steps(2);
        Assert.Equal(2, value);
        old.Restart();
        Steps(2);
        Assert.Equal(1, value);
    }

    [Fact]
    public void After_a_restart_of_the_game_nothing_moves_on_and_no_wait_is_taken_for_an_end()
    {
        var ended = Ten(100).Ended;
        _loop.Restart(() => Task.CompletedTask);
        Steps(4);
        // A wait cut off by a restart is cancelled, so code behind it does not go on as if the
        // motion had been played.
        Assert.True(ended.IsCanceled);
        Assert.Single(_seen);
        Ten(0.1f);
        Steps(3);
        Assert.Equal(10, _seen[^1]);
    }

    [Fact]
    public void A_hundred_running_tweens_leave_no_garbage()
    {
        var sum = 0f;
        for (var i = 0; i < 100; i++)
            new Tween(null, 0, 1, 1000, value => sum += value, Ease.InOutBack);
        // The first hundred steps let one-time allocations happen before the measuring. The limit
        // is then less than one byte for each tween and step, and the long duration keeps all of
        // them running.
        Steps(100);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Steps(100);
        Assert.True(GC.GetAllocatedBytesForCurrentThread() - before < 100 * 100);
    }
}
