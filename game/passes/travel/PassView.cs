namespace Wendlow;

/// The travel pass: all tiers of the season on one line, and the way to the better tracks at its foot.
public sealed class PassView : DOTweenViewFadeAnimation
{
    const float BuildAfter = 0.25f, ScrollSeconds = 0.5f, UncoverSeconds = 0.2f;

    readonly PassPage _page;
    readonly ScrollView _scrollRect;
    readonly LoadingIcon _loadingIcon = new();
    readonly Node2D _loadingCover;
    readonly StateChanger<PassTierType> _stateChanger;
    readonly Celebration _gold = new(PassTierType.Tier1, "Pass/GoldBought");
    readonly Celebration _diamond = new(PassTierType.Tier2, "Pass/DiamondBought");
    TravelPassEventContent? _passEventContent;
    TieredCurrencyItem? _passCurrencyItem;

    public PassView(ItemVisualsHandle visuals)
    {
        // Rows that are made during the fade would make it stutter.
        WaitForShow = true;
        // Scrolled rows leave under the card above them, in a wide window over the edge, and are not cut in between.
        var tiers = new Column { Padding = new(0, Gaps.L + Gaps.S, 0, PassPage.FootHeight + Gaps.S) };
        TierItems = new(tiers, () => new(visuals));
        _scrollRect = new() { Content = tiers, Margins = new(0, -Gaps.L, 0, 0) };
        _loadingCover = new() { Solid = true, Children = [_loadingIcon] };
        _page = new(new Node2D { Children = [_scrollRect, _loadingCover] }, new("luggage", "camera", "compass", "airplane"));

        var gold = new Image(Icons.GoldPass) { DieCut = true, Solid = false, Size = new(112) };
        var diamond = new Image(Icons.DiamondPass) { DieCut = true, Solid = false, Size = new(112) };
        var thanks = new Label { Text = Terms.Get("Pass/AllOpen"), Style = Fonts.Label, Grow = 1 };
        _page.FootRow.AddAll(gold, diamond, UpgradePassButton, thanks);
        _stateChanger = new(
            new SetEnabledStateSwitcher(gold, true, false) { Duration = 0 },
            new SetEnabledStateSwitcher(thanks, false, false, true),
            new SetColorStateSwitcher(() => UpgradePassButton.Tone, tone => UpgradePassButton.Tone = tone, Hues.Gold, Hues.Event) { Duration = 0 });
        Children = [_page, _gold, _diamond];
    }

    public TimerText TimerText => _page.TimerText;
    public Ribbon TitleText => _page.Ribbon;
    public Button CloseButton => _page.CloseButton;
    public Button InfoButton => _page.InfoButton;

    /// What waits while a reward flies.
    public IReadOnlyList<Node2D> BusyParts => [_scrollRect, UpgradePassButton, InfoButton];

    public PushButton UpgradePassButton { get; } = new() { Grow = 1, Spends = true };
    public ItemViewPool<PassTierItemView> TierItems { get; }

    /// Called while the new rows are still covered, so that they are first seen as they should be.
    public Action? ItemsBuilt { get; set; }

    int Amount => _passCurrencyItem?.Amount ?? 0;

    public void Init(TravelPassEventContent? passEventContent, TieredCurrencyItem? passCurrencyItem, PassTierType passTierType)
    {
        _passEventContent = passEventContent;
        _passCurrencyItem = passCurrencyItem;
        TitleText.Text = Terms.Format("Travel Pass", WendlowUserDataManager.PassId);
        TierItems.Clear();
        CoverList(true);
        var missing = passEventContent == null ? "_passEventContent is null"
            : passEventContent.Tiers == null ? "_passEventContent.Tiers is null"
            : passEventContent.Tiers.Count == 0 ? "_passEventContent.Tiers.Count is 0"
            : null;
        if (missing != null)
        {
            Log.Error("Error while opening the pass, " + missing);
            return;
        }
        InitSlider();
        SetTierType(passTierType, animated: false);
    }

    public void CountDown(IFeature? feature) => _page.CountDown(feature);

    public override async Task Show(CancellationToken token)
    {
        await base.Show(token);
        await InitItems();
    }

