namespace Wendlow;

/// What the player can set to his liking.
public sealed class SettingsView : AnimationView
{
    readonly Popup _popup;

    public SettingsView()
    {
        Children =
        [
            _popup = new Popup(Terms.Get("Settings"))
            {
                Children =
                [
                    new Label { Text = Terms.Get("Your name"), Style = Fonts.Label },
                    NameField,
                    RestartButton,
                ],
            },
        ];
        (ShowClip, HideClip) = (_popup.Opening, _popup.Closing);
    }

    public Field NameField { get; } = new() { MaxLength = 20 };
    public PushButton RestartButton { get; } = new(Terms.Get("Start the game anew"), Hues.Paper) { Height = 108 };
    public Button CloseButton => _popup.Close;
}
