namespace Workshop;

/// Where a local lives or works. The bench is empty: the game puts there what each step of help brings.
static class Room
{
    public static void Draw(SKCanvas canvas, float width, float height, SKColor color)
    {
        float floor = height - 48;
        var wall = color.Mix(SKColors.White, .5f);
        canvas.Fill(new(0, 0, width, floor), wall.Mix(SKColors.White, .2f), wall);
        using var stripe = Brush.Ink(SKColors.White.WithAlpha(70));
        for (float x = 0; x < width; x += 80)
            canvas.DrawRect(x, 0, 40, floor, stripe);
        canvas.Fill(new(0, floor, width, height), color.Mix(new(0xFF8A6A5C), .3f), color.Mix(new(0xFF7A5848), .42f));
        using var skirting = Brush.Ink(SKColors.White.WithAlpha(130));
        canvas.DrawRect(0, floor - 10, width, 10, skirting);

        // The left third stays free for the local, the upper half for what she says. `LocalRoom` puts things on this bench, by the same measures.
        const float Left = 340;
        float right = width - 24, top = height - 44;
        var wood = color.Mix(new(0xFFC07A45), .75f);
        foreach (var x in new[] { Left + 36, right - 54 })
            canvas.Board(new(x, top, x + 18, height - 8), 4, wood.Mix(SKColors.Black, .3f));
        canvas.Board(new(Left, top, right, top + 20), 8, wood);
    }
}
