namespace Tallymar;

/// The lines of a reward, in the order in which they are shown.
public sealed class EconomyItemQuantities()
{
    public EconomyItemQuantities(EconomyItemQuantity singleItem) : this() => ItemQuantities = [singleItem];

    public EconomyItemQuantities(EconomyItemQuantities other, float cashScale) : this() =>
        ItemQuantities = [.. other.ItemQuantities.Select(line => new EconomyItemQuantity(line, cashScale))];

    public List<EconomyItemQuantity> ItemQuantities { get; set; } = [];

    public List<IEconomyItem> GetEconomyItems() => [.. ItemQuantities.Select(line => line.GetEconomyItem())];
}
