/*
 * Checks holding a button or another solid node: the press is told at once, and its length decides
 * between a click and a long press. The constructor wires the button so that _said gets "down",
 * "long" and "click" in the order they happen, with a threshold of half a second. Each test then
 * presses, waits and releases through Player.
 */
namespace Tests.UiFlow.Buttons;

public sealed class LongPressTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly List<string> _said = [];
    readonly VistrelButton _button;

    public LongPressTests()
    {
        _player = new(_loop);
        _button = Scene.Current.Add(new VistrelButton { Anchor = Anchor.Center, Size = new(200, 100) });
        _button.Clicked += () => _said.Add("click");
        _button.LongPress.DurationThreshold = 0.5f;
        _button.LongPress.OnPointerDown += () => _said.Add("down");
        _button.LongPress.OnLongPress += () => _said.Add("long");
        _loop.Step();
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void What_is_no_button_can_be_held_too()
    {
        var message = Scene.Current.Add(new Card { Solid = true });
        // The trigger keeps its own default threshold here; 1.1 seconds are enough for it.
        var held = message.Add(new LongPressEventTrigger()).OnLongPressAsync(default);
        _loop.Step();
        _player.Press(Vector2.Zero);
        _player.Wait(1.1f);
        Assert.True(held.IsCompleted);
    }

    /// <summary>
    /// Below the threshold of 0.5 a press is a click, above it a long press, never both. A finger
    /// that leaves gives neither.
    /// </summary>
    [Theory]
    [InlineData(0.3f, false, "down, click")]
    [InlineData(1.2f, false, "down, long")]
    [InlineData(0.3f, true, "down")]
    public void A_press_is_told_at_once_and_a_long_one_is_no_click(float seconds, bool leaves, string story)
    {
        var press = _button.LongPress.OnPointerDownAsync(default);
        _player.Press(Vector2.Zero);
        Assert.True(press.IsCompleted && _button.LongPress.IsPointerDown);
        _player.Wait(seconds);
        if (leaves)
        {
            _player.MoveTo(new(0, 400));
            Assert.False(_button.LongPress.IsPointerDown);
            // The whole time since the press is now above the threshold, so this shows that
            // leaving has stopped the count.
            _player.Wait(1);
        }
        _player.Release();
        Assert.Equal(story, string.Join(", ", _said));
        Assert.False(_button.LongPress.IsPointerDown);
    }

    [Fact]
    public void A_button_that_cannot_be_used_tells_nothing_and_one_that_is_hidden_is_let_go()
    {
        // Both ways of shutting the button are tried by themselves, and neither lets even "down"
        // through.
        _button.Interactive = false;
        _player.Tap(_button);
        _button.Interactive = true;
        _button.Enabled = false;
        _player.Tap(_button);
        Assert.Empty(_said);
        _button.Enabled = true;
        _player.Press(Vector2.Zero);
        // Hiding the button ends the hold without a release, which might otherwise never reach it.
        _button.Active = false;
        Assert.False(_button.LongPress.IsPointerDown);
    }
}
