namespace Wendlow;

/// What the player can set to his liking.
public sealed class SettingsView : DialogView
{
    public SettingsView()
    {
        Popup = new(Terms.Get("Settings")) { Children = [new Label { Text = Terms.Get("Your name"), Style = Fonts.Label }, NameField, RestartButton] };
    }

    public Field NameField { get; } = new() { MaxLength = 20 };
    public PushButton RestartButton { get; } = new(Terms.Get("Start the game anew"), Hues.Paper) { Height = 108 };
    public Button CloseButton => Popup.Close;
}
