/*
 * Puts a picture on the face of a square slab and a badge at its corner, and keeps corners, lip
 * and picture in proportion to the width.
 */
namespace Vistrel;

/// A square button with a picture, and a badge on which its owner can count what waits behind it.
public sealed class ToolButton : SlabButton
{
    readonly Image _icon;

    public ToolButton(Picture? icon = null, SKColor? tone = null, NotificationItem? badge = null)
        : this(icon, tone ?? Hues.Info, new Image { Anchor = Anchor.Center }, badge ?? new())
    {
    }

    ToolButton(Picture? icon, SKColor tone, Image image, NotificationItem badge) : base(tone, Sizes.Tool * 0.32f, Sizes.Tool * 0.09f, image)
    {
        _icon = image;
        Size = new(Sizes.Tool);
        Icon = icon;
        // Added to the button and not to its face, so the badge does not sink with the picture.
        Badge = Add(badge);
        Badge.Anchor = Anchor.At(0.92f, 0.92f);
        Badge.Pivot = new(0.5f);
    }

    public NotificationItem Badge { get; }

    public Picture? Icon { get => _icon.Picture; set => _icon.Picture = value; }

    protected override void Resized()
    {
        // The same shares as in the constructor: a width of 100 gives a radius of 32, a lip of 9
        // and a picture of 64.
        Radius = Area.Width * 0.32f;
        Lip = Area.Width * 0.09f;
        _icon.Size = new(Area.Width * 0.64f);
    }

    protected override void Restyle() => _icon.Alpha = IsOff ? 0.6f : 1;
}
