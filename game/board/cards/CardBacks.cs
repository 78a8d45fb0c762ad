namespace Wendlow;

/// The designs on the backs of the cards.
static class CardBacks
{
    const int Width = 200, Height = 270;

    public static readonly SKColor JobColor = Hues.Hex(0xFF9D45);

    /// By difficulty, in the colours that the questions have themselves; the last one asks about the whole world.
    public static readonly Lazy<Picture[]> City = new(() =>
    [
        .. QuestionItemView.DifficultyTones.SkipLast(1).Select(tone => Back("light-bulb", tone)),
        Back("globe-showing-europe-africa", Hues.Hex(0x35C4B0)),
    ]);

    public static readonly Lazy<Picture[]> Chance = new(() => [Back("four-leaf-clover", Hues.Hex(0xA98BF5))]);
    public static readonly Lazy<Picture[]> Landmark = new(() => [Back("classical-building", Hues.Hex(0x35C4B0))]);
    public static readonly Lazy<Picture[]> Daily = new(() => [Back("spiral-calendar", Hues.Hex(0xFF7E79))]);
    public static readonly Lazy<Picture[]> StarDestination = new(() => [Back("star", Hues.Hex(0x7C6BF0))]);
    public static readonly Lazy<Picture[]> Job = new(() => [Back("briefcase", JobColor)]);
    public static readonly Lazy<Picture[]> Token = new(() => [Back(Icons.TravelPass, Hues.Hex(0x7C6BF0))]);

    /// What is seen when a card has turned round.
    public static readonly Lazy<Picture> Blank = new(() => Picture.Drawn(Width, Height, canvas => canvas.Clear(CutoutBuilder.Paper)));

    /// The backs that the piles of a new board show.
    public static Picture[] OnTop() => [.. new[] { City, Chance, Landmark, Daily, StarDestination, Job }.AsParallel().Select(backs => backs.Value[0])];

    static Picture Back(string picture, SKColor color) => Back(Picture.Shipped(picture), color);

    public static Picture Back(Picture picture, SKColor color) => Picture.Drawn(Width, Height, canvas =>
    {
        canvas.Clear(CutoutBuilder.Paper);
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawRoundRect(10, 10, Width - 20, Height - 20, 22, 22, paint);
        paint.Color = new(255, 255, 255, 60);
        paint.StrokeWidth = 4;
        paint.Style = SKPaintStyle.Stroke;
        canvas.DrawRoundRect(22, 22, Width - 44, Height - 44, 14, 14, paint);
        canvas.Translate(20, 55);
        CutoutBuilder.Sticker(canvas, picture, 160);
    });
}
