/*
 * Puts a picture, a message and one button into a popup; `Init` sets the title and message, which
 * the controller passes as finished text, not as terms.
 */
namespace Tallymar;

/// Says why the player has not got what she wanted.
public sealed class PurchaseFailedView : DOTweenViewPopupAnimation
{
    readonly Label _messageText = new() { Style = Fonts.Body, Wrap = true, Align = Align.Center };

    public PurchaseFailedView()
    {
        var picture = new Image(Picture.Shipped("thinking-face")) { DieCut = true, Solid = false, Size = new(200) };
        Popup = new() { Children = [new Row { Justify = Align.Center, Children = [picture] }, _messageText, CloseButton] };
        // The popup's own close button is hidden, as the controller waits only for `CloseButton`.
        Popup.Close.Active = false;
    }

    public Button CloseButton { get; } = new PushButton(Terms.Get("Okay")) { Shortcuts = [Key.Escape] };

    public void Init(string title, string message)
    {
        Popup.Title = title;
        _messageText.Text = message;
    }
}
