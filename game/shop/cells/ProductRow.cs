namespace Wendlow;

/// A product in a line of its own: goods, name and hint, price.
public sealed class ProductRow : ProductCell
{
    readonly Label _hint = new() { Style = Fonts.Small, Wrap = true };

    /// `onPaper` is for popups, where the row is a hollow and not a card of its own.
    public ProductRow(EconomyAssets places, bool onPaper = false) : base(places, new(Gaps.S))
    {
        var name = new Label { Style = Fonts.Label };
        var goods = new RewardCell { Size = onPaper ? new(150, 170) : new(170, 200), Bare = onPaper };
        Features = [new TitleItemViewFeature(name)];
        ItemView = new() { VisualsHandle = places.RowVisuals, IconImage = goods.IconImage, AmountText = goods.AmountText, Children = [goods] };
        PriceItemView!.Width = onPaper ? 220 : 310;
        var row = new Row(Gaps.M) { Children = [ItemView, new Column { Grow = 1, Children = [name, _hint, Extras] }, PriceItemView] };
        Children = [onPaper ? new Hollow { Children = [row] } : new Card { Padding = new(Gaps.S, Gaps.S, Gaps.M, Gaps.M), Children = [row] }];
    }

    protected override void SetFromVisualConfig(IEconomyItem item, IItemVisualConfig visualConfig)
    {
        _hint.Text = Terms.OrText(visualConfig.Description);
        _hint.Active = _hint.Text != "";
    }
}
