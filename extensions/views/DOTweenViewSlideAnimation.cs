namespace Olvix;

/// Base of the views that slide in from an edge of the window, such as menus and whole pages.
public abstract class DOTweenViewSlideAnimation : AnimationView
{
    const float Duration = 0.3f;

    protected DOTweenViewSlideAnimation()
    {
        ShowClip = new Clip("Slide in", Duration).Track(0, Duration, Place, 1, 0, Ease.OutCubic);
        HideClip = new Clip("Slide out", Duration).Track(0, Duration, Place, 0, 1, Ease.InCubic);
    }

    public enum Direction
    {
        Left = 0,
        Right = 1,
        Up = 2,
        Down = 3,
    }

    public Direction FromDirection { get; init; } = Direction.Right;

    /// What slides; the view itself unless it has a part that stays.
    protected Node2D? ContentTransform { get; init; }

    /// Fades in meanwhile, such as the cover behind a panel.
    protected Node2D? CanvasGroup { get; init; }

    protected override bool WaitForHide => true;

    void Place(float away)
    {
        // As far as the edge of the window, which may be wider than the canvas.
        var way = Canvas.Size / 2 - Canvas.FromScreen(Vector2.Zero);
        (ContentTransform ?? this).Shift = away * FromDirection switch
        {
            Direction.Left => new(-way.X, 0),
            Direction.Right => new Vector2(way.X, 0),
            Direction.Up => new(0, way.Y),
            _ => new(0, -way.Y),
        };
        if (CanvasGroup != null)
            CanvasGroup.Alpha = 1 - away;
    }
}
