/*
 * Builds the newsletter popup: a row of rewards above two columns, of which one shows at a time,
 * the sign-up form or the claim button. The constructor wires only what the view can settle alone:
 * submitting the field presses the sign-up button, and editing it enables that button again.
 * `NewsletterSignupViewController` fills the reward pool, waits for the buttons and sets the two
 * states, `ClaimableStateChanger` and `AwaitsConfirmation`.
 */
namespace Wendlow;

/// The present, and under it either the form or the button that takes it.
public sealed class NewsletterSignupView : DOTweenViewPopupAnimation
{
    public NewsletterSignupView(ItemVisualsHandle rewardVisuals)
    {
        var rewards = new Row(Gaps.S) { Justify = Align.Center };
        var form = new Column(Gaps.M)
        {
            Children = [Words("Newsletter/Offer", Fonts.Label), EmailInputField, InvalidEmailText, ConfirmText, SignupButton,
                Words("Newsletter/Trial", Fonts.Small)],
        };
        var claim = new Column(Gaps.M) { Active = false, Children = [Words("Newsletter/Confirmed", Fonts.Label), ClaimButton] };
        QuantityViewPool = new(rewards, () => ItemTemplates.Reward(rewardVisuals));
        // Each pair holds the value for off, then the one for on. Off enables the form and leaves
        // the claim column disabled at alpha 0; on swaps the two and brings the column to alpha 1.
        ClaimableStateChanger = new(
            new SetEnabledStateSwitcher(form, true, false),
            new SetEnabledStateSwitcher(claim, false, true),
            new SetCanvasGroupAlphaStateSwitcher(claim, 0, 1));
        InvalidEmailText.Active = false;
        ConfirmText.Active = false;
        Popup = new(Terms.Get("Menu/Newsletter")) { Children = [rewards, form, claim] };
        EmailInputField.Submitted += _ => SignupButton.Press();
        // `AwaitsConfirmation` disables the button while an address is pending, so without this a
        // corrected address could not be sent.
        EmailInputField.Changed += _ => SignupButton.Enabled = true;
    }

    public Button CloseButton => Popup.Close;
    public PushButton SignupButton { get; } = new(Terms.Get("Newsletter/SignUp"));
    public PushButton ClaimButton { get; } = new(Terms.Get("Newsletter/Claim"));
    public Field EmailInputField { get; } = new(Terms.Get("Newsletter/Address")) { MaxLength = 254 };
    public Label ConfirmText { get; } = Words("Newsletter/Pending", Fonts.Body);
    public Label InvalidEmailText { get; } = Words("Newsletter/Invalid", Fonts.Body.In(Hues.Alert));
    public EconomyItemQuantityViewPool QuantityViewPool { get; }

    /// On: the present can be taken.
    public BoolStateChanger ClaimableStateChanger { get; }

    /// An address waits to be confirmed. Until she changes it there is nothing to send.
    public bool AwaitsConfirmation
    {
        set
        {
            ConfirmText.Active = value;
            SignupButton.Enabled = !value;
        }
    }

    static Label Words(string term, TextStyle style) => new() { Text = Terms.Get(term), Style = style, Wrap = true, Align = Align.Center };
}
