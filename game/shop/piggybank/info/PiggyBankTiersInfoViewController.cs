/*
 * Shows the tiers' rewards and marks those already reached, from the count of openings in the
 * wallet. InitView calls Refresh, which fills the left and right pools, sets the markers and fills
 * the bar to FillAmount; both buttons close the screen.
 */
namespace Wendlow;

/// What each opening of the bank brings, and how many she has behind her.
public sealed class PiggyBankTiersInfoViewController : ManagedViewController<PiggyBankTiersInfoView>
{
    public PiggyBankFeature Feature { get; set; } = null!;
    public IItemFactory PiggyBankTierConfig { get; set; } = null!;

    /// How far the bar is filled after so many openings.
    public IReadOnlyList<float> TiersTargets { get; set; } = [];

    /// <summary>
    /// With seven targets, nine openings count as 6, the last index. An empty list would make Clamp
    /// throw, as its upper bound falls to -1.
    /// </summary>
    public int Progress => Math.Clamp(Wallet.Economy.AmountOf(PiggyBankTierConfig), 0, TiersTargets.Count - 1);
    public float FillAmount => TiersTargets[Progress];

    public override void InitView(PiggyBankTiersInfoView view)
    {
        view.ProgressBar.Value = 0;
        Refresh();
    }

    public void Refresh()
    {
        View.TierItemViewPoolLeft.SetForEach(GetLeftTiers(), (tier, cell) => cell.RewardsViewPool.Init(tier.Rewards));
        View.TierItemViewPoolRight.SetForEach(GetRightTiers(), (tier, cell) => cell.RewardsViewPool.Init(tier.Rewards));
        // After two openings the markers at index 0 and 1 are unlocked. The view needs as many
        // markers as the last tier's number says.
        for (var index = 0; index < Feature.Tiers[^1].TierNumber; index++)
            View.SetUnlockedPiggyBankTierItemView(index, index < Progress);
        View.ProgressBar.Value = FillAmount;
    }

    public List<PiggyBankTier> GetLeftTiers() => [.. Feature.Tiers.Where(tier => tier.TierNumber % 2 == 0)];

    public List<PiggyBankTier> GetRightTiers() => [.. Feature.Tiers.Where(tier => tier.TierNumber % 2 != 0)];

    public override Task InternalPush(FlowStack stack, PiggyBankTiersInfoView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        actions.Add("Continue", view.ContinueButton.OnClickAsync, Close);
    });
}
