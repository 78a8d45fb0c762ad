namespace Wendlow;

/// Where a code for a present is typed.
public sealed class RedeemCodeView : CodePopupView
{
    public RedeemCodeView() : base("RedeemCode/Title", Icons.Gift, new(Terms.Get("RedeemCode/Redeem"))) =>
        DescriptionText.Text = Terms.Get("RedeemCode/Description");

    public Button RedeemButton => SendButton;
    public TextField CodeInputField => InputField;
}
