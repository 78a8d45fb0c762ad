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
        SetProgress?.Reset();
    }

    /// How full the bar of a tier looks. The first step already shows, and nothing looks full that is not.
    public static float ShownShare(float progress, float span)
    {
        var percent = 100 * LimitedEconomyItemView.Share(progress, span);
        return (percent < 50 ? MathF.Ceiling(percent) : MathF.Floor(percent)) / 100;
    }

    public void SetProgressBar(float amount)
    {
        if (TierConfig is not { } tiers)
            return;
        var (progress, span) = tiers.TierProgress((int)amount);
        var share = ShownShare(progress, span);
        // A moving bar would fill up and begin anew.
        if (tiers.MaxTierReached(amount) && SetProgress is ImageFillSetProgressAnimated moving)
            moving.SetFill(share);
        else
            SetProgress?.SetProgress(share);
    }

    public void UpdateStateChangers() => ShowStates(LastAmount);

    protected override void SetAmountText(int amount)
    {
        if (TierConfig is not { } tiers)
            return;
        SetProgressBar(amount);
        // Without a format "40/100": what has been gained since the last goal, and the way to the next. A format gets the whole amount instead.
        var (progress, span) = tiers.TierProgress(amount);
        AmountText?.Text = AmountFormat == "" ? ((int)progress).OutOf((int)span) : OutOf(amount, span);
        if (NameText != null)
            SetNameText(amount);
        TierText?.Text = (tiers.CurrentTierIndex(amount) + 1).ToString();
        TotalAmountText?.Text = amount.GetPrettyNumber();
        CurrentTierImage?.Picture = tiers.GetTierVisualConfig(amount, UsualContext)?.Icon;
        NextTierImage?.Picture = tiers.GetNextTierVisualConfig(amount)?.Icon;
    }

    protected virtual void SetNameText(int amount) => NameText!.Text = TierConfig!.GetTierVisualConfig(amount, UsualContext)?.GetName(0) ?? "";

    protected override void SetAmount(float amount)
    {
        base.SetAmount(amount);
        ShowStates(amount);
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
