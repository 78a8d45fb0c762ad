namespace Tallymar;

/// A balance that does not grow beyond its cap.
public class CappedItemConfig : ScriptableObjectItemConfig, ICappedItemConfig
{
    int? _overriddenCap;

    public int Cap { get; set; } = 100;

    /// The type that is used when this one is full, or before it.
    public ScriptableObjectItemConfig? CombinedItemConfig { get; set; }

    public virtual int MaxAmount => _overriddenCap ?? Cap;
    public int MinAmount => 0;

    public override Type ItemTransactorType => typeof(CappedItemTransactor);

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);

    /// The service's word counts more than the game's; 0 gives the game's back.
    public void OverrideCap(int cap) => _overriddenCap = cap == 0 ? null : cap;
}
