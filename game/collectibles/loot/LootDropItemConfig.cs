namespace Wendlow;

/// Stands in a table for something that is still to be drawn. Only cities in which the player has been have anything for her.
public abstract class LootDropItemConfig : ScriptableObjectItemConfig
{
    public override Type ItemTransactorType => typeof(CollectibleItemTransactor);

    /// In the order of the catalogue.
    protected static IEnumerable<CityConfig> VisitedCities => WendlowManager.Cities.Intersect(WendlowUserDataManager.VisitedCities);

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);
}
