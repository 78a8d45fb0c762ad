namespace Wendlow;

/// How often the player can still try her luck, and what the tries before have brought.
public sealed class ChanceDots : Node2D
{
    const float Dot = 44, Gap = 22;

    readonly List<bool> _tried = [];

    public ChanceDots()
    {
        Width = LootCrateItemConfig.Chances * (Dot + Gap) - Gap;
        Height = Dot;
    }

    public void Clear()
    {
        _tried.Clear();
        Redraw();
    }

    public void Add(bool success)
    {
        _tried.Add(success);
        Redraw();
    }

    protected override void Draw(SKCanvas canvas)
    {
        for (var i = 0; i < LootCrateItemConfig.Chances; i++)
        {
            var x = Dot / 2 + i * (Dot + Gap);
            var y = Area.MidY;
            var rose = i < _tried.Count && _tried[i];
            canvas.Disc(x, y, Dot / 2, rose ? Hues.Gold : SKColors.White.Fade(i < _tried.Count ? 0.25f : 0.8f));
            if (!rose)
                continue;
            canvas.Stroke(Hues.Ink, 6, x - 9, y + 5, x, y - 5);
            canvas.Stroke(Hues.Ink, 6, x, y - 5, x + 9, y + 5);
        }
    }
}
