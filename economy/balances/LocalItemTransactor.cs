/*
 * Hands the balance and transaction calls on to a private UserDataItemTransactor whose `Init` is
 * not called here, so its page starts empty and EndTransaction finds no setter to write with.
 */
namespace Tallymar;

/// Keeps balances for one run, in memory only. Additions may take them below 0.
public class LocalItemTransactor<TItem> : IItemTransactor where TItem : class, IEconomyItem
{
    /// <summary>
    /// Adding -5 to a balance of 3 leaves -2. Remove does not go below 0: taking 5 from 3 drops the
    /// entry, and the next GetItem begins again at 0.
    /// </summary>
    readonly UserDataItemTransactor<TItem> _unsaved = new() { AllowNegative = true };

    public bool IsTransactionInProgress => _unsaved.IsTransactionInProgress;
    public string DevMenuCategory => "";

    public IEconomyItem GetItem(IItemFactory itemFactory) => _unsaved.GetItem(itemFactory);

    public void Add(IEconomyItem item) => _unsaved.Add(item);

    public void Remove(IEconomyItem item) => _unsaved.Remove(item);

    public bool CanRemove(IEconomyItem item) => _unsaved.CanRemove(item);

    public void Update(IEconomyItem item) => _unsaved.Update(item);

    public void StartTransaction() => _unsaved.StartTransaction();

    public void EndTransaction() => _unsaved.EndTransaction();
}

public sealed class LocalItemTransactor : LocalItemTransactor<CurrencyItem>;
