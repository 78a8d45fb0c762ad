namespace Tallymar;

/// So many units of a reward that the player may choose.
public class DynamicCurrencyItem(int amount, string typeName) : CurrencyItem(amount, typeName), ISubContainingItem
{
    /// What she has chosen. Only screens know of it.
    public IEconomyItem? SubItem { get; set; }
}
