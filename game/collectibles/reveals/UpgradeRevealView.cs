namespace Wendlow;

/// A box or a crate that may become rarer with each click, until the last one opens it.
public abstract class UpgradeRevealView<TTier> : LootRevealView where TTier : LootTier
{
    readonly Node2D _upgradeCanvasGroup;
    readonly Label _hint = Prompt("TapToTry", -500);
    readonly BagDropSliderItemView _sliderItemView = new() { Anchor = Anchor.Center, Offset = new(0, 640) };
    readonly ItemViewPool<UpgradeChanceItemView> _upgradeChanceItemViewPool;
    readonly PushButton _collectNowButton = new(Terms.Get("OpenNow"), Hues.Info)
    {
        Anchor = Anchor.Center,
        Offset = new(0, -730),
        Size = new(400, 112),
        Rests = true,
    };

    readonly CancellationTokenSource _collectNow = new();
    IReadOnlyList<TTier> _tiers = [];
    Rarity _reached;
    int _chancesLeft;

    protected UpgradeRevealView(string helpTerm) : base(helpTerm)
    {
        var dots = new Row(Gaps.S) { Anchor = Anchor.Center, Offset = new(0, -400) };
        _upgradeChanceItemViewPool = new(dots, () => new());
        _upgradeCanvasGroup = new() { Children = [dots, _hint] };
        _collectNowButton.Clicked += OnCollectNowButtonClicked;
        Contents.Add(LootBox);
        Contents.Add(_sliderItemView);
        Contents.Add(_upgradeCanvasGroup);
        Contents.Add(_collectNowButton);
    }

    public int UpgradeChances { get; init; } = 5;

    /// Seconds from a try to its result.
    public float UpgradeInterval { get; init; } = 0.15f;

    /// Null only without any tiers.
    public TTier? CurrentUpgrade => _tiers.FirstOrDefault(tier => tier.Rarity == _reached);

    public bool UpgradeCompleted => _chancesLeft < 1 || CurrentUpgrade?.Rarity == Rarity.Legendary;

    public LootBoxView LootBox { get; } = new() { Anchor = Anchor.Center, Offset = new(0, -220) };

    protected abstract IEnumerable<TTier?>? Tiers { get; }

    /// Seconds between the last try and the prompt to open.
    protected virtual float SettleSeconds => 0;

    protected bool CollectNowRequested => _collectNow.IsCancellationRequested;

