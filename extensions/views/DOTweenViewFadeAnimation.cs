namespace Olvix;

/// Base of the views that fade in and out.
public class DOTweenViewFadeAnimation : DOTweenView
{
    public DOTweenViewFadeAnimation() => ContentCanvasGroup = this;

    /// What fades: the whole view, unless set. With none the view is only switched on and off.
    public Node2D? ContentCanvasGroup { get; set; }

    public float Duration { get; set; } = 0.3f;
    public Ease Ease { get; set; } = Ease.InOutSine;

    protected override IReadOnlyList<Tween> ShowTween() => [.. FadeTweens(ContentCanvasGroup, 0, 1, Duration, Ease)];

    protected override IReadOnlyList<Tween> HideTween() => [.. FadeTweens(ContentCanvasGroup, 1, 0, Duration, Ease)];
}
