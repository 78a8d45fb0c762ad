namespace Tallymar;

/// A reward that is the same in every city; `EconomyItemQuantities` can grow with the city.
public sealed class EconomyRewardConfigs
{
    public List<EconomyItemQuantity> RewardItems { get; set; } = [];

    public List<IEconomyItem> GetRewardList() => [.. RewardItems.Select(line => line.GetEconomyItem())];
}
