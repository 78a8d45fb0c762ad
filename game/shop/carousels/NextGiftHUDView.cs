namespace Wendlow;

/// One gift in a line, or nothing.
public sealed class NextGiftHUDView : OfferListView
{
    public NextGiftHUDView(ItemVisualsHandle gifts) : base(gifts)
    {
        var line = new Column();
        ShopItemCells.SetContainer(line);
        Children = [line, LoadingContent];
    }
}
