/*
 * Sets a heading and a balance chip over a grid of products. Init and RefreshPrice both end in
 * ShowBalance, so the chip is renewed together with the prices.
 */
namespace Wendlow;

/// A heading on the table and the products below it. A shelf whose products cost one currency says how much of it there is.
public sealed class ShelfView : ShopLayoutItemView
{
    readonly Chip _balance = new() { Tone = Hues.Night, Active = false };
    readonly IItemFactory? _currency;

    /// <summary>
    /// The grid is made here because the private constructor needs the same one twice: as the
    /// container for the base and as a child below the heading.
    /// </summary>
    public ShelfView(ItemVisualsHandle cells, int columns, IItemFactory? currency = null) : this(new Grid { Columns = columns, Gap = new(Gaps.M) }, cells) =>
        _currency = currency;

    ShelfView(Grid products, ItemVisualsHandle cells) : base(products, cells)
    {
        HeaderText = new() { Style = Fonts.Heading.In(SKColors.White, Hues.Ink), Grow = 1 };
        Children = [new Column(Gaps.S) { Children = [new Row(Gaps.M) { Padding = new(Gaps.XS, 0), Children = [HeaderText, _balance] }, products] }];
    }

    public override void Init(Economy economy, IItemFactory? factory, IEconomyItem? item)
    {
        base.Init(economy, factory, item);
        ShowBalance(economy);
    }

    public override void RefreshPrice(Economy economy)
    {
        base.RefreshPrice(economy);
        ShowBalance(economy);
    }

    void ShowBalance(Economy economy)
    {
        _balance.Active = _currency != null;
        // An amount below zero is shown as 0.
        if (_currency != null)
            _balance.Text = Terms.Format("Shop/ToSpare", Math.Max(0, economy.AmountOf(_currency)).GetPrettyNumber());
    }
}
