namespace Wendlow;

/// How many different cards she has, out of those of all cities.
public sealed class TotalCardCollectedStats(HomeViewController homeViewController) : CountingStats
{
    const int PerCity = 12;

    public override string GetText(WendlowProfileUserData? user) => Terms.Get("ProfileStats/CardsCollected");

    protected override (int Amount, int Total) Count(WendlowProfileUserData? user) =>
        (GetCurrencyList(user, "collectables", "Items").Distinct().Count(), PerCity * homeViewController.GetCityConfigs().Count);
}
