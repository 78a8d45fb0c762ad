/*
 * Checks that a flat panel follows its place in the scene: each loop step lays out its content
 * anew for the camera, so a step must follow every move.
 */
namespace Tests;

public sealed class Panel3DTests
{
    [Fact]
    public void A_panel_stays_at_its_place_in_the_scene_and_grows_when_the_camera_comes_near()
    {
        using var loop = new GameLoop();
        var camera = Scene.Current.Add(new Camera { Position = new(0, 0, -20) });
        var plate = Scene.Current.Add(new Panel3D(new Node2D { Size = new(200, 50) }) { Position = new(2, 1, 0) });
        loop.Step();
        var far = plate.Content.Box;
        Assert.Equal(camera.ToCanvas(plate.Position)!.Value.X, far.Center.X, 2f);
        camera.Position = new(0, 0, -10);
        loop.Step();
        // Going from 20 to 10 away halves the distance, which doubles both the width and the
        // offset from the middle.
        Assert.Equal(2 * far.Width, plate.Content.Box.Width, 1f);
        Assert.Equal(2 * far.Center.X, plate.Content.Box.Center.X, 1f);
        // Now the plate lies behind the camera and must be hidden.
        camera.Position = new(0, 0, 10);
        loop.Step();
        Assert.False(plate.Content.Shown);
    }
}
