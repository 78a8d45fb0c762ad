using Raylib_cs;

namespace Tests;

[Collection(ScreenFactAttribute.OneWindow)]
public sealed class DisplayTests
{
    /// Without a compositor it would stay black until something moves, which may take long in a window that dozes.
    [ScreenFact]
    public void A_window_that_is_seen_again_shows_its_picture_though_nothing_has_changed()
    {
        using var loop = new GameLoop();
        using var display = new Display("Uncovered", 270, 480) { Dozes = true };
        loop.Resize(display.TakeSize()!.Value);
        var pictures = 0;
        loop.Drawing = () => display.Show(loop);
        display.Meanwhile = () => pictures++;
        Look();
        pictures = 0;
        Look();
        Assert.Equal(0, pictures);

        Raylib.SetWindowState(ConfigFlags.HiddenWindow);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        Look();
        Assert.NotEqual(0, pictures);

        void Look()
        {
            for (var frame = 0; frame < 60; frame++)
            {
                Thread.Sleep(5);
                display.Listen(loop.Input);
                loop.Step();
            }
        }
    }
}
