namespace Wendlow;

/// Shows a stamp at twice its size, until the player clicks anywhere.
public sealed class PassportInspectView : Node2D
{
    const float Seconds = 0.3f;

    readonly Cover _cover = new() { Alpha = 0 };
    readonly Node2D _container = new() { Touchable = false };
    readonly Button _closeButton = new();
    Node2D? _copy;
    Tween? _fading;

    public PassportInspectView()
    {
        Active = false;
        Children = [_cover, _closeButton, _container];
        _closeButton.Clicked += PutAway;
        _cover.Tapped += Close;
    }

    public bool IsOpen => Active && _closeButton.Enabled;

    public void Inspect(IInspectable itemView)
    {
        _fading?.Stop();
        _copy?.Destroy();
        Active = true;
        Touchable = true;
        _closeButton.Enabled = true;
        _fading = _cover.FadeTo(1, Seconds);

        _copy = _container.Add(itemView.Copy());
        _copy.Anchor = Anchor.Center;
        _copy.Size = itemView is Node2D { Area: var area } ? new(area.Width, area.Height) : default;
        _copy.Scale = Vector2.Zero;
        _copy.Find<Label>()?.Color = SKColors.White;
        _copy.Find<Button>()?.Enabled = false;
        _copy.ScaleTo(2, Seconds, Ease.OutBack);
    }

    public void Close() => _closeButton.Press();

    void PutAway()
    {
        _closeButton.Enabled = false;
        if (_copy.IsAlive())
            _fading = _copy.ScaleTo(0, Seconds, Ease.InBack).Then(FadeOut);
        else
            FadeOut();
    }

    void FadeOut()
    {
        _copy?.Destroy();
        _copy = null;
        Touchable = false;
        _fading = _cover.FadeTo(0, Seconds).Then(() => Active = false);
    }
}
