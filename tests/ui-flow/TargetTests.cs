/*
 * Checks moving things to targets: a flight that gets a new target on the way, one that follows a
 * handle from node to node, and the positions that spreading targets and jumps give. The tests
 * start a tween on _flyer, step the loop frame by frame and compare world positions, where 100
 * canvas units are 1. The linear curves of _straight let the expected places be worked out by
 * hand.
 */
namespace Tests.UiFlow;

public sealed class TargetTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly CurveMoveTweener _straight = new() { MoveXCurve = Ease.Linear, MoveYCurve = Ease.Linear };
    readonly MoveBetweenTargets _flyer = Scene.Current.Add(new MoveBetweenTargets { Anchor = Anchor.Center });

    public TargetTests() => _loop.Step();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_new_target_bends_the_way_and_each_arrival_is_told_in_its_turn()
    {
        var told = new List<string>();
        _flyer.Tween(At(4, 0), _straight, 1, () => told.Add("right"));
        Play(0.5f);
        AssertAt(2, 0);
        _flyer.Tween(At(0, 4), _straight, 1, () => told.Add("up"));
        Play(0.25f);
        // Three quarters of the way to the right, and from there a quarter of the way up and one frame more.
        AssertAt(2.2f, 1.07f);
        Play(0.3f);
        // The first flight is now 1.05 seconds old and has arrived; the second has had only 0.55
        // of its second.
        Assert.Equal(["right"], told);
        Play(0.5f);
        Assert.Equal(["right", "up"], told);
        AssertAt(0, 4);
    }

    [Fact]
    public void What_flies_follows_its_target_to_whoever_shows_it()
    {
        var counter = new MoveTargetHandle();
        var first = Shown(counter, 100);
        var second = Shown(counter, 300);
        _loop.Step();
        // With a duration of 0 the flyer is at its target at once and then stays with it as the
        // target moves.
        _flyer.Tween(new HandleMoveTarget(counter), _straight, 0);
        _loop.Step();
        AssertAt(1, 0);
        first.Offset = new(200, 0);
        _loop.Step();
        AssertAt(2, 0);
        // When the node that shows the counter is hidden, the handle passes to the other one at x
        // 3. Coming back does not win it back for the first.
        first.Active = false;
        _loop.Step();
        AssertAt(3, 0);
        first.Active = true;
        Assert.Same(second, counter.TargetScript!.Parent);
        second.Destroy();
        first.Destroy();
        _loop.Step();
        _loop.Step();
        // With nobody left to show the counter, the flyer ends at the origin.
        AssertAt(0, 0);
    }

    [Fact]
    public void A_burst_stays_within_its_distance_and_a_jump_comes_down_again()
    {
        for (var i = 0; i < 500; i++)
            Assert.InRange(new GaussianSpreadTarget(1, 3).Position.Length(), 0.999f, 3.001f);
        var jump = new JumpMoveTweener(0.5f) { ScaleJumpHeight = true };
        // The height grows with the distance: 0.5 × 4 = 2 at the middle of the way, and 0 at both
        // ends.
        Assert.Equal([new(0, 0, 0), new(2, 2, 0), new(4, 0, 0)], new[] { 0, 0.5f, 1 }.Select(t => jump.Tween(At(0, 0), At(4, 0), t).Position));
    }

    static StaticTarget At(float x, float y) => new(new(x, y, 0));

    static Node2D Shown(MoveTargetHandle handle, float x) =>
        Scene.Current.Add(new Node2D { Anchor = Anchor.Center, Offset = new(x, 0), Children = [new MoveTargetScript(handle)] });

    void Play(float seconds)
    {
        // Steps are a sixtieth of a second. Taking off half a frame keeps rounding from adding
        // one: 0.3 × 60 may come out just above 18 and must still give 18 steps.
        for (var frame = 0; frame < seconds * 60 - 0.5f; frame++)
            _loop.Step();
    }

    void AssertAt(float x, float y)
    {
        Assert.Equal(x, _flyer.WorldPosition.X, 1);
        Assert.Equal(y, _flyer.WorldPosition.Y, 1);
    }
}
