/*
 * Shows the offer of one spin as picture, caption and price button, stacked in a column. Setup and
 * AnimateState drive picture and caption together through one state changer, while the price comes
 * from the product given to the base class.
 */
namespace Wendlow;

/// The button that buys a spin, under a line that says what kind of spin it is.
public sealed class FullscreenSpinWheelItem : ShopBundleItemView
{
    readonly StateChanger<SpinItemState> _stateChanger;

    public FullscreenSpinWheelItem(EconomyAssets items) : this(items, new Row(Gaps.S) { Justify = Align.Center })
    {
    }

    /// <summary>
    /// Takes the row as a parameter because the same instance goes to the base constructor and into
    /// the column below.
    /// </summary>
    FullscreenSpinWheelItem(EconomyAssets items, Row contents) : base(new(contents))
    {
        var caption = new Label { Text = Terms.Get("Wheel/Free"), Style = Fonts.Heading, Align = Align.Center, Wrap = true };
        var price = new PriceButtonItemView(items.RowVisuals, height: 156) { RefillIsGift = false };
        var sign = new Image(Icons.Gift) { DieCut = true, Solid = false, Size = new(170) };
        BundleItemViewVisuals = items.ContentVisuals;
        PriceItemView = price;
        PurchaseButton = price.Button;
        // Both lists follow the order of SpinItemState: FREE, AD, GOLDEN. A new or moved state
        // needs its picture and its term at the same place.
        _stateChanger = new(
            new SetImageStateSwitcher(sign, Icons.Gift, Icons.Film, Icons.GoldenCrate) { Duration = 0 },
            new SetI2TermStateSwitcher(caption, "Wheel/Free", "Wheel/Film", "Wheel/Golden") { Duration = 0 });
        Width = Sizes.ButtonWidth;
        Children = [new Column(Gaps.M) { Children = [new Row { Justify = Align.Center, Children = [sign] }, caption, price, contents] }];
    }

    /// The names are part of the statistics.
    public enum SpinItemState
    {
        FREE,
        AD,
        GOLDEN,
    }

    public void Setup(SpinItemState state) => _stateChanger.SetState(state);

    public void AnimateState(SpinItemState state) => _stateChanger.SetStateAnimated(state, this);

    protected override void ShowPrice(Economy economy, IProductItem product)
    {
        // After the base has set up the price, the button is marked as spending unless the price
        // is the free item.
        base.ShowPrice(economy, product);
        (PurchaseButton as PriceButton)?.Spends = economy.GetFactory(product.Price.TypeName) is not FreeItemConfig;
    }
}
