namespace Wendlow;

/// A badge that also leaves with a pop, and whose number may glow.
public sealed class WendlowNotificationItem : NotificationItem
{
    const float PopDuration = 0.2f, GlowDuration = 0.5f, Dilation = 0.1f;

    Tween? _glow;
    float _dilation = -Dilation;
    string _lastText = "";

    public WendlowNotificationItem() => Scale = Vector2.Zero;

    /// What glows is drawn anew in every frame, so a badge that stands over the board for hours does without.
    public bool Glows { get; init; }

    public override void SetNotificationState(bool state)
    {
        this.StopMoves();
        // It leaves with the number that it had.
        if (state)
            _lastText = Label.Markup;
        else
            Label.Markup = _lastText;
        Active |= state;
        Glow(state);
        if (Shown)
        {
            this.ScaleTo(state ? 1 : 0, PopDuration, Ease.OutBack).Then(() => Active = state);
            return;
        }
        Scale = state ? Vector2.One : Vector2.Zero;
        Active = state;
    }

    void Glow(bool on)
    {
        if (!Glows)
            return;
        _glow?.Stop();
        _glow = on
            ? new Tween(this, -Dilation, Dilation, GlowDuration, Dilate, Ease.InOutSine).Loop(back: true)
            : new Tween(this, _dilation, -Dilation, GlowDuration, Dilate, Ease.InOutSine);
    }

    void Dilate(float dilation)
    {
        _dilation = dilation;
        if (Shown)
            Label.Style = Label.Style with { Rim = SKColors.White.Fade(0.35f), RimWidth = dilation + Dilation, RimDrop = 0 };
    }
}
