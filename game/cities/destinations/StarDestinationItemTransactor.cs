namespace Wendlow;

/// The points at far places, and which of their goals have been paid.
public sealed class StarDestinationItemTransactor : UserDataItemTransactor<TieredCurrencyItem>
{
    public StarDestinationItemTransactor() => DevMenuCategory = "StarDestination";
}
