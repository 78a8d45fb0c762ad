namespace Wendlow;

/// One of the choices of a dropdown.
public sealed class DropdownEntry : PaperButton
{
    public DropdownEntry(Picture icon, string term)
        : this(new Image(icon) { Size = new(52), Fit = Fit.Inside, Solid = false }, new Label { Text = Terms.Get(term), Grow = 1, Style = Fonts.Label.At(36) })
    {
    }

    DropdownEntry(Image icon, Label caption) : base(new Row(Gaps.XS) { Anchor = Anchor.Fill, Padding = new(Gaps.S, 0), Children = [icon, caption] })
    {
        Icon = icon;
        Caption = caption;
    }

    public Image Icon { get; }
    public Label Caption { get; }
}
