namespace Olvix;

/// Base of the views that fade in and out.
public abstract class DOTweenViewFadeAnimation : AnimationView
{
    const float Duration = 0.3f;

    protected DOTweenViewFadeAnimation()
    {
        ShowClip = new Clip("Fade in", Duration).Track(0, Duration, alpha => Alpha = alpha, 0, 1, Ease.InOutSine);
        HideClip = new Clip("Fade out", Duration).Track(0, Duration, alpha => Alpha = alpha, 1, 0, Ease.InOutSine);
    }

    protected override bool WaitForHide => true;
}
