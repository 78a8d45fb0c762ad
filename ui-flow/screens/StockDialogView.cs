namespace Vistrel;

/// A card over the screen below, as the stock dialogs have it.
public abstract class StockDialogView : AnimationView
{
    /// Set it in the constructor, with all that lies on it.
    protected Popup Popup { get; init => field = AddPopup(value); } = null!;
}
