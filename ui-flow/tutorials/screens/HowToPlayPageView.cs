namespace Vistrel;

/// One page of an explanation, with the timer that turns it.
public class HowToPlayPageView : Node2D
{
    HowToPlayView? _parentView;
    Bar? _stepSlider;
    Tween? _tween;

    public HowToPlayPageView(Node2D content)
    {
        Active = false;
        Add(content);
    }

    public HowToPlayPageView(Picture picture, string text) : this(new Explanation(picture, text))
    {
    }

    /// In seconds.
    public float PageTime { get; init; } = 5;

    /// A view that is shown again keeps its bars.
    public void Init(HowToPlayView parentView)
    {
        if (_parentView != parentView)
            _stepSlider = parentView.AddPageStep();
        _parentView = parentView;
        Kill(toNext: false);
    }

    public void Activate(Action? pageComplete)
    {
        Active = true;
        _tween?.Stop();
        _tween = new Tween(this, 0, 1, PageTime, value => _stepSlider?.Value = value, Ease.Linear).Then(() => pageComplete?.Invoke());
    }

    /// Left forwards the page can still be seen and its bar is full; left backwards it is gone and its bar empty.
    public void Kill(bool toNext)
    {
        _tween?.Stop();
        _tween = null;
        if (!toNext)
            Active = false;
        _stepSlider?.Value = toNext ? 1 : 0;
    }

    public void PauseTimer() => _tween?.Pause();

    public void ResumeTimer() => _tween?.Resume();

    /// The share of the page's time that has passed.
    public float GetTweenTime() => _tween?.Progress ?? 0;
}
