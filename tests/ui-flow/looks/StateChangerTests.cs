/*
 * Checks how a state changer moves a node from the look of one state to that of another, at once
 * or over time. Each test wraps one or more switchers, which hold a value per state, and then
 * changes the state and steps the loop in turn. Animated changes are handed _view, and while that
 * is inactive they happen at once. A switcher without a duration of its own takes 0.3 seconds.
 */
namespace Tests.UiFlow.Looks;

public sealed class StateChangerTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Node2D _view = Scene.Current.Add(new Node2D());
    readonly Node2D _mark;

    public StateChangerTests() => _mark = _view.Add(new Node2D { Size = new(500, 100) });

    public void Dispose() => _loop.Dispose();

    enum Door
    {
        Open = 0,
        Ajar = 1,
        Locked = 2,
    }

    void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            _loop.Step(0.1f);
    }

    [Fact]
    public void The_stored_state_is_applied_once_and_animated_from()
    {
        var door = new StateChanger<Door>(new SetAnchoredPositionStateSwitcher(_mark, new(0, 0), new(10, 0), new(30, 0)) { AnimationCurve = Ease.Linear })
        {
            CurrentState = Door.Ajar,
        };
        // Storing a state does not touch the node; the look of Ajar, 10, is applied when the first
        // change starts.
        Assert.Equal(0, _mark.Offset.X);
        door.SetStateAnimated(Door.Locked, _view);
        Assert.Equal((10, Door.Locked), (_mark.Offset.X, door.CurrentState));
        Steps(1);
        // A tenth of a second is a third of the way from 10 to 30.
        Assert.Equal(16.67, _mark.Offset.X, 0.01);
        // An immediate change also ends the running one: five more steps do not pull the node on
        // to 30.
        door.SetState(Door.Open);
        Steps(5);
        Assert.Equal(0, _mark.Offset.X);
        // The displaced node shows that setting the state it already has applies nothing.
        _mark.Offset = new(7, 7);
        door.SetState(Door.Open);
        Assert.Equal(7, _mark.Offset.X);
    }

    [Fact]
    public void The_newest_change_wins_also_over_one_that_waits()
    {
        var visible = new BoolStateChanger(new SetEnabledStateSwitcher(_mark, false, true)) { CurrentState = true };
        visible.SetStateAnimated(false, _view);
        Steps(1);
        Assert.True(_mark.Active);
        visible.SetStateAnimated(true, _view);
        Steps(5);
        Assert.True(_mark.Active);

        // While a change waits, the current state is still true, so both calls ask for the state
        // already held and yet must drop the waiting change. Nine steps outlast the 0.3 of delay
        // and the 0.3 of change.
        foreach (var change in new[] { () => visible.SetState(true), () => visible.SetStateAnimated(true, _view) })
        {
            visible.SetStateAnimated(false, _view, delay: 0.3f);
            change();
            Steps(9);
            Assert.True(_mark.Active);
        }
        visible.SetStateAnimated(false, _view, delay: 0.3f);
        Steps(2);
        Assert.True(visible.CurrentState);
        Steps(5);
        Assert.False(visible.CurrentState || _mark.Active);
    }

    [Fact]
    public void A_hidden_view_switches_at_once_and_force_applies_again()
    {
        _view.Active = false;
        var done = new BoolStateChanger(new SetScaleStateSwitcher(_mark, Vector2.One, new(2)));
        done.SetStateAnimated(true, _view);
        Assert.Equal(new(2), _mark.Scale);
        _mark.Scale = Vector2.One;
        done.SetState(true);
        Assert.Equal(Vector2.One, _mark.Scale);
        done.SetState(true, force: true);
        Assert.Equal(new(2), _mark.Scale);
    }

    [Fact]
    public void Each_state_may_have_its_own_time_and_curve()
    {
        // Durations and curves are indexed by the target state: Ajar has 0 and switches at once,
        // Locked takes 0.2 seconds.
        var door = new StateChanger<Door>(new SetZRotationStateSwitcher(_mark, 0, 10, 90)
        {
            Durations = [-1, 0, 0.2f],
            AnimationCurves = [default, default, new Curve(new(0, 0), new(1, 0.9f))],
        });
        door.SetStateAnimated(Door.Ajar, _view);
        Assert.Equal(10, _mark.Angle);
        door.SetStateAnimated(Door.Locked, _view);
        Steps(1);
        // At half its time a curve that ends at 0.9 stands at 0.45.
        Assert.Equal(10 + 80 * 0.45, _mark.Angle, 0.01);
        Steps(1);
        // The end value is set exactly, where the curve alone would stop at 10 + 80 * 0.9 = 82.
        Assert.Equal(90, _mark.Angle);
    }

    [Fact]
    public void Without_a_curve_a_look_changes_evenly_and_beyond_the_last_state_like_the_last_one()
    {
        var turn = new SetZRotationStateSwitcher(_mark, 0, 90) { Durations = [-1, 0.5f] };
        // State 5 takes the last value and the last duration, so 0.2 of 0.5 seconds gives 0.4 * 90
        // = 36.
        turn.AnimateState(0, 5, _view);
        Steps(2);
        Assert.Equal(36, _mark.Angle, 0.01);
        Steps(3);
        Assert.Equal(90, _mark.Angle);
    }

    [Fact]
    public void What_fades_out_cannot_be_touched_from_the_first_moment_on()
    {
        var seen = new BoolStateChanger(new SetCanvasGroupAlphaStateSwitcher(_mark, 0, 1)) { CurrentState = true };
        seen.SetStateAnimated(false, _view);
        Assert.Equal((1, false, false), (_mark.Alpha, _mark.Interactive, _mark.Touchable));
        seen.SetStateAnimated(true, _view);
        Assert.True(_mark.Interactive && _mark.Touchable);
    }

    [Fact]
    public void Colours_stop_at_their_end_where_sizes_swing_over_it()
    {
        var label = new Label();
        var swing = new Curve(new(0, 0), new(0.5f, 1.2f), new(1, 1));
        // The zero size of the first state leaves the height at 100, so the way to 300 is 200
        // long: 100 + 1.2 * 200 = 340.
        var look = new BoolStateChanger(
            new SetColorStateSwitcher(label, SKColors.Black, SKColors.Gray) { AnimationCurve = swing },
            new SetRectTransformSizeDelta(_mark, Vector2.Zero, new(0, 300)) { KeepSizeOnZero = true, AnimationCurve = swing },
            new SetI2TermStateSwitcher(label, "Closed", "Open"));
        look.SetStateAnimated(true, _view);
        Assert.Equal("Closed", label.Text);
        _loop.Step(0.1f);
        _loop.Step(0.05f);
        // Half-way the curve stands at 1.2: from 100 the height has gone 1.2 times the way to 300.
        Assert.Equal((SKColors.Gray, 340f), (label.Color, _mark.Size.Y));
        Steps(2);
        Assert.Equal(("Open", 300f), (label.Text, _mark.Size.Y));
    }
}
