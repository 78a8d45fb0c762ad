namespace Vistrel;

/// A surface of a badge. The modification is added to its red, green and blue: 25 lightens it, −40 darkens it.
public sealed record NotificationFace(Paintable Image, int ColorModification = 0);

/// Paints a badge in a named colour and lets it stir now and then.
public sealed class NotificationTemplate : Node
{
    TemplateColor? _overrideColor;
    Tween? _pulse;

    public enum TemplateColor
    {
        Red = 0,
        Green = 1,
        Custom = 99,
    }

    public TemplateColor Color { get; set; }
    public SKColor CustomColor { get; set; } = SKColors.White;
    public bool HasCustomColor => Color == TemplateColor.Custom;
    public IReadOnlyList<NotificationFace> FaceImages { get; init; } = [];

    public bool Animate { get; set; } = true;

    /// The shortest and the longest pause in seconds, so that several badges do not stir together.
    public Vector2 Interval { get; set; } = new(5, 10);

    /// What stirs.
    public required Node2D ContentTransform { get; init; }

    public SKColor GetColor(NotificationFace face)
    {
        var preset = Color.GetColor();
        var color = _overrideColor?.GetColor() ?? (HasCustomColor ? CustomColor : preset);
        byte Modified(byte part) => (byte)Math.Clamp(part + face.ColorModification, 0, 255);
        return new(Modified(color.Red), Modified(color.Green), Modified(color.Blue));
    }

    /// Paints the badge. Call it after a change of `Color` or `CustomColor` on a badge that is shown already.
    public void SetColor()
    {
        if (FaceImages.Count == 0)
            Log.Error("No face images assigned to notification template", tag: $"{Parent}");
        foreach (var face in FaceImages)
            face.Image.Color = GetColor(face);
    }

    public void SetOverrideColor(TemplateColor color)
    {
        _overrideColor = color;
        SetColor();
    }

    public void ResetOverrideColor()
    {
        if (_overrideColor == null)
            return;
        _overrideColor = null;
        SetColor();
    }

    /// One pause and one pulse, after which the next one follows.
    public Tween NotificationTween()
    {
        _pulse?.Stop();
        return _pulse = new Timeline(this)
            .Rest(Game.Chance.Float(Interval.X, Interval.Y))
            .Then(ContentTransform.Punch(0.25f, 0.6f))
            .Then(() => NotificationTween());
    }

    protected override void Appeared()
    {
        SetColor();
        if (!Animate)
            return;
        ContentTransform.StopMoves();
        ContentTransform.Scale = Vector2.One;
        NotificationTween();
    }

    protected override void Disappeared() => _pulse?.Stop();
}
