namespace Wendlow;

/// A shop on a paper card. Whoever derives from it sets `Popup`, with `rows` somewhere on it.
public abstract class PopupShopView(Node rows, ItemVisualsHandle cells) : ShopView(rows, cells)
{
    public override bool IsPopup => true;

    protected override bool WaitForHide => true;

    protected Popup Popup
    {
        get => field!;
        init
        {
            field = Add(value);
            CloseButton = value.Close;
            ShowClip = value.Opening.Call(0, Popup.OpenSound.Trigger);
            HideClip = value.Closing.Call(0, Popup.CloseSound.Trigger);
        }
    }
}
