namespace Wendlow;

/// What the player can set to her liking.
public sealed class SettingsView : DOTweenViewPopupAnimation
{
    public SettingsView() => Popup = new(Terms.Get("Settings"))
    {
        Children =
        [
            Line("musical-notes", "Settings/Music", Music),
            Line("speaker-high-volume", "Settings/Sounds", Sounds),
            Line("battery", "Settings/BatterySaver", BatterySaver),
            new Label { Text = Terms.Get("Settings/Name"), Style = Fonts.Label },
            NameField,
            RestartButton,
        ],
    };

    public SlideBar Music { get; } = new() { Width = 500 };
    public SlideBar Sounds { get; } = new() { Width = 500 };
    public AnimatedToggle BatterySaver { get; } = new();
    public Field NameField { get; } = new() { MaxLength = 20 };
    public PushButton RestartButton { get; } = new(Terms.Get("Settings/Restart"), Hues.Paper) { Height = 108 };
    public Button CloseButton => Popup.Close;

    static Row Line(string picture, string name, Node2D control) => new(Gaps.M)
    {
        Children =
        [
            new Image(Picture.Shipped(picture)) { DieCut = true, Solid = false, Size = new(76) },
            new Label { Text = Terms.Get(name), Style = Fonts.Label, Grow = 1 },
            control,
        ],
    };
}
