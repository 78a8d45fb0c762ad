namespace Olvix;

/// Paints a button in a named colour, over which another one may lie for a while. Add it to the button.
public sealed class ButtonTemplate(params IReadOnlyList<Paintable> faceImages) : Node
{
    ButtonColor? _overrideColor;
    SKColor? _overrideCustomColor;

    public enum ButtonColor
    {
        Green = 0,
        Blue = 1,
        Red = 2,
        Orange = 3,
        Yellow = 4,
        Gray = 5,
        Custom = 99,
    }

    /// Shows with the next `SetColor`, or when the button appears.
    public ButtonColor Color { get; set; }
    public SKColor CustomColor { get; set; } = SKColors.White;
    public bool HasCustomColor => Color == ButtonColor.Custom;
    public IReadOnlyList<Paintable> FaceImages => faceImages;

    /// A custom colour that lies over the button shows if either this button's colour or the one over it is `Custom`.
    public SKColor GetColor()
    {
        // Asked for in any case, so that a number that names no colour is noticed.
        var own = OwnColorAs(Color);
        if (_overrideCustomColor is { } custom && (HasCustomColor || _overrideColor == ButtonColor.Custom))
            return custom;
        return _overrideColor?.GetColor() ?? own;
    }

    public void SetColor()
    {
        if (faceImages.Count == 0)
            Log.Error("No face images assigned to button template", tag: $"{Parent}");
        foreach (var face in faceImages)
            face.Color = GetColor();
    }

    public bool HasTemporaryColor() => _overrideColor != null;

    public void SetOverrideColor(ButtonColor color)
    {
        _overrideColor = color;
        SetColor();
    }

    public void SetOverrideCustomColor(SKColor color)
    {
        _overrideCustomColor = color;
        SetColor();
    }

    public void ResetOverrideColor()
    {
        _overrideColor = null;
        _overrideCustomColor = null;
        SetColor();
    }

    internal SKColor OwnColorAs(ButtonColor color) => color == ButtonColor.Custom ? CustomColor : color.GetColor();

    protected override void Appeared() => SetColor();
}
