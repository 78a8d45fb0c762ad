namespace Wendlow;

/// One face with its price.
public sealed class AvatarOfferView : PopupShopView
{
    public AvatarOfferView(ItemVisualsHandle cells) : this(new Column(), cells)
    {
    }

    AvatarOfferView(Column rows, ItemVisualsHandle cells) : base(rows, cells)
    {
        Popup = new(Terms.Get("Cosmetic/Product"), width: 760) { Children = [rows] };
        LoadingContent = Add(new LoadingCover());
    }
}
