namespace Wendlow;

/// A card that slides in from the right: who plays, her accounts, and the ways to everything that is not on the board.
public sealed class MainMenuView : DOTweenViewSlideAnimation
{
    const string LevelFormat = "<size=100%><sprite=0></size><voffset=-2> {0}";

    public MainMenuView()
    {
        var entries = new Grid { Gap = new(Gaps.S, Gaps.XS), Least = 540 };
        var cover = new Cover();
        var who = new Column { Grow = 1, Children = [LocalUserNameText, LocalUserLevelText] };
        var head = new Row(Gaps.M) { Children = [new ProfileIconItemView { Size = new(136) }, who, ProfileButton, CloseButton] };
        DiscordLoginButton = Login(DiscordText);
        FaceBookLoginButton = Login(FacebookText);
        AppleLoginButton = Login(AppleText);
        Accounts = new(Gaps.S) { Children = [DiscordLoginButton, FaceBookLoginButton, AppleLoginButton] };
        ItemPool = new(entries, () => new());
        ContentTransform = new Card(Gaps.M)
        {
            Anchor = Anchor.TopRight,
            Offset = new(-Gaps.M, -Gaps.M),
            Width = 860,
            Radius = Radii.Popup,
            Padding = new(Gaps.L, Gaps.L, Gaps.L, Gaps.L + Gaps.S),
            Solid = true,
            Children = [head, Accounts, entries],
        };
        Children = [cover, OutsideButton, new Spread { Children = [ContentTransform] }];
        CanvasGroup = cover;
        Fade = true;
    }

    public override bool IsPopup => true;

    public ToolButton ProfileButton { get; } = new(Picture.Shipped("identification-card")) { Size = new(Sizes.Close) };
    public MarkButton CloseButton { get; } = new(Mark.Close);
    public Button OutsideButton { get; } = new() { Anywhere = true };
    public Row Accounts { get; }

    public VistrelButton DiscordLoginButton { get; }
    public VistrelButton FaceBookLoginButton { get; }
    public VistrelButton AppleLoginButton { get; }
    public Label LocalUserNameText { get; } = new() { Style = Fonts.Heading };
    public Label LocalUserLevelText { get; } = new() { Style = Fonts.Number.In(Hues.Quiet), Inlays = [Picture.Shipped("glowing-star")] };
    public Label DiscordText { get; } = LoginText();
    public Label FacebookText { get; } = LoginText();
    public Label AppleText { get; } = LoginText();

    /// The badges of two entries, while these are listed.
    public WendlowNotificationItem? NewsNotification { get; set; }

    public WendlowNotificationItem? NewsletterNotification { get; set; }
    public ClickableItemViewPool<MainMenuItemView> ItemPool { get; }

    public void Init()
    {
        LocalUserNameText.Text = WendlowUserDataManager.UserName;
        LocalUserLevelText.Markup = string.Format(LevelFormat, EconomyManager.Instance.ProgressionCurrencyAmount.GetPrettyNumber());
    }

    /// In a wide window there is room for two columns, but not for all entries one below the other.
    protected override void FitWindow() => ContentTransform.Width = Canvas.Wide ? 1240 : 860;

    static Label LoginText() => new() { Style = Fonts.Small.On(Hues.Info), Align = Align.Center, AlignDown = Align.Center, Margins = new(Gaps.S, 0) };

    static PaperButton Login(Label text) => new(text) { Tone = Hues.Info, Height = Sizes.SmallButton, Grow = 1 };
}
