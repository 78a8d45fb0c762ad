/*
 * Checks VistrelButton: which effects a pointer sets off and in what order, the look of each
 * state, and how effects on the same property give way to each other. The constructor hangs a word
 * on each pointer effect and on the click, and _said gathers them into a story. The state and
 * effect tests read the button's alpha and scale instead.
 */
namespace Tests.UiFlow.Buttons;

public sealed class VistrelButtonTests : IDisposable
{
    /// <summary>
    /// A point well outside the button, which reaches only 50 up from the centre.
    /// </summary>
    static readonly Vector2 Beside = new(0, 400);

    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly List<string> _said = [];
    readonly VistrelButton _button;

    public VistrelButtonTests()
    {
        _player = new(_loop);
        // The null inside the click effect is on purpose: MultiTriggerEffect has to pass over it
        // and still run the one after it.
        _button = Scene.Current.Add(new VistrelButton
        {
            Anchor = Anchor.Center,
            Size = new(200, 100),
            PointerDownTriggerEffect = Says("down"),
            PointerUpTriggerEffect = Says("up"),
            PointerExitTriggerEffect = Says("exit"),
            PointerEnterTriggerEffect = Says("enter"),
            OnClickTriggerEffect = new MultiTriggerEffect(null, Says("click")),
        });
        _button.Clicked += () => _said.Add("heard");
        _loop.Step();
    }

    public void Dispose() => _loop.Dispose();

    EventTriggerEffect Says(string word) => new(() => _said.Add(word));

    [Fact]
    public void A_tap_tells_its_story_in_order()
    {
        var wait = _button.OnClickAsync(default);
        _player.Tap(new Vector2(10, 20));
        // The click effect runs before those who listen to Clicked.
        Assert.Equal(["down", "up", "click", "heard"], _said);
        Assert.True(wait.IsCompleted);
        // The position is kept in screen coordinates, so the canvas point is converted before the
        // two are compared.
        Assert.True(Vector2.Distance(Canvas.ToScreen(new(10, 20)), _button.LastInputPosition) < 1);
    }

    [Theory]
    [InlineData(false, "down, exit")]
    [InlineData(true, "down, exit, enter, up, click, heard")]
    public void Leaving_the_held_button_counts_only_until_the_finger_is_back(bool back, string story)
    {
        // Moving onto the button without pressing tells nothing, so both stories start with
        // "down". "enter" is told only when a held finger returns.
        _player.MoveTo(Vector2.Zero);
        _player.Press(Vector2.Zero);
        _player.MoveTo(Beside);
        if (back)
            _player.MoveTo(Vector2.Zero);
        // Released outside, the press ends without "up" and without a click.
        _player.Release();
        Assert.Equal(story, string.Join(", ", _said));
    }

    [Fact]
    public void A_button_that_is_off_is_silent_and_one_in_a_closed_group_only_feels_the_finger()
    {
        _button.Enabled = false;
        _player.Tap(_button);
        Assert.Empty(_said);
        Assert.Equal(Vector2.Zero, _button.LastInputPosition);
        _button.Enabled = true;
        // Enabled = false silences everything and records no position, while Interactive = false
        // lets down and up through and holds back only the click.
        _button.Interactive = false;
        _player.Tap(_button);
        Assert.Equal(["down", "up"], _said);
    }

    [Fact]
    public void Each_state_has_its_look()
    {
        // The third alpha belongs to the pressed state and the last to the disabled one. With a
        // duration of 0 the values hold at once, so the checks need no frames between.
        _button.StateSwitcher = new(new SetCanvasGroupAlphaStateSwitcher(_button, 1, 1, 0.5f, 1, 0.2f) { Duration = 0 });
        _player.Press(Vector2.Zero);
        Assert.Equal(0.5f, _button.Alpha);
        _player.Release();
        Assert.Equal(1, _button.Alpha);
        _button.Enabled = false;
        Assert.Equal(0.2f, _button.Alpha);
    }

    [Fact]
    public void The_newest_effect_on_a_property_replaces_the_one_before_and_leaves_the_others()
    {
        var press = new ScaleTriggerEffect(_button, 0.9f, duration: 0.5f);
        var pop = new PunchScaleEffect(_button, 1.2f);
        var fade = new CanvasGroupTriggerEffect(_button, 0.5f);
        new MultiTriggerEffect(press, fade, new DelayTriggerEffect(pop, 0.1f)).Trigger();
        _player.Wait(0.15f);
        // The pop began at 0.1 seconds and has taken the scale over from the press, which on its
        // own would shrink the button.
        Assert.True(_button.Scale.X > 1.1f);
        _player.Wait(0.4f);
        // At 0.55 seconds the press would have ended at 0.9. A scale of 1 shows it did not resume,
        // and the alpha of 0.5 that the fade was left alone.
        Assert.Equal((1, 0.5f), (_button.Scale.X, _button.Alpha));
    }

    [Fact]
    public void The_chosen_one_looks_different()
    {
        var mark = new Node2D();
        var tab = _button.Add(new VistrelButtonSelectable { SelectedStateChanger = new(new SetEnabledStateSwitcher(mark, false, true)) });
        tab.SetSelected(true);
        Assert.True(mark.Active);
        // The mark must follow the choice even while its tab is hidden.
        tab.Active = false;
        tab.SetSelected(false);
        Assert.False(mark.Active);
    }
}
