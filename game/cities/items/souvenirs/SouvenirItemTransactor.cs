namespace Wendlow;

/// The souvenirs that the player owns.
public sealed class SouvenirItemTransactor : CappedItemTransactor<CurrencyItem>
{
    public SouvenirItemTransactor() => DevMenuCategory = "Souvenirs";
}
