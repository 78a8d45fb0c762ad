namespace Olvix;

/// Lets a few words rise from a point and vanish: "Copied", or why a button did nothing.
public sealed class ToolTipManager : MonoPersistentSingleton<ToolTipManager>
{
    const float PopSeconds = 0.15f;

    ToolTipManagerData? _toolTipManagerData;

    public bool Loaded => _toolTipManagerData != null;

    public void Init(ToolTipManagerData toolTipManagerData) => _toolTipManagerData = toolTipManagerData;

    /// Rises by `yPos` within the duration. Does nothing before `Init`.
    public void ShowTextToolTip(string text, Node2D spawnPoint, float duration, float yPos, float scale)
    {
        if (_toolTipManagerData == null || !spawnPoint.Alive)
            return;
        var label = _toolTipManagerData.TextPrefab();
        label.Text = text;
        // At the edge of a button, whose own words stay readable.
        var edge = spawnPoint is not Button ? 0.5f : yPos < 0 ? 0 : 1;
        label.Anchor = Anchor.At(0.5f, edge);
        label.Pivot = new(0.5f, 1 - edge);
        label.Free = true;
        label.Touchable = false;
        label.Layer = Layers.Toasts;
        label.Scale = Vector2.Zero;
        KeepInWindow(label, spawnPoint, scale);
        spawnPoint.Add(label);
        label.ScaleTo(scale, PopSeconds);
        label.ShiftTo(new(0, yPos), duration);
        label.ScaleTo(0, PopSeconds, delay: duration - PopSeconds).Then(() => label.Destroy());
    }

    static void KeepInWindow(Label label, Node2D spawnPoint, float scale)
    {
        const float Edge = Gaps.L + Gaps.M, Longest = Canvas.Width - 2 * Edge;
        label.Width = MathF.Ceiling(label.Measure(Longest / Math.Max(1, scale)).X);
        // What lies on a page or popup of a wide window is drawn larger.
        var closeup = Math.Max(0.1f, Vector2.Distance(spawnPoint.ToCanvas(Vector2.Zero), spawnPoint.ToCanvas(Vector2.UnitX)));
        var centre = spawnPoint.Box.Center.X;
        var reach = (Canvas.PageWidth - 2 * Edge - label.Width * scale * closeup) / 2;
        label.Offset = new((Calc.Clamp(centre, -reach, reach) - centre) / closeup, 0);
    }
}
