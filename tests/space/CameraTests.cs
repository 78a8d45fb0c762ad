/*
 * Checks that the camera's ways between world, canvas and screen agree, what Pick finds, and how a
 * ViewPoint takes the camera over. Each test has a fresh loop and one camera, 2 above the ground
 * at z -10, looking along positive z until it is turned.
 */
namespace Tests;

public sealed class CameraTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Camera _camera = new() { Position = new(0, 2, -10), Distance = 10 };

    /// <summary>
    /// Field initializers run first, so the loop and its scene exist when the camera is added.
    /// </summary>
    public CameraTests() => Scene.Current.Add(_camera);

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1600, 700)]
    public void A_point_is_seen_where_a_ray_through_its_place_finds_it(int width, int height)
    {
        _loop.Interface.Fit(new(width, height));
        _camera.Angles = new(20, 10, 0);
        _camera.Lift = 0.1f;
        // Lies at height 0, so the ray can be met again on the plane 0.
        var point = new Vector3(1, 0, 2);

        var screen = Canvas.ToScreen(_camera.ToCanvas(point)!.Value);

        Node3DTests.AssertNear(point, _camera.Through(screen).OnPlane(0)!.Value);
        // Depth is measured along the view direction, not as the straight distance to the point.
        var depth = Vector3.Dot(point - _camera.Position, _camera.Forward);
        Node3DTests.AssertNear(point, _camera.ToWorld(screen, depth));
    }

    [Fact]
    public void Right_is_right_up_is_up_and_what_lies_behind_is_not_seen()
    {
        var seen = _camera.ToCanvas(new(1, 3, 0))!.Value;
        Assert.True(seen is { X: > 0, Y: > 0 });
        // At z -11 the point is behind the camera at -10.
        Assert.Null(_camera.ToCanvas(new(0, 2, -11)));
        // A level camera sees this spot above its middle, so the ray climbs and never meets the
        // ground.
        Assert.Null(_camera.Through(_loop.Interface.ScreenSize * new Vector2(0.5f, 0.9f)).OnPlane(0));
    }

    [Fact]
    public void The_nearest_node_that_may_be_hit_is_picked()
    {
        var box = new HitShape(new(-0.5f), new(0.5f));
        // The scale of -1 checks that a mirrored node can still be hit.
        var near = new Node3D { Position = new(0, 2, -2), Hit = box, Scale = new(-1, 1, 1) };
        var far = new Node3D { Position = new(0, 2, 3), Hit = box };
        // The far node comes first, so order in the list cannot decide. The closest one, at z -5,
        // has no hit shape and must be passed over.
        Scene.Current.Add(new Node3D { Children = [far, near, new Node3D { Position = new(0, 2, -5) }] });
        var middle = _loop.Interface.ScreenSize / 2;

        Assert.Same(near, _camera.Pick(middle));
        near.Active = false;
        Assert.Same(far, _camera.Pick(middle));
        Assert.Null(_camera.Pick(Vector2.Zero));
    }

    [Fact]
    public void The_newest_view_point_takes_over_and_gives_back_gently()
    {
        var point = Scene.Current.Add(new ViewPoint { Position = new(0, 50, 0), Angles = new(90, 0, 0) });
        _loop.Step();
        // One step in, the camera has barely left its height of 2. It arrives at 50 within 1.2
        // seconds and needs no longer for the way back.
        Assert.InRange(_camera.Pose.Place.Y, 2, 3);
        _loop.StepUntil(() => _loop.Time > 1.2f);
        Assert.Equal(50, _camera.Pose.Place.Y, 3);
        point.Active = false;
        _loop.StepUntil(() => _loop.Time > 2.5f);
        Assert.Equal(2, _camera.Pose.Place.Y, 3);
    }
}
