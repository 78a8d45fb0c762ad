namespace Wendlow;

/// Sums up the rewards of the tracks that are for sale.
public sealed class PassInfoViewController : ManagedViewController<PassInfoView>
{
    public List<PassTierItem> Tiers { get; set; } = [];
    public TravelPassEventContent PassEventContent { get; set; } = null!;

    public void Init(List<PassTierItem> tiers) => Tiers = tiers;

    public override void InitView(PassInfoView view)
    {
        var goldCap = PassDice.Increase(PassTierType.Tier1);
        var diamondCap = PassDice.Increase(PassTierType.Tier2);
        view.Init(RewardsUpTo(PassTierType.Tier1), RewardsUpTo(PassTierType.Tier2), goldCap, diamondCap, PassEventContent);
    }

    public override Task InternalPush(FlowStack stack, PassInfoView view, CancellationToken token) =>
        RunActions(actions => actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close));

    Dictionary<string, IEconomyItem> RewardsUpTo(PassTierType track)
    {
        var sums = new Dictionary<string, IEconomyItem>();
        foreach (var item in Tiers.Where(tier => tier.TierType != PassTierType.Free && tier.TierType <= track).SelectMany(tier => tier.EconomyItems()))
            if (!sums.TryAdd(item.TypeName, item))
                sums[item.TypeName].Amount += item.Amount;
        return sums;
    }
}
