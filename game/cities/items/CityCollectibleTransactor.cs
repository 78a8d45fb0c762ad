namespace Wendlow;

/// The cities in which nothing is left to do.
public sealed class CityCollectibleTransactor : CollectibleItemTransactor<CollectibleCurrencyItem>
{
    public CityCollectibleTransactor()
    {
    }

    public CityCollectibleTransactor(string saveDataPageName) => SaveDataPageName = saveDataPageName;
}
