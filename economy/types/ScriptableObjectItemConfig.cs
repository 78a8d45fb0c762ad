namespace Tallymar;

/// Base of the item types that a catalogue holds.
public abstract class ScriptableObjectItemConfig : IItemVisualConfigProvider, IDevMenuCategory, IOverridableItemFactory
{
    public string TypeName { get; set; } = "";
    public virtual IReadOnlyList<IItemVisualConfig> ItemVisualConfigs { get; set; } = [];
    public virtual string DevMenuCategory { get; set; } = "";

    public abstract Type? ItemTransactorType { get; }

    public abstract IEconomyItem Create(int amount);

    /// Most kinds have nothing that the service could change.
    public virtual void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json) { }

    public virtual bool HasItemVisualConfig(string? contextName) => ItemVisualConfigs.Any(look => look.ContextName == contextName);

    public virtual IItemVisualConfig? GetItemVisualConfig(string? contextName) => ItemVisualConfigs.ForContext(contextName);

    /// Takes the place of the look for the same place; where there is none, nothing changes.
    public void ReplaceItemVisualConfig(ItemVisualConfig config)
    {
        var looks = ItemVisualConfigs.ToArray();
        var index = Array.FindIndex(looks, look => look.ContextName == config.ContextName);
        if (index < 0)
            return;
        looks[index] = config;
        ItemVisualConfigs = looks;
    }

    public ScriptableObjectItemConfig CopyAs(string typeName)
    {
        var copy = (ScriptableObjectItemConfig)MemberwiseClone();
        copy.TypeName = typeName;
        return copy;
    }

    public override string ToString() => TypeName;
}
