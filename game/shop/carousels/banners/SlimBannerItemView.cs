/*
 * Fits a product into a single card line and gives the card a second button beside that of the
 * price. The constructor builds goods, name and price; SetFromVisualConfig later fills in the
 * name.
 */
namespace Wendlow;

/// An offer in one line: what it gives, its name, and the price as the button. The rest of it leads to the offer's popup.
public sealed class SlimBannerItemView : ProductCell
{
    public const float LineHeight = 104;

    readonly Label _name = new() { Style = Fonts.Label, Grow = 1 };

    public SlimBannerItemView(EconomyAssets items, FlowStackHandle screens) : base(items, new(Gaps.XS), priceHeight: 68)
    {
        var icon = new Image { DieCut = true, Solid = false, Anchor = Anchor.Top, Size = new(54) };
        var amount = new Label { Style = Fonts.Number.At(30), Align = Align.Center, Anchor = Anchor.FillBottom, Height = 32 };
        // The icon takes 54 at the top and the amount 32 at the bottom, 86 together, so a smaller
        // LineHeight makes them overlap.
        ItemView = new EconomyItemQuantityView
        {
            VisualsHandle = items.RowVisuals,
            IconImage = icon,
            AmountText = amount,
            Width = 84,
            Height = LineHeight - Gaps.M,
            Children = [icon, amount],
        };
        PriceItemView!.Width = 190;
        var line = new Row(Gaps.S) { Align = Align.Center, Height = LineHeight - Gaps.M, Children = [ItemView, _name, PriceItemView] };
        var open = ScaleOnInput.ButtonFor(_name);
        open.Free = true;
        open.Clicked += () => screens.GoToOffer(this);
        // The button comes before the line, so that the price button lies on top of it.
        Add(new Card { Padding = new(Gaps.S, 0, Gaps.S, Gaps.XS), Children = [open, line] });
    }

    protected override void SetFromVisualConfig(IEconomyItem item, IItemVisualConfig visualConfig) => _name.Text = Terms.OrText(visualConfig.GetName(1));
}
