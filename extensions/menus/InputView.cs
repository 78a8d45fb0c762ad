namespace Olvix;

/// A popup that asks for one line of text, which may wrap. Its screen decides what may be confirmed.
public sealed class InputView : DOTweenViewPopupAnimation
{
    public InputView(string title = "", string placeholder = "", int maxLength = 100)
    {
        InputField = new(placeholder, rows: 2) { MaxLength = maxLength };
        InputField.Submitted += _ => ConfirmButton.Press();
        Popup = new(title) { Children = [InputField, ConfirmButton] };
    }

    /// Its `Hint` is the placeholder.
    public Field InputField { get; }
    public VistrelButton ConfirmButton { get; } = new PushButton(Terms.Get("Okay"));
    public VistrelButton CloseButton => Popup.Close;
}
