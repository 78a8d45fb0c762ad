/*
 * Checks how Flow waits for taps and holds and how it lets a tap skip pauses, tweens and whole
 * sections. The tests start a wait without awaiting it, let a Player press, release or wait on the
 * GameLoop, and look at the task in between. Callbacks write into a shared list, so their order
 * can be compared as well.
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
    public void A_tap_counts_when_it_begins_after_the_wait_has_begun()
    {
        // This finger is down before the wait begins, so neither it nor its release counts; only
        // the second press does.
        _player.Press(Vector2.Zero);
        var tap = Flow.OnInputAsync(default);
        _player.Wait(1);
        _player.Release();
        Assert.False(tap.IsCompleted);
        _player.Press(Vector2.Zero);
        Assert.True(tap.IsCompleted);
    }

    [Theory]
    [InlineData(0.2f, false)]
    [InlineData(0.4f, true)]
    public void A_hold_is_known_while_the_finger_is_still_down(float seconds, bool hold)
    {
        bool? held = null;
        // Stays null until the wait ends. A hold of 0.4 seconds completes it before the release,
        // while after 0.2 seconds only the release does, with false.
        async Task Listen() => held = await Flow.OnInputHoldDownAsync(default);
        var press = Listen();
        _player.Press(Vector2.Zero);
        _player.Wait(seconds);
        Assert.Equal(hold, press.IsCompleted);
        _player.Release();
        Assert.Equal(hold, held);
    }

    [Fact]
    public void One_tap_skips_all_that_is_left_of_a_section()
    {
        var value = 0f;
        var section = Flow.SkippableSection(default, async pause =>
        {
            await pause(5);
            await new Tween(null, 0, 1, 5, now => value = now).FlowSkippable(default, () => _said.Add("tween"), () => _said.Add("tween over"));
            await pause(5);
        }, () => _said.Add("skip"), () => _said.Add("over"));
        _player.Wait(0.5f);
        // The tap falls into the first pause. The tween still jumps to its end value of 1 and runs
        // both callbacks, so nothing later in the section is lost.
        _player.Tap(Vector2.Zero);
        Assert.True(section.IsCompletedSuccessfully);
        Assert.Equal(1, value);
        Assert.Equal(["skip", "tween", "tween over", "over"], _said);
        Assert.False(new Tween(null, 0, 1, 5, _ => { }).FlowSkippable().IsCompleted);
    }

    [Fact]
    public void A_section_that_has_ended_hears_no_more_taps()
    {
        _loop.Run(() => Flow.SkippableSection(default, pause => pause(0.1f), () => _said.Add("skip"), () => _said.Add("over")));
        _player.Tap(Vector2.Zero);
        Assert.Empty(_said);
    }

    [Fact]
    public void A_tap_cuts_a_pause_short()
    {
        var pause = Flow.SkippableDelay(2, default);
        _player.Wait(0.5f);
        Assert.False(pause.IsCompleted);
        _player.Tap(Vector2.Zero);
        Assert.True(pause.IsCompleted);
        // Without a tap the full 2 seconds pass: 0.5 from before plus 2 makes 2.5, with some room
        // for whole frames.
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
        var work = Flow.SkippableTaskAction(screen.Token, () => Game.Seconds(1, screen.Token), () => _said.Add("skip"), () => _said.Add("end"));
        if (happens.Contains("tap"))
            _player.Tap(Vector2.Zero);
        if (happens.Contains("cancel"))
            screen.Cancel();
        _loop.StepUntil(() => work.IsCompleted);
        // A tap after the end must add nothing, whichever way the work ended.
        _player.Tap(Vector2.Zero);
        Assert.Equal(expected, string.Join(", ", _said));
    }
}
