namespace Wendlow;

/// Base of the popups in which a code is typed.
public abstract class CodePopupView : DOTweenViewPopupAnimation
{
    const int LongestCode = 40;

    /// `button` sends the code, and so does Enter in the field.
    protected CodePopupView(string titleTerm, Picture picture, PushButton button)
    {
        InputField = new(Terms.Get("RedeemCode/Hint")) { MaxLength = LongestCode };
        InputField.Submitted += _ => button.Press();
        var icon = new Row { Justify = Align.Center, Children = [new Image(picture) { DieCut = true, Solid = false, Size = new(200) }] };
        Popup = new(Terms.Get(titleTerm)) { Children = [icon, DescriptionText, InputField, button] };
        SendButton = button;
    }

    public Label DescriptionText { get; } = new() { Style = Fonts.Body.In(Hues.Quiet), Wrap = true, Align = Align.Center };
    public Button CloseButton => Popup.Close;

    protected Field InputField { get; }
    protected PushButton SendButton { get; }

    /// Says at the button why the code did nothing, and gives the keys back to the field for another try.
    public void Refuse(string term)
    {
        SendButton.Explain(Terms.Get(term), rise: -Gaps.XS);
        InputField.FocusAgain();
    }
}
