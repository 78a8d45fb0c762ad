namespace Wendlow;

/// Who is playing in one upper corner, and the menu in the other.
public sealed class PlayerHUDView : AnimationView
{
    const float TransitionDuration = 0.3f, InfoPop = 0.2f, Small = 84, InfoSize = 72;

    readonly Column _corner;
    readonly ScriptableObjectItemConfig _xpItemConfig, _noAdsItemConfig;

    /// The time without films that she has bought. It stands on the button while more is for sale, and otherwise on a sign in its place.
    readonly AdFreeRefreshingEconomyItemView _noAdsCounter;

    readonly Image _noFilms = new(Picture.Shipped("prohibited")) { Solid = false, Anchor = Anchor.Fill };

    bool _infoWanted, _noAdsOffered, _shopMode;

    public PlayerHUDView(EconomyAssets items, ScriptableObjectItemConfig noAdsItemConfig)
    {
        _xpItemConfig = items.Experience;
        _noAdsItemConfig = noAdsItemConfig;
        XPProgressBar = new(items.CollectVisuals);
        ExperienceButton = new() { Anchor = Anchor.TopLeft, Offset = new(28, -14), Size = new(124), Scale = default, Children = [XPProgressBar] };
        var time = new Label { Style = Fonts.Small.In(SKColors.White, Hues.Ink), Align = Align.Center, Anchor = Anchor.FillBottom, Height = 36 };
        var counted = new Node2D { Anchor = Anchor.Fill, Children = [_noFilms, time] };
        _noAdsCounter = new()
        {
            Anchor = Anchor.Fill,
            AmountText = time,
            GreaterThanZeroStateChanger = new(new SetEnabledStateSwitcher(counted, false, true) { Duration = 0 }),
            Children = [counted],
        };
        var films = new Node2D { Size = new(Small), Children = [NoAdsButton, _noAdsCounter] };
        _corner = new(Gaps.S) { Anchor = Anchor.TopRight, Offset = new(-32, -32), Scale = default, Children = [MainMenuButton, InfoButton, films] };
        Children = [new Spread { Children = [ExperienceButton, _corner] }];
    }

    public LevelView XPProgressBar { get; }

    /// The face, which leads to the levels.
    public VistrelButton ExperienceButton { get; }

    public ToolButton MainMenuButton { get; } = new(Picture.Shipped("gear"), Hues.Paper, new WendlowNotificationItem()) { Size = new(Small) };

    /// In a tall window it sits on the corner of the page's first card, in a wide one beside the menu, where no card is.
    public MarkButton InfoButton { get; } = new(Mark.Help) { Size = new(InfoSize), Active = false };

    public ToolButton NoAdsButton { get; } = new(Icons.Film, Hues.Event) { Size = new(Small), Active = false };

    /// Counts the news that she has not read.
    public NotificationItem MenuNotification => MainMenuButton.Badge;

    public bool InfoButtonVisible => InfoButton.Active;

    public void Init(Economy economy)
    {
        XPProgressBar.Init(economy, _xpItemConfig);
        _noAdsCounter.Init(economy, _noAdsItemConfig);
    }

    public override async Task Show(CancellationToken token)
    {
        await base.Show(token);
        ExperienceButton.ScaleTo(1, TransitionDuration, Ease.OutBack);
        _corner.ScaleTo(1, TransitionDuration, Ease.OutBack);
    }

    public override Task Hide(CancellationToken token)
    {
        ExperienceButton.ScaleTo(0, TransitionDuration, Ease.InBack);
        _corner.ScaleTo(0, TransitionDuration, Ease.InBack);
        return HideDelayed(TransitionDuration);
    }

    /// A shop has no use for the info button, and a banner of its own for the time without films. Both buttons are back afterwards.
    public void SetShopMode(bool shopMode)
    {
        _shopMode = shopMode;
        ShowInfoButton(_infoWanted);
        ShowNoAds(_noAdsOffered);
    }

    public void ShowInfoButton(bool show)
    {
        _infoWanted = show;
        if (InfoButton.Active == (show && !_shopMode))
            return;
        InfoButton.Active = !InfoButton.Active;
        if (!InfoButton.Active)
            return;
        InfoButton.Scale = Vector2.Zero;
        InfoButton.ScaleTo(1, InfoPop, Ease.OutBack);
    }

    public void ShowNoAds(bool offered)
    {
        _noAdsOffered = offered;
        NoAdsButton.Active = offered && !_shopMode;
        _noAdsCounter.Active = !_shopMode;
        _noFilms.Active = !NoAdsButton.Active;
    }

    protected override void FitWindow() =>
        InfoButton.Shift = Canvas.Wide ? new(-(Small + InfoSize) / 2 - Gaps.S, (Small + InfoSize) / 2 + Gaps.S) : new(Gaps.M, Gaps.XS);
}