    string Who => GetType().Name;

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        _tiers = [.. (Tiers ?? []).OfType<TTier>().DistinctBy(tier => tier.Rarity).OrderBy(tier => tier.Rarity)];
        _reached = _tiers.FirstOrDefault()?.Rarity ?? Rarity.Common;
        _chancesLeft = UpgradeChances;
        _upgradeChanceItemViewPool.GetItemViews(Math.Max(0, UpgradeChances));
        _sliderItemView.SetState(_reached);
        if (CurrentUpgrade is { } first)
            Title.Tone = first.Color;
        else
            ReportNoTiers();
        UpdateChances();
        Setup();
    }

    /// All tries that are left are made at once, and it opens without another click.
    public void OnCollectNowButtonClicked()
    {
        if (CollectNowRequested)
            return;
        _collectNowButton.Enabled = false;
        _collectNow.Cancel();
    }

    /// Spends it, gives what the tier holds, and shows that.
    protected abstract Task OpenAt(TTier? tier, CancellationToken token);

    protected virtual void ReportNoTiers()
    {
    }

    protected sealed override async Task Open(CancellationToken token)
    {
        PlaySound("GiftJingle");
        Appear();
        await TryAllChances(token);
        if (!CollectNowRequested)
        {
            var seconds = UpgradeChances < 1 ? 0 : Fade;
            Switch(ClaimText, on: true, seconds);
            Switch(_upgradeCanvasGroup, on: false, seconds);
            await WaitForClickOrSkipAsync(token);
        }
        foreach (var part in new[] { _upgradeCanvasGroup, CountText, ClaimText })
            Switch(part, on: false, CollectNowRequested ? 0 : Fade);
        _sliderItemView.Active = false;
        _collectNowButton.Active = false;
        PlaySound("LootBoxUpgradeComplete");
        await OpenAt(CurrentUpgrade, token);
    }

    /// A quick player does not wait for one try to settle before she makes the next.
    async Task TryAllChances(CancellationToken token)
    {
        var tries = new List<Task>();
        while (tries.Count < UpgradeChances && await WaitForClickOrSkipAsync(token))
            tries.Add(Upgrade());
        await Task.WhenAll(tries).WaitAsync(token);
        if (tries.Count > 0 && SettleSeconds > 0)
            await DelayWithSkip(SettleSeconds).WaitAsync(token);
        while (CollectNowRequested && !UpgradeCompleted)
            ProcessUpgradeStep();
        Setup();
    }

    async Task Upgrade()
    {
        if (CurrentUpgrade == null)
        {
            Log.Error($"{Who}.Upgrade: CurrentUpgrade is null - aborting upgrade.");
            return;
        }
        var rose = ProcessUpgradeStep();
        var clip = rose ? LootBox.UpgradeSuccessClip : LootBox.UpgradeFailClip;
        PlaySound(rose ? "LootBoxUpgradeSuccess" : "LootBoxUpgradeFail");
        LootBox.Play(clip);
        var settled = await DelayWithSkip(UpgradeInterval);
        if (!Shown)
            return;
        if (settled && rose)
        {
            Ground.Shine();
            Spark();
        }
        Setup();
        if (settled)
            await DelayWithSkip(clip.Length);
    }

    /// True when luck was with her. Where the next rarity has no tier, it leaps to the rarest there is, and there it stays.
    bool ProcessUpgradeStep()
    {
        if (CurrentUpgrade is not { } tier)
        {
            Log.Warning($"{Who}.ProcessUpgradeStep: Current upgrade is null.");
            _chancesLeft = 0;
            return false;
        }
        var dot = _upgradeChanceItemViewPool.GetItemViews()[UpgradeChances - _chancesLeft];
        _chancesLeft--;
        var rose = Game.Chance.Hit(tier.UpgradeChance);
        UpdateChances();
        if (!rose)
            return false;
        _reached = (_tiers.FirstOrDefault(next => next.Rarity == tier.Rarity + 1) ?? _tiers[^1]).Rarity;
        _sliderItemView.SetState(_reached);
        dot.WasLucky = _reached != tier.Rarity;
        return true;
    }

    void UpdateChances()
    {
        var dots = _upgradeChanceItemViewPool.GetItemViews();
        // Nothing can make it rarer now: the last dot closes the row, and the others stay as they are.
        if (UpgradeCompleted)
        {
            dots.LastOrDefault()?.SetState(UpgradeChanceItemView.State.Used);
            return;
        }
        var spent = UpgradeChances - _chancesLeft;
        foreach (var (i, dot) in dots.Index())
            dot.SetState(i == spent ? UpgradeChanceItemView.State.Selected
                : i < spent ? UpgradeChanceItemView.State.Used : UpgradeChanceItemView.State.Default);
    }

    void Setup()
    {
        if (CurrentUpgrade is not { } tier)
        {
            Log.Error($"{Who}.Setup: It has no tiers.");
            return;
        }
        Title.Text = tier.I2String == "" ? "" : Terms.Get(tier.I2String);
        LootBox.Tier = tier;
        Light(tier.Color);
        if (tier.Rarity == Rarity.Legendary)
            _hint.Text = Terms.Get("Reveal/Rarest");
    }

    /// False when "Open now" has cut it short.
    async Task<bool> DelayWithSkip(float seconds)
    {
        if (!CollectNowRequested)
            await Game.Seconds(seconds, _collectNow.Token).Quiet();
        return !CollectNowRequested;
    }

    /// True for a click, false for "Open now".
    async Task<bool> WaitForClickOrSkipAsync(CancellationToken token)
    {
        using var either = CancellationTokenSource.CreateLinkedTokenSource(token, _collectNow.Token);
        await ClickScreenButton.OnClickAsync(either.Token).Quiet();
        token.ThrowIfCancellationRequested();
        return !CollectNowRequested;
    }
}
