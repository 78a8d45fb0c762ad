namespace Wendlow;

/// Who is playing in one upper corner, and the menu in the other.
public sealed class PlayerHUDView : AnimationView
{
    const float TransitionDuration = 0.3f, InfoPop = 0.2f, Small = 84;

    readonly Column _corner;
    readonly ScriptableObjectItemConfig _xpItemConfig, _noAdsItemConfig;
    readonly RefreshingEconomyItemView _noAdsCounter;
    bool _infoWanted, _noAdsOffered, _shopMode;

    public PlayerHUDView(EconomyAssets items, ScriptableObjectItemConfig noAdsItemConfig)
    {
        _xpItemConfig = items.Experience;
        _noAdsItemConfig = noAdsItemConfig;
        XPProgressBar = new(items.CollectVisuals);
        ExperienceButton = new() { Anchor = Anchor.TopLeft, Offset = new(28, -14), Size = new(124), Scale = default, Children = [XPProgressBar] };
        var days = new Label { Style = Fonts.Small.In(SKColors.White, Hues.Ink), Align = Align.Center, Anchor = Anchor.FillBottom, Height = 36 };
        _noAdsCounter = NoAdsButton.Add(new AdFreeRefreshingEconomyItemView
        {
            AmountText = days,
            GreaterThanZeroStateChanger = new(new SetEnabledStateSwitcher(days, false, true) { Duration = 0 }),
            Children = [days],
        });
        _corner = new(Gaps.S) { Anchor = Anchor.TopRight, Offset = new(-32, -32), Scale = default, Children = [MainMenuButton, InfoButton, NoAdsButton] };
        Children = [ExperienceButton, _corner];
    }

    public LevelView XPProgressBar { get; }

    /// The face, which leads to the levels.
    public VistrelButton ExperienceButton { get; }

    public ToolButton MainMenuButton { get; } = new(Picture.Shipped("gear"), Hues.Paper, new WendlowNotificationItem()) { Size = new(Small) };

    /// It sits on the corner of the page's first card.
    public MarkButton InfoButton { get; } = new(Mark.Help) { Size = new(72), Shift = new(Gaps.M, Gaps.XS), Active = false };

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

    /// While there is an offer to play without advertisements.
    public void ShowNoAds(bool offered)
    {
        _noAdsOffered = offered;
        NoAdsButton.Active = offered && !_shopMode;
        _noAdsCounter.Active = _noAdsCounter.Amount > 0;
    }
}
