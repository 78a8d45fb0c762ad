namespace Tallymar;

/// Counts the spare copies of all that is collected. It keeps nothing itself.
public sealed class CollectibleDuplicatesTransactor : IItemTransactor, IEconomyDependentTransactor
{
    Economy _economy = null!;

    public bool IsTransactionInProgress => false;
    public string DevMenuCategory => "";

    CollectibleItemTransactor Collectibles => _economy.GetTransactor<CollectibleItemTransactor>();

    public void Init(Economy economy) => _economy = economy;

    public IEconomyItem GetItem(IItemFactory itemFactory) => itemFactory.Create(Collectibles.Duplicates);

    public bool CanRemove(IEconomyItem item) => Collectibles.Duplicates >= item.Amount;

    public void Add(IEconomyItem item) { }

    public void Remove(IEconomyItem item) => Collectibles.RemoveDuplicates(item.Amount);

    public void Update(IEconomyItem item) { }

    public void StartTransaction() { }

    public void EndTransaction() { }
}
