/*
 * Shows the text to be shared, with one button to mail it and one to copy it.
 * `ShareViewController` fills it through `Init` and gives the buttons their work.
 */
namespace Wendlow;

/// A text to pass on, and the two ways in which a desktop can.
public sealed class ShareView : DOTweenViewPopupAnimation
{
    readonly Label _text = new() { Style = Fonts.Body, Wrap = true, Align = Align.Center };
    readonly Label _localLink = new() { Text = Terms.Get("Share/LocalLink"), Style = Fonts.Small, Wrap = true, Align = Align.Center };

    public ShareView() => Popup = new()
    {
        Children = [new Hollow { Padding = Gaps.M, Children = [_text] }, _localLink, new Row(Gaps.M) { Children = [MailButton, CopyButton] }],
    };

    public PushButton CopyButton { get; } = new(Terms.Get("Settings/Copy")) { Grow = 1 };
    public PushButton MailButton { get; } = new(Terms.Get("Share/Mail"), Hues.Info) { Grow = 1 };
    public Button CloseButton => Popup.Close;

    public void Init(string title, string text)
    {
        Popup.Title = title;
        _text.Text = text;
        // The note appears if any word, split at blanks, is an absolute address on this very
        // computer, such as one with the host localhost, which would lead a friend nowhere.
        _localLink.Active = text.Split(' ').Any(word => Uri.TryCreate(word, UriKind.Absolute, out var link) && link.IsLoopback);
    }
}
