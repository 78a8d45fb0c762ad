namespace Tallymar;

/// An item together with its look. It reads and changes the item itself.
public readonly record struct EconomyItemConfigPair(IEconomyItem Item, IItemVisualConfig? VisualConfig) : IEconomyItem
{
    public int Amount
    {
        get => Item.Amount;
        set => Item.Amount = value;
    }

    public string TypeName => Item.TypeName;

    public void SetTypeName(string typeName) => Item.SetTypeName(typeName);

    public IEconomyItem Copy() => this with { Item = Item.Copy() };
}
