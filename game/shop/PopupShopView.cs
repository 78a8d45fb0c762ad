namespace Wendlow;

/// A shop on a paper card. Whoever derives from it sets `Popup`, with `rows` somewhere on it.
public abstract class PopupShopView(Node rows, ItemVisualsHandle cells) : ShopView(rows, cells)
{
    protected Popup Popup
    {
        get => field!;
        init
        {
            field = AddPopup(value);
            CloseButton = value.Close;
        }
    }
}
