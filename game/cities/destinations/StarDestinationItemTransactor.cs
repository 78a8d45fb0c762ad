namespace Wendlow;

/// Which goals the bar has shown as reached at each far place. It is the result that pays them.
public sealed class StarDestinationItemTransactor : UserDataItemTransactor<TieredCurrencyItem>
{
    public StarDestinationItemTransactor() => DevMenuCategory = "StarDestination";
}
