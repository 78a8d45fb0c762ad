namespace Tallymar;

/// An item type whose price grows with the player's way. The table is the economy's own and goes on changing.
public interface IScaledPriceItemConfig
{
    void SetPriceScaleTable(IReadOnlyDictionary<string, float> priceScaleTable);
}
