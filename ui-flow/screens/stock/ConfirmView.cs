namespace Vistrel;

/// A message on a card, with one or two buttons.
public sealed class ConfirmView : StockDialogView
{
    readonly Label _message = new() { Style = Fonts.Label, Wrap = true, MinHeight = 180, Align = Align.Center, AlignDown = Align.Center };

    public ConfirmView() => Popup = new() { Children = [_message, new Row(Gaps.M) { Children = [CancelButton, AcceptButton] }] };

    public PushButton AcceptButton { get; } = new() { Grow = 1, Rests = true };
    public PushButton CancelButton { get; } = new("", Hues.Paper) { Grow = 1, Rests = true };
    public Button CloseButton => Popup.Close;

    /// Title and message may hold tags, and `asset` the pictures that they mean.
    public void Init(string title, string message, string acceptText, string cancelText, bool showCancelButton, bool showCloseButton,
        IReadOnlyList<Picture>? asset)
    {
        Popup.Ribbon.SetMarkup(title, asset);
        Popup.Ribbon.Active = title != "";
        _message.Markup = message;
        _message.Inlays = asset;
        AcceptButton.Text = acceptText;
        CancelButton.Text = cancelText;
        CancelButton.Active = showCancelButton;
        CloseButton.Active = showCloseButton;
    }
}
