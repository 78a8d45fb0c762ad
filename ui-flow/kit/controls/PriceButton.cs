namespace Vistrel;

/// A button that says what something costs: a picture and a number.
public sealed class PriceButton : SlabButton
{
    readonly Image _icon;
    readonly Label _price;
    readonly List<(Label Text, float Size)> _moreTexts = [];

    public PriceButton() : this(new Image { DieCut = true, Solid = false }, new Label())
    {
    }

    PriceButton(Image icon, Label price)
        : base(Hues.Go, Radii.Card, 10, new Row(Gaps.XS) { Justify = Align.Center, Padding = new(Gaps.XS, 0), Children = [icon, price] })
    {
        _icon = icon;
        _price = price;
        Height = Sizes.SmallButton;
        Spends = true;
        Reading = 1;
        Restyle();
    }

    public Image IconImage => _icon;
    public Label PriceText => _price;

    /// What costs nothing is a screen's main button.
    public override bool IsMain => !Keyless;

    /// Another text behind the price, in its style; `size` is a share of the price's.
    public Label AddText(float size = 1)
    {
        var text = _price.Parent!.Add(new Label());
        _moreTexts.Add((text, size));
        Restyle();
        return text;
    }

    /// Fills the button. Whether it can be seen stays as it is.
    public void Show(Picture icon, string price, SKColor tone)
    {
        _icon.Picture = icon;
        _price.Text = price;
        Tone = tone;
    }

    protected override void Resized()
    {
        Radius = Area.Height * 0.3f;
        _icon.Size = new(Area.Height * 0.5f);
        Restyle();
    }

    protected override void Restyle()
    {
        _price.Style = Fonts.Heading.At(Area.Height * 0.42f).On(Ground);
        foreach (var (text, size) in _moreTexts)
            text.Style = _price.Style.At(_price.Style.Size * size);
    }
}
