/*
 * Drives the ready-made motions of 2D and 3D nodes in steps of a tenth of a second and reads the
 * node in the middle and after the end. Most motions are linear, so the value half-way can be
 * worked out by hand. The loop and the node are made anew for each test, and disposing the loop
 * ends it.
 */
namespace Tests.Motion;

public sealed class MovesTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Node2D _node = Scene.Current.Add(new Node2D { Anchor = Anchor.Center, Size = new(100, 100) });

    public void Dispose() => _loop.Dispose();

    void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            _loop.Step(0.1f);
    }

    [Fact]
    public void A_motion_starts_from_what_holds_after_its_delay()
    {
        // After 0.3 seconds the motion is 0.1 into its 0.2. Half-way from (50, 20) to (100, 0) is
        // (75, 10), so the start is read when the delay is over and not at the call.
        _node.OffsetTo(new(100, 0), 0.2f, Ease.Linear, delay: 0.2f);
        Steps(1);
        _node.Offset = new(50, 20);
        Steps(2);
        Assert.Equal(new(75, 10), _node.Offset);
        Steps(2);
        Assert.Equal(new(100, 0), _node.Offset);
    }

    [Theory]
    [InlineData(350, 10, 0, 10)]
    [InlineData(10, 350, 0, 350)]
    [InlineData(0, 0, 720, 720)]
    public void Turning_goes_the_short_way_unless_whole_turns_are_wanted(float from, float to, float by, float end)
    {
        _node.Angle = from;
        if (by == 0)
            _node.TurnTo(to, 0.2f, Ease.Linear);
        else
            _node.TurnBy(by, 0.2f, Ease.Linear);
        Steps(1);
        // From 350 to 10 the short way is 20 degrees up, half-way 360; from 10 to 350 it is 20
        // down, half-way 0. At the end the wanted angle itself is written, not 370 or -10.
        Assert.Equal(by == 0 ? from == 350 ? 360 : 0 : 360, _node.Angle, 0.01);
        Steps(2);
        Assert.Equal(end, _node.Angle);
    }

    [Fact]
    public void A_jump_lands_on_its_place_whatever_its_parents_do()
    {
        var parent = Scene.Current.Add(new Node2D { Anchor = Anchor.Center, Size = new(400, 400), Scale = new(2) });
        parent.Add(_node);
        _loop.Step();
        parent.MoveTo(new(1, 0, 0), 0);
        _node.JumpTo(new(3, 2, 0), 1, 1, 0.2f, Ease.Linear);
        Steps(1);
        // The target is in world space, though the parent is scaled and moved. Half-way the height
        // is 1 from the climb plus 1 from the jump.
        Assert.Equal(2, _node.WorldPosition.Y, 0.01);
        Steps(2);
        Assert.True(Vector3.Distance(new(3, 2, 0), _node.WorldPosition) < 0.01f);
    }

    [Fact]
    public void Pushed_again_and_again_a_node_keeps_its_size()
    {
        _node.Scale = new(1.5f);
        for (var i = 0; i < 20; i++)
        {
            // Even rounds stop the last punch, odd ones punch on top of it. If a punch took the
            // swollen scale for its base, the size would drift away from 1.5.
            if (i % 2 == 0)
                _node.StopMoves();
            _node.Punch(0.3f, 0.4f);
            Steps(1);
            Assert.InRange(_node.Scale.X, 1.1f, 1.81f);
        }
        Steps(5);
        Assert.Equal(new(1.5f), _node.Scale);
        _node.ShakeAngle(10, 0.5f);
        Steps(2);
        Assert.NotEqual(0, _node.Angle);
        Steps(5);
        Assert.Equal(0, _node.Angle);
    }

    [Fact]
    public void A_die_turns_round_as_often_as_wanted_and_lands_on_its_face()
    {
        var die = Scene.Current.Add(new Node3D { Position = new(0, 0, 5), Angles = new(0, 90, 0) });
        die.TurnBy(new(720, 0, 0), 0.4f, Ease.Linear);
        die.JumpToPosition(Vector3.Zero, 2, 1, 0.4f, Ease.Linear);
        Steps(2);
        Assert.True(Vector3.Distance(new(0, 2, 2.5f), die.Position) < 0.01f);
        Steps(3);
        Assert.Equal((Vector3.Zero, 90), (die.Position, MathF.Round(die.Angles.Y)));
        die.ShakeAngles(new(0, 10, 10), 0.4f);
        die.Punch(new(-0.5f, 0.7f, -0.5f), 0.4f, vibrato: 1);
        Steps(2);
        Assert.True(die.Scale.Y > 1 && die.Scale.X < 1);
        // The turn begins 0.5 seconds after the shake did, which lasts only 0.4, so it starts from
        // angles at rest.
        die.TurnTo(new Vector3(0, 350, 0), 0.4f, Ease.Linear, delay: 0.3f);
        Steps(9);
        Assert.Equal((Vector3.One, 350), (die.Scale, MathF.Round(die.Angles.Y)));
    }

    [Fact]
    public void Stopping_means_the_motions_of_this_node_alone()
    {
        var child = _node.Add(new Node2D());
        var own = _node.FadeTo(0, 1);
        var others = child.FadeTo(0, 1);
        // A tween that merely has the node as its owner is no move of the node and keeps running.
        var counted = new Tween(_node, 0, 1, 1, _ => { });
        Steps(1);
        _node.StopMoves(finish: true);
        Assert.Equal((false, true, true), (own.Running, others.Running, counted.Running));
        Assert.Equal(0, _node.Alpha);
    }

    [Fact]
    public void Numbers_count_up_in_whole_steps_and_colours_mix()
    {
        var number = 0L;
        var color = SKColors.Black;
        // The end is greater than an int can hold, so the count has to be carried as a long.
        _node.CountTo(10, 4_000_000_000, 0.2f, value => number = value, Ease.Linear);
        _node.ColorTo(SKColors.Black, SKColors.White, 0.2f, value => color = value, Ease.OutBack);
        Steps(1);
        Assert.Equal(2_000_000_005, number, 100.0);
        // Half-way this ease is about 1.09, beyond white; the channels have to be held at their
        // limit and not wrap round.
        Assert.Equal(SKColors.White, color);
        Steps(2);
        Assert.Equal(4_000_000_000, number);
    }
}