    public async Task InitItems()
    {
        await Game.Seconds(BuildAfter);
        if (!Alive)
            return;
        TierItems.SetForEach((_passEventContent?.Tiers ?? []).Index(), (tier, view) =>
        {
            view.Index = tier.Index;
            view.Init(tier.Item);
        });
        ItemsBuilt?.Invoke();
        _scrollRect.FadeTo(1, UncoverSeconds);
        await _loadingCover.FadeTo(0, UncoverSeconds).Ended;
        CoverList(false);
    }

    public void InitSlider()
    {
        if (_passEventContent is not { Tiers.Count: > 0 } pass)
            return;
        var progress = pass.ProgressInTier(Amount);
        SetSliderVariables(progress.Current, progress.Goal, progress.Tier);
    }

    public void SetSliderVariables(int current, int max, int currentTierIndex)
    {
        _page.ShowProgress(current, max);
        _page.NextDisc.Text = (currentTierIndex + 1).ToString();
    }

    public void SetTierType(PassTierType type, bool animated)
    {
        UpgradePassButton.Text = Terms.Get(type == PassTierType.Free ? "Pass/Upgrade" : "Pass/UpgradeToDiamond");
        _stateChanger.SetStateAnimated(type, animated ? this : null);
    }

    public void RefreshDividerVisuals(PassTierType type)
    {
        foreach (var item in TierItems.GetItemViews())
            item.RefreshDividerVisual(type);
    }

    /// The divider lies between the tiers that are reached and the others, so there is none before the first or after the last.
    public Task EnableDivider(bool shouldAnimate)
    {
        if (_passEventContent is { } pass && pass.GetNextTierIndex(Amount) is > 0 and var next && pass.GetCurrentTier(Amount) < pass.TiersAmount - 1)
            TierItems.GetItemViews().ElementAtOrDefault(next)?.SetDividerEnabled(true, shouldAnimate);
        return Task.CompletedTask;
    }

    public void RemoveDivider()
    {
        foreach (var item in TierItems.GetItemViews())
            item.SetDividerEnabled(false, false);
    }

    public void RefreshTierIcons(PassTierType passTierType)
    {
        foreach (var item in TierItems.GetItemViews())
            item.RefreshTierIcons(passTierType);
    }

    /// Brings the tier to the middle within `time` seconds. This ends after the same wait, whatever `time` is.
    public Task ScrollTo(int index, float time)
    {
        _scrollRect.ScrollVerticalTo(this, index, duration: time);
        return Game.Seconds(ScrollSeconds);
    }

    public Task CelebrationExplosion(PassTierType type)
    {
        CelebrationOf(type)?.ShowBanner();
        return Scene.First<CompletedExplosions>()?.PlayConfetti(withFanfare: true) ?? Task.CompletedTask;
    }

    /// `delay` is in milliseconds.
    public async Task PlayPurchaseFirework(PassTierType type, int delay)
    {
        if (CelebrationOf(type) is not { } celebration)
            return;
        await Game.Seconds(delay / 1000f);
        if (Shown)
            celebration.Firework.Play();
    }

    Celebration? CelebrationOf(PassTierType type) => type switch
    {
        PassTierType.Tier2 => _diamond,
        PassTierType.Tier1 => _gold,
        _ => null,
    };

    void CoverList(bool covered)
    {
        _loadingCover.Active = covered;
        _loadingCover.Alpha = 1;
        _loadingIcon.SetLoading(covered, awaitAnimation: false);
        _scrollRect.Alpha = covered ? 0 : 1;
    }

    sealed class Celebration : Node2D
    {
        readonly Column _banner = new(Gaps.S) { Anchor = Anchor.Center, Align = Align.Center, Scale = Vector2.Zero };

        public Celebration(PassTierType track, string term)
        {
            Touchable = false;
            Firework = new(Bursts.Firework with { Colors = [track.Tone, track.Tone.Pale(0.6f), SKColors.White] }) { Anchor = Anchor.Center };
            _banner.AddAll(new Image(track.Icon) { DieCut = true, Size = new(340) }, new Ribbon(Terms.Get(term)) { Tone = track.Tone, Height = 128 });
            Children = [Firework, _banner];
        }

        public Particles Firework { get; }

        public void ShowBanner()
        {
            _banner.StopMoves();
            _banner.ScaleTo(1, 0.3f, Ease.OutBack);
            _banner.ScaleTo(0, 0.2f, delay: 2);
        }

        protected override void Disappeared()
        {
            _banner.StopMoves();
            _banner.Scale = Vector2.Zero;
        }
    }
}
