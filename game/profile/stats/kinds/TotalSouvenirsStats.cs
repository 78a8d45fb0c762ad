namespace Wendlow;

/// All souvenirs that she has, out of five for each city. Those of far places and milestones are counted too, so she may have more than all.
public sealed class TotalSouvenirsStats(HomeViewController homeViewController) : CountingStats
{
    const int PerCity = 5;

    public override string GetText(WendlowProfileUserData? user) => Terms.Get("ProfileStats/TotalSouvenirs");

    protected override (int Amount, int Total) Count(WendlowProfileUserData? user) =>
        (GetCurrencyCollection(user, "city_souvenirs", "Items").Values.Sum(), PerCity * homeViewController.GetCityConfigs().Count);
}
