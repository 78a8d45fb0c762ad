namespace Wendlow;

/// One gift in a line, or nothing.
public sealed class NextGiftHUDView : OfferListView
{
    public NextGiftHUDView(ItemVisualsHandle gifts) : this(new Column(), gifts)
    {
    }

    NextGiftHUDView(Column line, ItemVisualsHandle gifts) : base(line, gifts) => Children = [line, LoadingContent];
}
