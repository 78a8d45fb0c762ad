namespace Tests.Pictures;

public sealed class PictureTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_shipped_picture_that_was_forgotten_comes_back_as_it_was()
    {
        var flag = Picture.Shipped("flag:bt");
        var lent = flag.Face;
        Assert.True(flag.ForgetPixels());
        using var print = Picture.Drawn(flag.Width, flag.Height, canvas => flag.Print(canvas, new(0, 0, flag.Width, flag.Height)));
        Assert.True(flag.ForgetPixels());
        Assert.NotSame(lent, flag.Face);
        Assert.All([lent, flag.Face], face => Assert.Equal(print.Face.Encode().ToArray(), face.Encode().ToArray()));
    }

    [Fact]
    public void What_was_given_back_and_not_drawn_since_is_forgotten_and_can_be_drawn_again()
    {
        Picture[] flags = [Picture.Shipped("flag:bt"), Picture.Shipped("flag:tv"), Picture.Shipped("flag:nr")];
        SKImage[] Draw() => [.. flags.Select(flag => flag.At(32, dieCut: true))];
        var before = Draw();
        flags[0].Dispose();
        flags[1].Dispose();
        flags[1].Prepare(32);
        Picture.ForgetUnused();
        Picture.ForgetUnused();
        var after = Draw();
        Assert.Equal([false, true, true], before.Zip(after, ReferenceEquals));
        Assert.Equal(before[0].Encode().ToArray(), after[0].Encode().ToArray());
    }

    [Fact]
    public void Shipped_pictures_are_kept_whatever_callers_do()
    {
        var die = Picture.Shipped("game-die");
        die.Dispose();
        Assert.Same(die, Picture.Shipped("game-die"));
        Assert.True(die.Alive);
        Assert.Equal(die.Width, die.Face.Width);
        Assert.True(Picture.Shipped("flag:fr").Height > 1);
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
        using var shown = Picture.Drawn(400, 400, image.DrawTo);
        Assert.Equal(expected, Rows(shown, 100));
    }

    [Theory]
    [InlineData(0.5f, 1)]
    [InlineData(1, 0.5f)]
    public void Pictures_that_overlap_fade_each_for_itself_or_as_one(float each, float group)
    {
        using var red = Picture.Drawn(10, 10, canvas => canvas.Clear(SKColors.Red));
        var pair = new Node2D
        {
            Anchor = Anchor.TopLeft,
            Size = new(100),
            Alpha = group,
            Children = [new Image(red) { Anchor = Anchor.Fill, Alpha = each }, new Image(red) { Anchor = Anchor.FillTop, Height = 50, Alpha = each }],
        };
        var page = Scene.Current.Add(new Node2D { Children = [pair] });
        _loop.Step();
        using var shown = Picture.Drawn(100, 100, page.DrawTo);
        using var pixels = SKBitmap.FromImage(shown.Face);
        Assert.Equal((group < 1 ? 128 : 192, 128), (pixels.GetPixel(50, 25).Alpha, pixels.GetPixel(50, 75).Alpha));
    }

    [Fact]
    public void Bytes_become_a_picture_or_an_error()
    {
        using var drawn = Picture.Drawn(3, 2, canvas => canvas.Clear(SKColors.Red));
        _loop.Run(async () =>
        {
            using var read = await Picture.FromBytes("red", drawn.Face.Encode(SKEncodedImageFormat.Png, 100).ToArray());
            Assert.Equal((3, 2, 1f), (read.Width, read.Height, read.AlphaAt(0, 0)));
            await Assert.ThrowsAsync<InvalidDataException>(() => Picture.FromBytes("text", "<html>"u8.ToArray()));
        });
    }

    [Theory]
    [InlineData(100, 100, 0, 0, "....|....|##..|##..")]
    [InlineData(50, 200, 1, 1, "...#|...#|...#|...#")]
    public void A_picture_is_fitted_into_a_square(int width, int height, float x, float y, string expected)
    {
        using var picture = Picture.Drawn(width, height, canvas => canvas.Clear(SKColors.Red));
        using var square = picture.Fitted(80, new(x, y), 0.5f);
        Assert.Equal(expected, Rows(square, 20));
    }

    /// A sign for the middle of each cell.
    static string Rows(Picture picture, int cell) => string.Join('|', Enumerable.Range(0, picture.Height / cell).Select(row => string.Concat(
        Enumerable.Range(0, picture.Width / cell).Select(x => picture.AlphaAt(x * cell + cell / 2, picture.Height - 1 - row * cell - cell / 2) > 0.5f
            ? '#'
            : '.'))));
}
