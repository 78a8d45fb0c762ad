/*
 * Checks helpers that place things in the 3D scene: a mirror's camera, a follower, a node that
 * keeps its own scale and one that faces the camera. Both tests share a camera at height 5 that
 * looks 30 degrees down. Near compares points and directions within 0.05, and Depth projects a
 * point to see whether a camera would cut it off.
 */
namespace Tests.Extensions;

public sealed class SceneHelperTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Camera _camera = Scene.Current.Add(new Camera { Position = new(0, 5, -10), Angles = new(30, 0, 0) });

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_mirror_sees_from_behind_its_plane_and_keeps_its_texture_while_the_size_holds()
    {
        var mirror = Scene.Current.Add(new PlanarReflectionsProbe { Position = new(0, 1, 0), UseCustomNormal = true, TargetTextureID = 2 });
        mirror.PreRender(_camera);
        var texture = RenderTexture.Globals["_PlanarReflectionsTex2"];
        // The plane lies at height 1 and the camera at 5, so the mirrored one stands at 2 * 1 - 5
        // = -3.
        Near(new(0, -3, -10), mirror.Probe!.WorldPosition);
        Near(_camera.Forward * new Vector3(1, -1, 1), mirror.Probe.Forward);
        // The near plane lies on the mirror: a point just above it is seen, one just below is cut
        // off.
        Assert.True(Depth(mirror.Probe, new(0, 1.1f, 0)) > -1 && Depth(mirror.Probe, new(0, 0.9f, 0)) < -1);
        Assert.Same(texture, mirror.CreateRenderTexture(_camera));
        mirror.ReflectionsQuality = 0.5f;
        Assert.Equal(texture.Width / 2, mirror.CreateRenderTexture(_camera).Width);
        Assert.Equal((mirror, null), (PlanarReflectionsProbe.FindProbeRenderingTo(2), PlanarReflectionsProbe.FindProbeRenderingTo(1)));
    }

    [Fact]
    public void A_shadow_follows_on_the_ground_and_a_sign_faces_the_camera()
    {
        var plane = Scene.Current.Add(new RotationScript { Position = new(3, 8, 4), Scale = new(2) });
        var sign = plane.Add(new IgnoreParentScale()).Add(new LookAtCamera());
        var shadow = Scene.Current.Add(new TransformFollower { Target = plane, FollowPositionY = false, PositionOffset = Vector3.UnitX });
        new Player(_loop).Wait(1);
        // 3 + 1 along X, the height not followed, Z as it is. The offset does not turn with the
        // plane, although the shadow's direction does.
        Near(new(4, 0, 4), shadow.WorldPosition);
        Near(Vector3.UnitX, shadow.Forward);
        // The sign takes the reverse of the camera's direction, not the line towards its position.
        Near(-_camera.Forward, sign.Forward);
        Near(Vector3.One, sign.WorldScale);
    }

    static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.05f, $"{actual} is not {expected}");

    /// <summary>
    /// Depth after the division by W; -1 is the near plane.
    /// </summary>
    static float Depth(Camera camera, Vector3 point)
    {
        var seen = Vector4.Transform(new Vector4(point, 1), camera.Look * camera.Lens(1));
        return seen.Z / seen.W;
    }
}
