/*
 * Steps a real GameLoop with a Table in the scene, then reads pixels of a shot or counts the taps
 * that get through.
 */
namespace Tests.UiFlow;

public class TableTests
{
    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(3200, 1800)]
    public void Beside_a_page_that_leaves_the_next_one_can_be_seen(int width, int height)
    {
        using var loop = new GameLoop();
        loop.Resize(new(width, height));
        // Shifted left by half the window, the page ends at the middle: the pixel at a quarter is
        // opaque, the one at three quarters empty.
        Scene.Current.Add(new Node2D { Shift = new(-Canvas.WindowWidth / 2, 0), Children = [new Table()] });
        loop.Step();
        using var shot = Window.Shot();
        using var pixels = SKBitmap.FromImage(shot);
        Assert.Equal((255, 0), (pixels.GetPixel(width / 4, 900).Alpha, pixels.GetPixel(width * 3 / 4, 900).Alpha));
    }

    [Fact]
    public void A_page_keeps_taps_away_from_what_lies_below_also_at_the_edge_of_a_wide_window()
    {
        using var loop = new GameLoop();
        loop.Resize(new(3200, 1800));
        // As wide as the window, so a tap near the edge would count if the page let it by.
        var below = Scene.Current.Add(new PushButton("Offer", Hues.Go) { Anchor = Anchor.Center, Width = Canvas.WindowWidth });
        var taps = 0;
        below.Clicked += () => taps++;
        Scene.Current.Add(new Table());
        loop.Step();
        new Player(loop).Tap(new Vector2(Canvas.WindowWidth * 0.45f, below.Box.Center.Y));
        Assert.Equal(0, taps);
    }
}
