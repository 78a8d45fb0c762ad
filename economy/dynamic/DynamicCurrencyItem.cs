namespace Tallymar;

/// A reward that the player may choose. The amount plays no part: she gets what one unit is worth.
public class DynamicCurrencyItem(int amount, string typeName) : CurrencyItem(amount, typeName), ISubContainingItem
{
    /// What she has chosen. The shop delivers it in place of this.
    public IEconomyItem? SubItem { get; set; }
}
