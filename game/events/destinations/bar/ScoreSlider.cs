namespace Wendlow;

/// A bar from one score to another, with a star at the team's. Nobody drags it.
public sealed class ScoreSlider : Slider
{
    const float HandleSize = 76;

    readonly Bar _bar = new() { Anchor = Anchor.FillAcross, Height = 44 };

    public ScoreSlider()
    {
        Height = HandleSize;
        Enabled = false;
        Children = [_bar, Handle];
    }

    public Node2D Handle { get; } =
        new Image(Icons.EventScore) { Anchor = Anchor.Left, Pivot = new(0.5f), Size = new(HandleSize), DieCut = true, Solid = false };

    public SKColor Tone { get => _bar.Tone; set => _bar.Tone = value; }

    /// With no goal left it is full, whatever its value.
    public bool IsComplete { get; set; }

    protected override void LateUpdate()
    {
        var place = HandleSize / 2 + (IsComplete ? 1 : Share) * (Area.Width - HandleSize);
        _bar.Value = IsComplete ? 1 : place / Math.Max(1, Area.Width);
        Handle.Shift = new(place, 0);
    }
}
