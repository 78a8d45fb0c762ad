namespace Tests.Pictures;

public sealed class PictureTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Shipped_pictures_are_kept_whatever_callers_do()
    {
        var die = Picture.Shipped("game-die");
        die.Dispose();
        Assert.Same(die, Picture.Shipped("game-die"));
        Assert.True(die.Alive);
        Assert.Equal(die.Width, die.Face.Width);
        Assert.Equal(256, Picture.Shipped("flag:fr").Height);
    }

    [Fact]
    public void A_missing_picture_is_a_line_in_the_log()
    {
        var lines = new List<string>();
        _loop.Logged += line => lines.Add(line.Text);
        Assert.Equal(1, Picture.Shipped("no-such-picture").Width);
        Assert.Single(lines);
    }

    [Theory]
    [InlineData(Fit.Inside, 1, FillFrom.Left, "....|####|####|....")]
    [InlineData(Fit.Stretch, 1, FillFrom.Left, "####|####|####|####")]
    [InlineData(Fit.Cover, 1, FillFrom.Left, "####|####|####|####")]
    [InlineData(Fit.Stretch, 0.5f, FillFrom.Left, "##..|##..|##..|##..")]
    [InlineData(Fit.Inside, 0.5f, FillFrom.Top, "....|####|....|....")]
    [InlineData(Fit.Stretch, 0.25f, FillFrom.Clock, "..##|..##|....|....")]
    public void A_picture_fits_its_place_and_shows_its_share(Fit fit, float fill, FillFrom from, string expected)
    {
        using var wide = Picture.Drawn(80, 40, canvas => canvas.Clear(SKColors.Red));
        var image = new Image(wide) { Anchor = Anchor.Center, Size = new(400, 400), Fit = fit, Fill = fill, From = from };
        Scene.Current.Add(image);
        _loop.Step();
        using var bitmap = new SKBitmap(400, 400);
        using var canvas = new SKCanvas(bitmap);
        image.DrawTo(canvas);
        var rows = Enumerable.Range(0, 4).Select(y => string.Concat(Enumerable.Range(0, 4).Select(x => bitmap.GetPixel(x * 100 + 50, y * 100 + 50).Alpha > 128 ? '#' : '.')));
        Assert.Equal(expected, string.Join('|', rows));
    }
}
