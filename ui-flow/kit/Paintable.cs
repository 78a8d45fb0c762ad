namespace Vistrel;

/// Something with one colour that others may change: the tint of a picture, the tone of a button.
public sealed class Paintable(Node node, Func<SKColor> read, Action<SKColor> write)
{
    public Node Node => node;
    public SKColor Color { get => read(); set => write(value); }

    public static implicit operator Paintable(Image image) => new(image, () => image.Tint, color => image.Tint = color);

    public static implicit operator Paintable(Label label) => new(label, () => label.Color ?? label.Style.Color, color => label.Color = color);

    public static implicit operator Paintable(SlabButton button) => new(button, () => button.Tone, color => button.Tone = color);
}
