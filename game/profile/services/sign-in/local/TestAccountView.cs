/*
 * Lays out the popup in which the player picks a test account: this machine's own, or another's by
 * its key. It only builds and resets the controls; `TestAccountViewController` waits for their
 * clicks and checks the key.
 */
namespace Wendlow;

/// Stands where an outside service would ask for a password, and says so.
public sealed class TestAccountView : DOTweenViewPopupAnimation
{
    readonly Label _message = new() { Style = Fonts.Body, Wrap = true, Align = Align.Center };

    public TestAccountView()
    {
        var elsewhere = new Column(Gaps.S)
        {
            Children =
            [
                new Label { Text = Terms.Get("SignIn/Elsewhere"), Style = Fonts.Small, Wrap = true, Align = Align.Center },
                KeyField,
                new Row(Gaps.S) { Children = [CopyButton, UseKeyButton] },
            ],
        };
        Popup = new(Terms.Get("SignIn/Title")) { Children = [_message, OwnButton, elsewhere] };
        // Submitting the field presses the button, so both ways run the controller's one check.
        KeyField.Submitted += _ => UseKeyButton.Press();
    }

    public PushButton OwnButton { get; } = new(Terms.Get("SignIn/Own"));
    public PushButton CopyButton { get; } = new(Terms.Get("SignIn/Copy"), Hues.Paper) { Height = Sizes.SmallButton, Grow = 1 };
    public PushButton UseKeyButton { get; } = new(Terms.Get("SignIn/UseKey"), Hues.Info) { Height = Sizes.SmallButton, Grow = 1 };
    /// <summary>
    /// Twice the 32 digits of a key, which leaves room for spaces pasted around it; the controller
    /// trims them.
    /// </summary>
    public Field KeyField { get; } = new(Terms.Get("SignIn/KeyHint")) { MaxLength = 64 };
    public Button CloseButton => Popup.Close;

    public void Init(SocialConnectProviderType provider)
    {
        _message.Text = Terms.Format("SignIn/Message", provider);
        // Keeps a key typed for one provider from showing up at the next.
        KeyField.Text = "";
    }
}
