namespace Tallymar;

/// Base of the item types that a catalogue holds.
public abstract class ScriptableObjectItemConfig : IItemFactory, IItemVisualConfigProvider
{
    public string TypeName { get; set; } = "";
    public IReadOnlyList<IItemVisualConfig> ItemVisualConfigs { get; set; } = [];

    /// Where the developer menu lists it; without one it stands among the first.
    public virtual string DevMenuCategory { get; set; } = "";

    public abstract Type? ItemTransactorType { get; }

    public abstract IEconomyItem Create(int amount);

    public override string ToString() => TypeName;
}
