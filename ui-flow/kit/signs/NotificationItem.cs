namespace Vistrel;

/// A badge for what waits for the player: a count, "!" without one, or a word such as "NEW". It stirs now and then until its owner takes it away.
public class NotificationItem : Node2D
{
    const float PopSeconds = 0.2f;

    readonly Disc _disc = new();

    public NotificationItem()
    {
        Height = 50;
        MinWidth = 50;
        Template = new() { ContentTransform = _disc, FaceImages = [new(new(_disc, () => _disc.Color, color => _disc.Color = color))] };
        _disc.Add(Label);
        Children = [_disc, Template];
        Active = false;
    }

    /// What the player reads; empty while there is no badge.
    public string Text => Active ? Label.Text : "";

    public IReadOnlyList<Picture> Inlays { set => Label.Inlays = value; }

    public NotificationTemplate Template { get; }

    protected Label Label { get; } = new() { Style = Fonts.Label.At(32).In(SKColors.White), Align = Align.Center, Margins = new(14, 0) };

    protected override bool Snug => true;

    /// Below 0 there is something, but nobody has counted it.
    public void SetNotification(int count) => SetNotification(count < 1 ? "!" : count.ToString(), count != 0);

    public void SetNotification((string? Text, bool Condition) data) => SetNotification(data.Text, data.Condition);

    public void SetNotification(string? text, bool condition)
    {
        Label.Markup = text ?? "";
        SetNotificationState(condition);
    }

    public virtual void SetNotificationState(bool state)
    {
        if (state == Active)
            return;
        this.StopMoves(finish: true);
        Active = state;
        // Only what is looked at already gets its badge before the player's eyes.
        Scale = Shown ? Vector2.Zero : Vector2.One;
        if (Shown)
            this.ScaleTo(1, PopSeconds, Ease.OutBack);
    }

    sealed class Disc : Node2D
    {
        public SKColor Color { get; set => Paint(ref field, value); }

        protected override void Draw(SKCanvas canvas)
        {
            Surface.Slab(SKColors.White, 25, 0).Draw(canvas, Area);
            canvas.Box(SKRect.Inflate(Area, -5, -5), 20, Color);
        }
    }
}
