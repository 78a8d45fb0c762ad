namespace Wendlow;

/// What waits at a score: for a team at a far place, or at a height of the balloon flight.
public sealed class StarDestinationRewardItem(string itemTypeName, int amount, int goal)
{
    public StarDestinationRewardItem() : this("", 0, 0)
    {
    }

    public string ItemTypeName { get; set; } = itemTypeName;
    public int Amount { get; set; } = amount;
    public int Goal { get; set; } = goal;

    /// For the city in which the player is.
    [JsonIgnore] public int ScaledAmount => (int)MathF.Floor(Amount * Wallet.Economy.GetItemFactoryScale(ItemTypeName));

    /// Null for a type that the game does not know.
    public IEconomyItem? GetEconomyItem() => ItemTypeName.GetEconomyItem(ScaledAmount);

    public bool IsValid(ItemConfigList itemConfigList) => itemConfigList.ContainsItem(ItemTypeName) && ScaledAmount > 0;
}
