namespace Wendlow;

/// The points at far places, and which of their goals the bar has shown as reached. It is the result that pays them.
public sealed class StarDestinationItemTransactor : UserDataItemTransactor<TieredCurrencyItem>
{
    public StarDestinationItemTransactor() => DevMenuCategory = "StarDestination";
}
