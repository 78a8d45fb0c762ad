/*
 * Opens a real window, draws a sheet with a repeated print, and reads the pixels back. The same
 * picture is also shown as an Image in the interface, which must not stop the texture on the sheet
 * from repeating.
 */
namespace Tests;

/// What only the graphics card can say.
[Collection(ScreenFactAttribute.OneWindow)]
public sealed class PrintTests
{
    [ScreenFact]
    public void A_print_comes_again_whatever_pictures_the_interface_shows()
    {
        using var loop = new GameLoop();
        using var display = new Display("Print", 270, 480);
        loop.Drawing = () => display.Show(loop);
        loop.Resize(display.TakeSize()!.Value);
        var halves = Picture.Drawn(32, 32, canvas =>
        {
            canvas.Clear(SKColors.White);
            canvas.DrawRect(0, 0, 16, 32, new() { Color = SKColors.Black });
        });
        // The shift by 20 moves the print's coordinates well past the first copy, so the stripes
        // depend on repetition.
        var sheet = new MeshBuilder().Slab(Shape.Rounded(20, 20, 1), 0, 0.004f, 0, SKColors.White, SKColors.White, print: place => place + new Vector2(20));
        Scene.Current.Add(new Model { Mesh = sheet.Build(), Texture = SceneTexture.Of(halves, repeats: true), Unlit = 1 });
        Scene.Current.Add(new Camera { Position = new(0, 12, 0), Angles = new(90, 0, 0), Distance = 12 });
        Scene.Current.Add(new Image(halves));
        loop.Step();
        loop.Step();

        using var shot = SKBitmap.FromImage(display.Shot(loop));
        var row = Enumerable.Range(0, shot.Width).Select(x => shot.GetPixel(x, shot.Height / 8).Green > 128).ToArray();
        // Counts changes between dark and light along one row. A single copy of the halves has one
        // change in its middle, so six or more need several copies.
        Assert.InRange(row.Zip(row.Skip(1)).Count(it => it.First != it.Second), 6, 20);
    }
}
