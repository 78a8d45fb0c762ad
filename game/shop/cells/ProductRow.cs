namespace Wendlow;

/// A product in a line of its own: goods, name and hint, price.
public class ProductRow : ProductCell
{
    /// A film's button also counts the views that are left.
    const float FilmWidth = 310;

    /// `onPaper` is for popups, where the row is a hollow and not a card of its own. `name` shows what the product is called.
    public ProductRow(EconomyAssets items, bool onPaper = false, Label? name = null) : base(items, new(Gaps.S))
    {
        name ??= new() { Style = Fonts.Label };
        var goods = new RewardCell { Size = onPaper ? new(150, 170) : new(140, 150), Bare = onPaper };
        Features = [new TitleItemViewFeature(name)];
        ItemView = new() { VisualsHandle = items.RowVisuals, IconImage = goods.IconImage, AmountText = goods.AmountText, Children = [goods] };
        PriceItemView!.Width = onPaper ? 220 : FilmWidth;
        Texts = new Column { Grow = 1, Children = [name, Hint, Extras] };
        var row = new Row(Gaps.M) { Children = [ItemView, Texts, PriceItemView] };
        Ground = onPaper ? new Hollow { Children = [row] } : new Card { Padding = new(Gaps.S, Gaps.S, Gaps.S, Gaps.M), Children = [row] };
        Add(Shine).Add(Ground);
    }

    protected Column Ground { get; }
    protected Column Texts { get; }

    protected Label Hint { get; } = new() { Style = Fonts.Small, Wrap = true };

    protected override void ShowPrice(Economy economy, IProductItem product)
    {
        base.ShowPrice(economy, product);
        if (product.Price is RewardedAdPlacementItem)
            PriceItemView!.Width = FilmWidth;
    }

    protected override void SetFromVisualConfig(IEconomyItem item, IItemVisualConfig visualConfig)
    {
        Hint.Text = Terms.OrText(visualConfig.Description);
        Hint.Active = Hint.Text != "";
    }
}
