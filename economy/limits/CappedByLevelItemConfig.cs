namespace Tallymar;

/// A balance whose cap follows a level, which is the balance of another type.
public class CappedByLevelItemConfig : ScriptableObjectItemConfig, ICappedByLevelItemConfig
{
    IReadOnlyList<int>? _overriddenCapPerLevel;

    public ScriptableObjectItemConfig? CapLevelReference { get; set; }

    /// At least one. The last holds for all higher levels.
    public IReadOnlyList<int> CapPerLevel { get; set; } = [];

    public IItemFactory? ReferenceItem => CapLevelReference;

    public override Type ItemTransactorType => typeof(CappedByLevelItemTransactor);

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);

    public virtual int MaxAmount(int level)
    {
        var caps = _overriddenCapPerLevel is { Count: > 0 } overridden ? overridden : CapPerLevel;
        return caps[Math.Clamp(level, 0, caps.Count - 1)];
    }

    public override void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json) => SetCapPerLevel(Json.Read<List<int>>(json));

    /// These count instead of the game's own caps; null or an empty list gives those back.
    public void SetCapPerLevel(IReadOnlyList<int>? capPerLevel) => _overriddenCapPerLevel = capPerLevel;
}
