namespace Wendlow;

/// The cities whose page of the passport is full.
public sealed class CityCollectibleTransactor : CollectibleItemTransactor<CollectibleCurrencyItem>
{
    public CityCollectibleTransactor()
    {
    }

    public CityCollectibleTransactor(string saveDataPageName) => SaveDataPageName = saveDataPageName;
}
