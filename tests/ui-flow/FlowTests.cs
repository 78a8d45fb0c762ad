/*
 * Checks the waits in Flow that a tap can end: waiting for input, a pause and a task with a skip.
 * A Player puts taps into the GameLoop and moves its time on, and _said collects what the
 * callbacks tell, in order.
 */
namespace Tests.UiFlow;

public sealed class FlowTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly List<string> _said = [];

    public FlowTests() => _player = new(_loop);

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_tap_counts_when_it_begins_after_the_wait()
    {
        // This press is older than the wait, so neither holding nor releasing it counts. Only the
        // second press completes the task.
        _player.Press(Vector2.Zero);
        var tap = Flow.OnInputAsync(default);
        _player.Wait(1);
        _player.Release();
        Assert.False(tap.IsCompleted);
        _player.Press(Vector2.Zero);
        Assert.True(tap.IsCompleted);
    }

    [Fact]
    public void A_tap_cuts_a_pause_short()
    {
        var pause = Flow.SkippableDelay(2, default);
        _player.Wait(0.5f);
        Assert.False(pause.IsCompleted);
        _player.Tap(Vector2.Zero);
        Assert.True(pause.IsCompleted);
        // Without a tap the second pause lasts its full two seconds: 0.5 + 2 = 2.5, with 0.2 to
        // spare for the frames around it.
        _loop.Run(() => Flow.SkippableDelay(2, default));
        Assert.InRange(_loop.Time, 2.5, 2.7);
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("tap", "skip, end")]
    [InlineData("tap, cancel", "skip, end")]
    public void What_a_skip_has_changed_is_taken_back_in_every_case(string happens, string expected)
    {
        using var screen = new CancellationTokenSource();
        var work = Flow.SkippableTaskAction(screen.Token, () => Game.Delay(1000, screen.Token), () => _said.Add("skip"), () => _said.Add("end"));
        if (happens.Contains("tap"))
            _player.Tap(Vector2.Zero);
        // The token is cancelled after the skip, and "end" must still follow "skip".
        if (happens.Contains("cancel"))
            screen.Cancel();
        _loop.StepUntil(() => work.IsCompleted);
        // A tap after the work is over must add nothing, also where no skip took place.
        _player.Tap(Vector2.Zero);
        Assert.Equal(expected, string.Join(", ", _said));
    }
}
