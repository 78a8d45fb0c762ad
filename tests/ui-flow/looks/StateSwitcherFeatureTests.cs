/*
 * Runs many kinds of state switchers through a change and checks what the target shows on the way.
 * Watch does most of the work: it applies the first state, starts the change to the second and
 * compares a value at the start, half-way and at the end. Switchers that can blend get a linear
 * curve, so the middle is the mean; the others must show the first look until the end. Calls of
 * Watch within a test may share a node and start from what the previous one left.
 */
namespace Tests.UiFlow.Looks;

public sealed class StateSwitcherFeatureTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Node2D _view = Scene.Current.Add(new Node2D());

    public void Dispose() => _loop.Dispose();

    /// Goes from the first to the second look in 0.3 s, and checks what there is to see at the beginning, in the middle and at the end.
    void Watch<T>(IStateSwitcherFeature feature, Func<T> see, T start, T middle, T end)
    {
        var look = new BoolStateChanger(feature);
        // A new changer applies its first state even though false is already its current value;
        // the step of zero length then runs a frame without using up time.
        look.SetState(false);
        _loop.Step(0);
        Assert.Equal(start, see());
        look.SetStateAnimated(true, _view);
        HalfTheTime();
        Assert.Equal(middle, see());
        HalfTheTime();
        Assert.Equal(end, see());
    }

    /// <summary>
    /// Three steps of 0.05 make 0.15 seconds, half of the default duration.
    /// </summary>
    void HalfTheTime()
    {
        for (var i = 0; i < 3; i++)
            _loop.Step(0.05f);
    }

    [Fact]
    public void What_can_be_shown_by_halves_moves()
    {
        var node = _view.Add(new Node2D { Anchor = Anchor.Center, Size = new(100) });
        Watch(new SetRectTransformHeight(node, 100, 300) { AnimationCurve = Ease.Linear }, () => node.Height, 100, 200, 300);
        Watch(new SetLayoutElementMinSize(node, new(10, 0), new(30, 400)) { AnimationCurve = Ease.Linear }, () => (node.MinWidth, node.MinHeight),
            (10, 0), (20, 200), (30, 400));

        var slider = new Slider { Max = 10 };
        Watch(new SetSliderStateSwitcher(slider, 0, 8) { AnimationCurve = Ease.Linear }, () => slider.Value, 0, 4, 8);

        var list = _view.Add(new ScrollView { Anchor = Anchor.Center, Size = new(100), Horizontal = true, Content = new Node2D { Size = new(300) } });
        _loop.Step();
        Watch(new SetScrollRectNormalizedPosition(list, Vector2.Zero, Vector2.One) { AnimationCurve = Ease.Linear }, () => list.Position,
            new(0), new(0.5f), new(1));
        // Only the vertical part moves; the horizontal 1 is left by the call before, so the order
        // of the two matters.
        Watch(new SetScrollRectNormalizedPositionY(list, 1, 0) { AnimationCurve = Ease.Linear }, () => list.Position, new(1, 1), new(1, 0.5f), new(1, 0));

        var label = new Label();
        Watch(new SetColorsStateSwitcher([new Image(), label], SKColors.Black, new(200, 100, 0)) { AnimationCurve = Ease.Linear }, () => label.Color!.Value,
            SKColors.Black, new(100, 50, 0), new(200, 100, 0));
    }

    [Fact]
    public void A_node_that_had_no_size_of_its_own_grows_from_the_one_it_was_given()
    {
        var node = _view.Add(new Column { Anchor = Anchor.Center, Children = [new Node2D { Size = new(100) }] });
        _loop.Step();
        // With a single value, start and target index are the same, so the growth has to begin at
        // the size the column got from its child: from 100 to 300, half-way 200.
        new SetRectTransformSizeDelta(node, new Vector2(300)) { AnimationCurve = Ease.Linear }.AnimateState(0, 0, _view);
        HalfTheTime();
        Assert.Equal(200, node.Height, 0.1f);
    }

    [Fact]
    public void A_tilted_thing_keeps_its_tilt_and_a_feature_without_values_shows_its_default()
    {
        var thing = new Node3D { Angles = new(30, 0, 0), Scale = new(2) };
        new BoolStateChanger(new SetZRotationStateSwitcher(thing, 0, 90), new SetScaleStateSwitcher(thing)).SetState(true);
        Assert.Equal(0, Vector3.Distance(new(30, 0, 90), thing.Angles), 0.01f);
        Assert.Equal(Vector3.One, thing.Scale);
    }

    [Fact]
    public void What_cannot_changes_when_the_time_is_over()
    {
        var grid = new Grid();
        var node = _view.Add(new Node2D { Margins = new(1, 2, 3, 4) });
        var other = _view.Add(new Node2D());
        // Fractions are cut towards zero, 10.9 to 10 and -3.7 to -3.
        Watch(new SetGridLayoutGroupPadding(grid, 0, new(10.9f, 0, -3.7f, 4)), () => grid.Padding, 0, 0, new(10, 0, -3, 4));
        // The vertical offset is the negative of the second margin: -50 gives 50, and the other
        // margins stay. The next call starts from this result.
        Watch(new SetRectOffsetMax(node, -2, -50), () => node.Margins, new(1, 2, 3, 4), new(1, 2, 3, 4), new(1, 50, 3, 4));
        Watch(new SetRectOffsetZero(node, false, true), () => node.Margins, new(1, 50, 3, 4), new(1, 50, 3, 4), 0);
        Watch(new SetCanvasGroupInteractableStateSwitcher(node, true, false), () => (node.Interactive, node.Touchable), (true, true),
            (true, true), (false, false));
        Watch(new SetNewParent(node, _view, other), () => node.Parent, _view, _view, other);
    }

    [Fact]
    public void Things_in_the_scene_turn_from_the_angles_of_the_state_before()
    {
        var thing = new Node3D();
        var model = new Model();
        Watch(new Set3DLocalPositionStateSwitcher(thing, new(0), new(2, 0, 4)) { AnimationCurve = Ease.Linear }, () => thing.Position,
            new(0), new(1, 0, 2), new(2, 0, 4));
        // The mean of 0 and 255 is 127.5, which is rounded up to 128.
        Watch(new SetRendererTintColorStateSwitcher(model, SKColors.Black, SKColors.White) { AnimationCurve = Ease.Linear }, () => model.Tint,
            SKColors.Black, new(128, 128, 128), SKColors.White);

        var turn = new BoolStateChanger(new SetRotationStateSwitcher(thing, new(0), new(0, 0, 90)) { AnimationCurve = Ease.Linear });
        turn.SetState(false);
        // This angle is set without the changer knowing; the turn must still start from the 0 of
        // the previous state, since half-way to 90 is 45.
        thing.Angles = new(0, 0, 300);
        turn.SetStateAnimated(true, _view);
        HalfTheTime();
        Assert.Equal(45, thing.Angles.Z, 0.01f);
    }

    [Fact]
    public void A_clip_plays_when_its_state_begins()
    {
        var opened = 0;
        var door = new BoolStateChanger(new SetAnimationStateSwitcher(_view, null, new Clip("Open", 0.2f).Call(0.1f, () => opened++)));
        door.SetStateAnimated(true, _view);
        // Half a second is more than twice the clip's 0.2, so a clip that repeated would raise the
        // count again.
        for (var i = 0; i < 5; i++)
            _loop.Step(0.1f);
        Assert.Equal(1, opened);
    }
}
