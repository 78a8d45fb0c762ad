/*
 * Lays a message and a button on a popup and takes over its opening and closing clips, which
 * `AnimationView` plays in `Show` and `Hide`.
 */
namespace Vistrel;

/// Something went wrong, and one button leads on.
public sealed class ErrorView : AnimationView
{
    readonly Popup _popup;
    readonly Label _message = new() { Style = Fonts.Label, Wrap = true, MinHeight = 180, Align = Align.Center, AlignDown = Align.Center };

    public ErrorView()
    {
        Children = [_popup = new Popup { Children = [_message, RestartButton] }];
        _popup.Close.Active = false;
        (ShowClip, HideClip) = (_popup.Opening, _popup.Closing);
    }

    public PushButton RestartButton { get; } = new();

    /// <summary>
    /// Sets the texts that the constructor leaves out; another call replaces them.
    /// </summary>
    public void Init(string title, string message)
    {
        _popup.Title = title;
        _message.Text = message;
        RestartButton.Text = Terms.Get("Try again");
    }
}
