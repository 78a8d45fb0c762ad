/*
 * Carries the service's number into both the type name and the created items, so that
 * CollectibleItemTransactor can count copies by it.
 */
namespace Tallymar;

/// A card as the service describes it.
public sealed class BackendCollectibleItemConfig : ScriptableObjectItemConfig, ICollectibleItemConfig
{
    public BackendCollectibleItemConfig(long id)
    {
        Id = id;
        // Number 42 gives "collectible_42".
        TypeName = $"collectible_{id}";
    }

    public long Id { get; }
    public Rarity Rarity { get; init; }
    public float DropWeight { get; init; }
    public float PercentOwned { get; init; }

    public override Type ItemTransactorType => typeof(CollectibleItemTransactor);

    public override IEconomyItem Create(int amount) => new CollectibleCurrencyItem(amount, TypeName, Id);
}
