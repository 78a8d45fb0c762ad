namespace Tallymar;

/// So many units of a reward that the player may choose.
public class DynamicCurrencyItem(int amount, string typeName) : CurrencyItem(amount, typeName), ISubContainingItem
{
    /// What she has chosen. The shop delivers it in place of this.
    public IEconomyItem? SubItem { get; set; }
}
