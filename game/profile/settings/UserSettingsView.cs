namespace Wendlow;

/// What the player can set to her liking. It slides in from the right.
public sealed class UserSettingsView : DOTweenViewSlideAnimation
{
    readonly Popup _popup;

    public UserSettingsView()
    {
        var languages = new Grid { Columns = 3, Even = true, Gap = new(Gaps.S) };
        var player = new Row(Gaps.S) { Children = [new Hollow { Grow = 1, Padding = Gaps.M, Children = [IdParamsManager] }, CopyIdButton] };
        var account = new Row(Gaps.S) { Children = [ConsentButton, DeleteAccountButton] };
        var question = new Hollow
        {
            Active = false,
            Padding = Gaps.M,
            Tone = Calc.Blend(Hues.Paper, Hues.Alert, 0.1f),
            Children =
            [
                new Label { Text = Terms.Get("Settings/DeleteWarning"), Style = Fonts.Body, Wrap = true, Align = Align.Center },
                EmailInputField,
                new Label { Text = Terms.Get("Settings/DeleteNotice"), Style = Fonts.Small, Wrap = true, Align = Align.Center },
                new Row(Gaps.S) { Children = [DeclineDeleteAccountButton, ConfirmDeleteAccountButton] },
            ],
        };
        LanguageItemViewPool = new(languages, () => new());
        DeleteAccountStateChanger = new(
            new SetEnabledStateSwitcher(question, false, true) { Duration = 0 },
            new SetEnabledStateSwitcher(account, true, false) { Duration = 0 },
            new SetCanvasGroupAlphaStateSwitcher(question, 0, 1));
        Node[] right = [new Label { Text = Terms.Get("Settings/Language"), Style = Fonts.Label }, languages, player, account, question];
        var page = new Sides(Gaps.M, leftShare: 0.5f)
        {
            Right = right,
            Children =
            [
                Line("musical-notes", "Settings/Music", null, MusicSlider, MusicToggle),
                Line("speaker-high-volume", "Settings/Sounds", null, SfxSlider, SfxToggle),
                Line("vibration-mode", "Settings/Haptics", "Settings/HapticsHint", HapticToggle),
                Line("battery", "Settings/BatterySaver", "Settings/BatterySaverHint", BatteryToggle),
                .. right,
            ],
        };
        _popup = Add(new Popup(Terms.Get("Settings")) { Broad = Sizes.BroadPopup, Children = [page] });
        _popup.Card.Add(Loading);
        ContentTransform = _popup.Card;
        CanvasGroup = _popup.Cover;
        Fade = true;
    }

    public override bool IsPopup => true;

    public ItemViewPool<LanguageButton> LanguageItemViewPool { get; }
    public Button CloseButton => _popup.Close;
    public LoadingIcon Loading { get; } = new() { Free = true };
    public AnimatedToggle SfxToggle { get; } = new();
    public AnimatedToggle MusicToggle { get; } = new();
    public SlideBar SfxSlider { get; } = new() { Width = 380 };
    public SlideBar MusicSlider { get; } = new() { Width = 380 };
    public AnimatedToggle HapticToggle { get; } = new();
    public AnimatedToggle BatteryToggle { get; } = new();

    public PushButton ConsentButton { get; } = new(Terms.Get("Settings/Privacy"), Hues.Paper) { Height = Sizes.SmallButton, Grow = 1 };
    public PushButton CopyIdButton { get; } = new(Terms.Get("Settings/Copy"), Hues.Info) { Size = new(220, Sizes.SmallButton) };

    /// Her id, which support asks for.
    public LocalizedLabel IdParamsManager { get; } = new("Settings/PlayerId") { Style = Fonts.Small };

    /// On: she is asked whether she means it.
    public BoolStateChanger DeleteAccountStateChanger { get; }

    public PushButton DeleteAccountButton { get; } = Choice("Settings/Delete", Hues.Paper);
    public PushButton ConfirmDeleteAccountButton { get; } = Choice("Settings/DeleteYes", Hues.Alert);
    public PushButton DeclineDeleteAccountButton { get; } = Choice("Settings/DeleteNo", Hues.Info);
    public Field EmailInputField { get; } = new(Terms.Get("Settings/DeleteEmail")) { MaxLength = 254 };

    static PushButton Choice(string term, SKColor tone) => new(Terms.Get(term), tone) { Height = Sizes.SmallButton, Grow = 1, Rests = true };

    static Row Line(string picture, string name, string? hint, params Node2D[] controls)
    {
        var words = new Column { Grow = 1, Children = [new Label { Text = Terms.Get(name), Style = Fonts.Label }] };
        if (hint != null)
            words.Add(new Label { Text = Terms.Get(hint), Style = Fonts.Small });
        return new(Gaps.M)
        {
            MinHeight = 92,
            Children = [new Image(Picture.Shipped(picture)) { DieCut = true, Solid = false, Size = new(76) }, words, .. controls],
        };
    }
}
