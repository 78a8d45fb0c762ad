namespace Tallymar;

/// So many of an item type, as the tables of rewards and costs name it.
public sealed class EconomyItemQuantity()
{
    const string Cash = "Cash";

    public EconomyItemQuantity(ScriptableObjectItemConfig itemConfig, int amount) : this()
    {
        ItemConfig = itemConfig;
        Amount = amount;
    }

    /// A copy for a city where cash is worth more. Halves go to the even neighbour.
    public EconomyItemQuantity(EconomyItemQuantity other, float cashScale)
        : this(other.ItemConfig, other.ItemConfig.TypeName == Cash ? (int)MathF.Round(other.Amount * cashScale) : other.Amount)
    {
    }

    public ScriptableObjectItemConfig ItemConfig { get; set; } = null!;
    public int Amount { get; set; }

    public IEconomyItem GetEconomyItem() => ItemConfig.Create(Amount);

    public EconomyItemQuantities ToEconomyItemQuantities() => new(this);
}
