namespace Tallymar;

/// The way from one goal to the next: a level, a rank, a step of a pass.
public class TieredEconomyItemView : RefreshingEconomyItemView
{
    const string UsualContext = "Default";

    public Label? NameText { get; init; }
    public Label? TierText { get; init; }
    public Label? TotalAmountText { get; init; }
    public Image? CurrentTierImage { get; init; }
    public Image? NextTierImage { get; init; }
    public ISetProgress? SetProgress { get; init; }

    /// The tier that `TierReachedStateChanger` watches.
    public int WatchedTier { get; init; }
    public BoolStateChanger? TierReachedStateChanger { get; init; }
    public BoolStateChanger? MaxTierReachedStateChanger { get; init; }

    /// When the last goal is reached and everything on the way has been claimed.
    public BoolStateChanger? TierClaimedStateChanger { get; init; }

    /// Off while something else shows that a goal has been reached.
    public bool UpdateStates { get; set; } = true;

    protected ITierConfig? TierConfig => Factory as ITierConfig;

    public override void Init(Economy economy, IItemFactory itemFactory)
    {
        UpdateStates = true;
        base.Init(economy, itemFactory);
    }

    /// Of a tier as far as it is done. The first step already shows, and nothing looks full that is not.
    public static float ShownShare(float progress, float span)
    {
        var percent = 100 * LimitedEconomyItemView.Share(progress, span);
        return (percent < 50 ? MathF.Ceiling(percent) : MathF.Floor(percent)) / 100;
    }

    public void UpdateStateChangers() => ShowStates(LastAmount);

    protected override void SetAmountText(int amount)
    {
        if (TierConfig is not { } tiers)
            return;
        base.SetAmountText(amount);
        SetProgressBar(amount);
        if (NameText != null)
            SetNameText(amount);
        TierText?.Text = (tiers.CurrentTierIndex(amount) + 1).ToString();
        TotalAmountText?.Text = amount.GetPrettyNumber();
        CurrentTierImage?.Picture = tiers.GetTierVisualConfig(amount, UsualContext)?.Icon;
        NextTierImage?.Picture = tiers.GetNextTierVisualConfig(amount)?.Icon;
    }

    protected virtual void SetNameText(int amount) => NameText!.Text = TierConfig!.GetTierVisualConfig(amount, UsualContext)?.GetName(0) ?? "";

    /// Without a format "40/100": what has been gained since the last goal, and the way to the next. A format gets the whole amount instead.
    protected override string FormatAmount(int amount)
    {
        var (progress, span) = TierConfig!.TierProgress(amount);
        return AmountFormat == "" ? $"{progress}/{span}" : string.Format(Terms.OrText(AmountFormat), amount, span);
    }

    protected override void SetAmount(float amount)
    {
        base.SetAmount(amount);
        ShowStates(amount);
    }

    void SetProgressBar(int amount)
    {
        var (progress, span) = TierConfig!.TierProgress(amount);
        var share = ShownShare(progress, span);
        if (TierConfig.MaxTierReached(amount))
            SetProgress?.SetFill(share);
        else
            SetProgress?.SetProgress(share);
    }

    void ShowStates(float amount)
    {
        if (!UpdateStates || TierConfig is not { } tiers)
            return;
        var done = tiers.MaxTierReached(amount);
        TierReachedStateChanger?.SetState(amount >= tiers.TierGoal(WatchedTier));
        MaxTierReachedStateChanger?.SetState(done);
        if (tiers is TieredCurrencyItemConfig currency)
            TierClaimedStateChanger?.SetState(done && !currency.HasClaimableTier(out _));
    }
}
