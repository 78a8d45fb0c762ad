namespace Olvix;

/// Base of the views whose two halves come from opposite edges of the window and meet in the middle. The game has none at present.
public class DOTweenViewCollapseAnimation : DOTweenView
{
    public enum Direction
    {
        Vertical = 0,
        Horizontal = 1,
    }

    /// The lower or the right half; `ContentTransform` is the other.
    public Node2D ContentTransform2 { get; set; } = null!;

    public float Duration { get; set; } = 0.3f;
    public Ease EaseIn { get; set; } = Ease.InSine;
    public Ease EaseOut { get; set; } = Ease.InOutSine;
    public Direction FromDirection { get; set; } = Direction.Vertical;
    public Node2D? BackgroundCanvasGroup { get; set; }

    Vector2 Outside => WayOut * (FromDirection == Direction.Vertical ? Vector2.UnitY : -Vector2.UnitX);

    protected override IReadOnlyList<Tween> ShowTween() =>
    [
        .. FadeTweens(BackgroundCanvasGroup, 0, 1, Duration, Ease.InOutSine),
        SlideTween(ContentTransform, Outside, Vector2.Zero, Duration, EaseIn),
        SlideTween(ContentTransform2, -Outside, Vector2.Zero, Duration, EaseIn),
    ];

    /// Hidden while it still comes, the first half leaves from the middle all the same, and the second from where it is.
    protected override IReadOnlyList<Tween> HideTween() =>
    [
        .. FadeTweens(BackgroundCanvasGroup, 1, 0, Duration, Ease.InOutSine),
        SlideTween(ContentTransform, Vector2.Zero, Outside, Duration, EaseOut),
        SlideTween(ContentTransform2, ContentTransform2.Shift, -Outside, Duration, EaseOut),
    ];
}
