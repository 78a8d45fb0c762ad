namespace Wendlow;

/// Takes and gives, and tells the statistics why. Who changes a balance in the economy itself calls `ReportGot` or `ReportUsed`, which only report.
/// Rewards that the player shall see arrive go through `WendlowManager.GiveEconomyRewardsSafely`.
public static class Wallet
{
    public static Economy Economy => EconomyManager.Instance.Economy;

    /// False when the player cannot afford it; then nothing is taken.
    public static bool Spend(IEconomyItem price, string reason)
    {
        if (!Economy.CanRemove(price))
            return false;
        Economy.RemoveItem(price);
        ReportUsed(price, reason);
        return true;
    }

    /// Lets the player see what she has paid go: from a button, a counter, or the middle of the screen. It outlasts the screen on which she paid.
    public static void ShowSpending(IEconomyItem price, Node? from = null)
    {
        // The price may be a goal that she has reached in an offer: that takes nothing from her.
        if (Economy.GetFactory(price.TypeName) is not OfferFeatureContent)
            EconomyManager.Instance.AnimateRemoval(price, null, from?.WorldPosition ?? default, Game.RunToken).Forget();
    }

    /// Lets the price leave from its button. Films and gifts take nothing that could be seen.
    public static void ShowSpending(PriceItemView button)
    {
        if (button is { Item: { } price, PriceTypeStateChanger.CurrentState: PriceType.Default })
            ShowSpending(price, button.Button);
    }

    /// A negative amount is taken.
    public static void Earn(IEconomyItem item, string reason)
    {
        Economy.AddItem(item);
        if (item.Amount < 0)
            foreach (var part in PartsOf(item))
                ReportUsed(part.Times(-1), reason);
        else
            ReportGot(item, reason);
    }

    public static void ReportGot(IEconomyItem item, string reason)
    {
        foreach (var part in PartsOf(item))
            CurrencyTracker.Instance?.CurrencyGot(part.TypeName, part.Amount, reason);
    }

    public static void ReportUsed(IEconomyItem item, string reason)
    {
        foreach (var part in PartsOf(item))
            CurrencyTracker.Instance?.CurrencyUsed(part.TypeName, part.Amount, reason);
    }

    /// Spare cash counts as cash. Films, and goals reached in an offer, are not reported as spent: they take nothing from her.
    public static void ReportPurchase(IProductItem product, string reason)
    {
        var (price, type) = (product.Price, Economy.GetFactory(product.Price.TypeName));
        if (type is not (IProductPriceItemFactory or OfferFeatureContent))
            ReportUsed((type as HasCashForLocalsController)?.CashItemConfig.Create(price.Amount) ?? price, reason);
        ReportGot(product.ReceivedItem, reason);
    }

    /// The statistics count each item of a bundle by itself.
    static IEnumerable<IEconomyItem> PartsOf(IEconomyItem item) => item.Amount == 0 ? [] : item.Parts();
}
