namespace Olvix;

/// Base of the views that slide in from an edge of the window, such as menus and whole pages.
public class DOTweenViewSlideAnimation : DOTweenView
{
    public enum Direction
    {
        Left = 0,
        Right = 1,
        Up = 2,
        Down = 3,
    }

    public float Duration { get; set; } = 0.3f;
    public Ease EaseIn { get; set; } = Ease.InOutSine;
    public Ease EaseOut { get; set; } = Ease.InOutSine;
    public Ease Ease { get => EaseIn; set => EaseIn = EaseOut = value; }
    public Direction FromDirection { get; set; } = Direction.Right;

    /// Whether `CanvasGroup` fades meanwhile, such as the cover behind a panel.
    public bool Fade { get; set; }

    public Node2D? CanvasGroup { get; set; }

    Node2D? Fading => Fade ? CanvasGroup : null;

    Vector2 Outside => WayOut * FromDirection switch
    {
        Direction.Left => -Vector2.UnitX,
        Direction.Right => Vector2.UnitX,
        Direction.Up => Vector2.UnitY,
        _ => -Vector2.UnitY,
    };

    protected override IReadOnlyList<Tween> ShowTween() =>
        [.. FadeTweens(Fading, 0, 1, Duration, Ease.InOutSine), SlideTween(ContentTransform, Outside, Vector2.Zero, Duration, EaseIn)];

    protected override IReadOnlyList<Tween> HideTween() =>
        [.. FadeTweens(Fading, 1, 0, Duration, Ease.InOutSine), SlideTween(ContentTransform, Vector2.Zero, Outside, Duration, EaseOut)];
}
