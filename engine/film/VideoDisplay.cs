namespace Engine;

/// Shows what a media player plays, filling its own rectangle or the whole window.
public sealed class VideoDisplay : Node2D
{
    (Film? Film, double Frame) _shown;

    public MediaPlayer? Player { get; set; }

    /// Reaches beyond the canvas in a wide window.
    public bool FillsWindow { get; init; }

    protected override void LateUpdate() => Paint(ref _shown, (Player?.Film, Player?.Frame ?? 0));

    protected override void Draw(SKCanvas canvas)
    {
        var half = -Canvas.FromScreen(Vector2.Zero);
        var area = FillsWindow ? SKRect.Create(Area.MidX - half.X, Area.MidY - half.Y, 2 * half.X, 2 * half.Y) : Area;
        Player?.Film?.Draw(canvas, area, Player.Frame);
    }
}
