namespace Tallymar;

/// The type of something that grows back inside a single piece. A derived class names the transactor.
public abstract class RechargableSubItemConfig : IRechargingItemConfig, IOverridableItemFactory
{
    RechargableConfig? _overriddenConfig;

    public string TypeName { get; private set; } = "";
    public RechargableConfig Config { get; set; } = new();

    public int MaxAmount => Current.MaxAmount;
    public int MinAmount => Current.MinAmount;
    public TimeSpan TimePerUnit => Current.TimePerUnit;
    public int UnitsPerGain => Current.UnitsPerGain;
    public bool CanOvercharge => Current.CanOvercharge;
    public bool DefaultToMax => Current.DefaultToMax;

    public abstract Type ItemTransactorType { get; }

    RechargableConfig Current => _overriddenConfig ?? Config;

    /// Call it before the type is added. The part inside the piece bears the same name, like "0_Lamp": `index` is its place, since a piece may have several.
    public void SetTypeName(string typeName, int index) => TypeName = $"{index}_{typeName}";

    public IEconomyItem Create(int amount) => new IdentifiableRechargingItem(amount, TypeName);

    public void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json) => _overriddenConfig = Json.Read<RechargableConfig>(json);
}
