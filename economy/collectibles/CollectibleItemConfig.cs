namespace Tallymar;

/// Something to collect that the game itself describes. Its number follows from its name.
public class CollectibleItemConfig : ScriptableObjectItemConfig, ICollectibleItemConfig
{
    public string? CollectableCategory { get; set; }
    public Rarity Rarity { get; set; }
    public float DropWeight { get; set; } = 25;

    /// Not what it belongs to, as elsewhere, but the number that its items bear: they count as owned only when it is `Id`.
    public long ConnectedId { get; set; }

    public virtual long Id => IdOf(TypeName);
    public virtual long MigrateFromId => IdOf(TypeName);
    public virtual float PercentOwned => 1;

    public override Type ItemTransactorType => typeof(CollectibleItemTransactor);

    public override IEconomyItem Create(int amount) => new CollectibleCurrencyItem(amount, TypeName, ConnectedId);

    /// Stored with players, so it must never change.
    public static int IdOf(string name) => name.GetStableHashCode();
}
