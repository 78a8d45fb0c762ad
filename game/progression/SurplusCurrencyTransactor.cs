namespace Wendlow;

/// Keeps nothing itself: spare cash is cash.
public sealed class SurplusCurrencyTransactor : IItemTransactor, IEconomyDependentTransactor
{
    Economy _economy = null!;

    public bool IsTransactionInProgress => false;
    public string DevMenuCategory => "";

    public void Init(Economy economy) => _economy = economy;

    public IEconomyItem GetItem(IItemFactory itemFactory) => itemFactory.Create((itemFactory as HasCashForLocalsController)?.SurplusAmount ?? 0);

    public bool CanRemove(IEconomyItem item) => ConfigOf(item).SurplusAmount > item.Amount;

    public void Add(IEconomyItem item) => _economy.AddItem(Cash(item));

    public void Remove(IEconomyItem item) => _economy.RemoveItem(Cash(item));

    public void Update(IEconomyItem item) { }

    public void StartTransaction() { }

    public void EndTransaction() { }

    IEconomyItem Cash(IEconomyItem item) => ConfigOf(item).CashItemConfig.Create(item.Amount);

    HasCashForLocalsController ConfigOf(IEconomyItem item) => (HasCashForLocalsController)_economy.GetFactory(item.TypeName)!;
}
