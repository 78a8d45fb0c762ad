namespace Wendlow;

/// The souvenirs that she has, out of those of all cities.
public sealed class TotalSouvenirsStats(HomeViewController homeViewController) : CountingStats
{
    const int PerCity = 5;

    public override string GetText(WendlowProfileUserData? user) => Terms.Get("ProfileStats/TotalSouvenirs");

    protected override (int Amount, int Total) Count(WendlowProfileUserData? user) =>
        (GetCurrencyCollection(user, "city_souvenirs", "Items").Values.Sum(), PerCity * homeViewController.GetCityConfigs().Count);
}
