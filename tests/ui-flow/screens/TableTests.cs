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
        Scene.Current.Add(new Node2D { Shift = new(-Canvas.WindowWidth / 2, 0), Children = [new Table()] });
        loop.Step();
        using var shot = Window.Shot();
        using var pixels = SKBitmap.FromImage(shot);
        Assert.Equal((255, 0), (pixels.GetPixel(width / 4, 900).Alpha, pixels.GetPixel(width * 3 / 4, 900).Alpha));
    }
}
