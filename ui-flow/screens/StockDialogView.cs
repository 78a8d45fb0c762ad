namespace Vistrel;

/// A card over the screen below that opens and closes by clips, as the stock dialogs do. The game's popups are `DOTweenViewPopupAnimation`s.
public abstract class StockDialogView : AnimationView
{
    public override bool IsPopup => true;

    /// What follows does not begin behind a card that is still closing.
    protected override bool WaitForHide => true;

    /// Set it in the constructor, with all that lies on it.
    protected Popup Popup
    {
        get;
        init
        {
            field = value;
            Children = [value];
            ShowClip = value.Opening;
            HideClip = value.Closing;
        }
    } = null!;

    public override Task Show(CancellationToken token)
    {
        Popup.OpenSound.Trigger();
        return base.Show(token);
    }

    public override Task Hide(CancellationToken token)
    {
        if (Shown)
            Popup.CloseSound.Trigger();
        return base.Hide(token);
    }
}
