/*
 * Checks how the GameLoop runs play code: its time, awaits, speed, restarts and log. Step advances
 * one frame, a sixtieth of a second unless told otherwise, and Run steps until the given task is
 * done, so play time need not wait for the real clock. Tasks started with Forget go on as the loop
 * is stepped, and _said keeps the order in which they did.
 */
namespace Tests.Loop;

public sealed class GameLoopTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<string> _said = [];

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Ten_seconds_of_play_take_no_time()
    {
        var clock = System.Diagnostics.Stopwatch.StartNew();
        _loop.Run(() => Game.Seconds(10));
        Assert.InRange(_loop.Time, 9.99, 10.05);
        Assert.True(clock.Elapsed.TotalSeconds < 10);
    }

    [Fact]
    public void Code_after_an_await_runs_inside_the_completing_call()
    {
        var pressed = new TaskCompletionSource();
        Listen(pressed.Task, "first").Forget();
        Listen(pressed.Task, "second").Forget();
        // The source was made without RunContinuationsAsynchronously, so the first listener can go
        // on before SetResult returns.
        pressed.SetResult();
        // Of several that wait for the same task only the first runs at once, the others with the next frame.
        _said.Add("after");
        _loop.Step();
        Assert.Equal(["first", "after", "second"], _said);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.001f, 1)]
    [InlineData(0.1f, 6)]
    [InlineData(0.101f, 7)]
    public void A_delay_ends_in_the_first_frame_that_has_reached_its_time(float seconds, int frames)
    {
        // At 60 frames a second 0.1 takes exactly 6 frames, 0.101 is 6.06 and needs a seventh, and
        // 0 is over before any step.
        var delay = Game.Seconds(seconds);
        var steps = 0;
        for (; !delay.IsCompleted; steps++)
            _loop.Step();
        Assert.Equal(frames, steps);
    }

    [Fact]
    public void The_newest_open_speed_rules_and_a_cancelled_wait_gives_it_back()
    {
        using var skip = new CancellationTokenSource();
        async Task Skip()
        {
            using var fast = Game.WithSpeed(10);
            await Game.Seconds(60, skip.Token);
        }
        // Skip runs up to its await at once, so speed 10 is already open when 5 is opened over it,
        // and it rules again once 5 is closed.
        Skip().Forget();
        using (Game.WithSpeed(5))
            Assert.Equal(5, Game.Speed);
        _loop.Step();
        Assert.Equal(10 / 60f, _loop.Delta, 4);
        skip.Cancel();
        _loop.Step();
        Assert.Equal(1, Game.Speed);
    }

    [Fact]
    public void A_stall_counts_a_tenth_of_a_second_in_play_and_in_full_in_real_time()
    {
        _loop.Step(3);
        Assert.Equal(0.1, _loop.Time, 4);
        Assert.Equal(3, _loop.RealTime, 4);
    }

    [Fact]
    public void While_another_thread_works_play_goes_no_faster_than_time_itself()
    {
        var clock = System.Diagnostics.Stopwatch.StartNew();
        _loop.Run(async () =>
        {
            var answer = await Game.Outside(Task.Run(async () =>
            {
                await Task.Delay(30);
                return 7;
            }));
            Assert.Equal(7, answer);
        });
        Assert.InRange(_loop.Time, 0.001, clock.Elapsed.TotalSeconds + 0.02);
    }

    [Fact]
    public void A_busy_machine_does_not_use_up_the_limit_of_a_wait()
    {
        var answer = new TaskCompletionSource<int>();
        var frames = 0;
        // Four frames of 200 ms make 0.8 seconds of real time, more than the limit of 0.6, so the
        // wait succeeds only if slow drawing is not counted in full.
        _loop.Drawing = () =>
        {
            Thread.Sleep(200);
            if (++frames == 4)
                answer.SetResult(7);
        };
        _loop.Run(() => Game.Outside(answer.Task), limit: 0.6f);
    }

    static readonly PerRun<List<string>> Remembered = new(() => []);

    [Fact]
    public void After_a_restart_nothing_of_the_run_before_is_left()
    {
        var old = Scene.Kept.Add(new Node());
        Remembered.Value.Add("old");
        Game.Speed = 5;
        // This speed is left open, so the restart has to discard it along with the one set above.
        Game.WithSpeed(10);
        var answer = new TaskCompletionSource<int>();
        async Task Old(Task wait)
        {
            try
            {
                await wait;
                _said.Add("old run goes on");
            }
            finally
            {
                // Tidying takes another frame. It waits with a token that is never cancelled, so
                // it can finish while its run is being ended.
                await Game.NextFrame(CancellationToken.None).Quiet();
                _said.Add("tidied");
            }
        }
        Old(Game.Seconds(1)).Forget();
        Old(Game.Outside(answer.Task)).Forget();
        _loop.Restart(() =>
        {
            _said.Add("new run");
            return Task.CompletedTask;
        });
        _loop.Step();
        // The answer comes after the restart, and the three seconds below outlast the old delay of
        // one, so neither old task may go on.
        answer.SetResult(7);
        _loop.Run(() => Game.Seconds(3));

        Assert.Equal(["tidied", "tidied", "new run"], _said);
        Assert.False(old.Alive);
        Assert.Empty(Remembered.Value);
        Assert.Equal(1, Game.Speed);
    }

    [Fact]
    public void A_failure_that_nobody_awaits_stands_in_the_log()
    {
        var lines = new List<LogLine>();
        _loop.Logged += lines.Add;
        async Task Fail()
        {
            await Game.NextFrame();
            throw new InvalidOperationException("no ink");
        }
        // The exception ends up in a task that nobody awaits, so it reaches the log by way of
        // Forget.
        Fail().Forget();
        _loop.Step();
        _loop.Step();
        Assert.Equal("no ink", Assert.Single(lines).Exception?.Message);
    }

    async Task Listen(Task what, string word)
    {
        await what;
        _said.Add(word);
    }
}
