namespace Wendlow;

/// The way up through the levels, to look at, or to celebrate the next one.
public sealed partial class ExperienceLevelsView : AnimationView
{
    const string ItemsAhead = "VerticalProgressItemsAhead";
    const float Top = Sizes.Balances, ScrollSeconds = 0.5f;

    readonly LevelBar _xpProgressBar = new() { Anchor = Anchor.FillTop, MaxWidth = Canvas.Width - 64, Margins = new(32, 0), Offset = new(0, -Top) };
    readonly LevelList _list;
    readonly Table _table;
    readonly BoolStateChanger _levelUpStateChanger;
    TieredCurrencyItemConfig _levelConfig = null!;
    Economy _economy = null!;
    int _currentIndex, _soughtIndex;
    bool _inited;

    public ExperienceLevelsView(ItemVisualsHandle visuals)
    {
        // The list begins behind the bar.
        _list = new(visuals) { Margins = new(0, Top + 80, 0, 0) };
        _list.Scrolled += UpdateScroll;
        _list.Rows.SetOnItemInited((row, index) =>
        {
            if (index == _currentIndex && row.LevelState == LevelUpRewardItemView.State.Current)
                _list.GlowBehind(row);
        });
        var title = new Ribbon(Terms.Get("Levels")) { Anchor = Anchor.Top, Offset = new(0, -Gaps.M), Height = 104 };
        var head = new Node2D { Children = [title, InfoButton, CloseButton] };
        _levelUpStateChanger = new(new SetEnabledStateSwitcher(head, true, false));
        XpContainer.Add(XpItemAttractParticle);
        XpContainer.Add(XpItem);
        _list.Meter.Add(XpItemUIParticle);
        _table = new() { Children = [_list, _xpProgressBar, head, XpContainer, _reached] };
        Children = [_table];
        ShowClip = new Clip("Show", 0.3f).Track(0, 0.3f, Lower, 1, 0, Ease.OutCubic);
        HideClip = new Clip("Hide", 0.25f).Track(0, 0.25f, Lower, 0, 1, Ease.InCubic);
    }

    public MarkButton CloseButton { get; } = new(Mark.Close) { Anchor = Anchor.TopRight, Offset = new(-32, -28) };
    public MarkButton InfoButton { get; } = new(Mark.Help) { Anchor = Anchor.TopLeft, Offset = new(32, -32) };
    public Picture? Face { set => _list.Meter.Face = value; }

    public void Init(Economy economy, TieredCurrencyItemConfig levelConfig, int amount, bool isLevelUp)
    {
        _list.Enabled = !isLevelUp;
        _economy = economy;
        _levelConfig = levelConfig;
        _inited = true;
        _currentIndex = _soughtIndex = levelConfig.CurrentTierIndex(amount);
        var maxTierReached = levelConfig.MaxTierReached(amount);
        var last = _currentIndex + FirebaseManager.GetRemoteConfigIntValue(ItemsAhead);
        // However many levels have been reached at once, each has its card.
        if (isLevelUp)
            last = Math.Max(last, levelConfig.CurrentTierIndex(economy.AmountOf(levelConfig)));
        _xpProgressBar.Levels = levelConfig;
        ShowAmount(amount);
        _list.Init([.. levelConfig.GetTierRewards().Take(last + 1)
            .Select((reward, tier) => new TierRewardCurrencyTuple(reward, economy, levelConfig, _currentIndex, tier, maxTierReached))]);
        _list.Position = new(0, GetNormalizedPositionForIndex(_currentIndex));
        _list.LineLength = LineLengthAt(amount);
        _levelUpStateChanger.SetState(isLevelUp);
        UpdateScroll();
    }

    /// The scroll position, from 0 at the bottom to 1, that has the foot of this row in the middle.
    public float GetNormalizedPositionForIndex(int index) =>
        Math.Clamp((_list.Rows.GetItemPosition(index) - _list.Area.MidY) / Math.Max(Reach, 0.1f), 0, 1);

    public void ScrollToItem(int index)
    {
        _soughtIndex = index;
        _list.ScrollTo(new Vector2(0, (1 - GetNormalizedPositionForIndex(index)) * Reach), ScrollSeconds).Forget();
    }

    public void UpdateScroll()
    {
        if (!_inited)
            return;
        _list.Rows.SetViewport();
        UpdateExperienceMeter();
    }

    public void UpdateExperienceMeter() => _list.PlaceMeter();

    /// The row that opens this, if all of it is in view; otherwise the lowest that is.
    public LevelUpRewardItemView? GetUpgradeItemView(UpgradeItemConfig? upgradeItemConfig)
    {
        LayoutNow();
        // The list keeps a row or two ready beyond its edges.
        var rows = _list.Rows.GetVisibleItemViews().Where(IsWhole).ToArray();
        return rows.FirstOrDefault(row => upgradeItemConfig != null && row.UpgradeItemConfig == upgradeItemConfig) ?? rows.FirstOrDefault();
    }

    /// While a new level is celebrated she cannot scroll to it herself.
    protected override void FitWindow()
    {
        if (_inited && !_list.Enabled)
            Run(async token =>
            {
                await Game.NextFrame(token);
                ScrollToItem(_soughtIndex);
            });
    }

    protected override void LateUpdate()
    {
        // For developers: a jump to the middle of the list.
        if (Keys.WentDown(Key.Space) && WendlowUserDataManager.HasDevMode)
            _list.Position = new(0.5f);
        // A window that has grown shows more rows without having scrolled.
        UpdateScroll();
    }

    bool IsWhole(Node2D row) => _list.Contains(new(row.Box.Center.X, row.Box.Y)) && _list.Contains(new(row.Box.Center.X, row.Box.Top));

    float Reach => _list.Content.Area.Height - _list.Area.Height;

    void Lower(float share) => Shift = new(0, -share * Canvas.Size.Y);

    void ShowAmount(int amount)
    {
        _xpProgressBar.Init(_levelConfig.Create(amount));
        _list.Meter.Level = amount.GetPrettyNumber();
    }

    /// The line ends at the last level, however many points lie beyond it.
    float LineLengthAt(int amount)
    {
        var (progress, span) = _levelConfig.TierProgress(amount);
        var share = span > 0 ? Math.Min(1, progress / span) : 0;
        return _list.Rows.GetItemHeight(0) * share + _list.Rows.GetItemPosition(_levelConfig.CurrentTierIndex(amount) - 1);
    }
}
