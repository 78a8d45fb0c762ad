namespace Wendlow;

/// The share of the world's locals whom she has met: all of each city that she has entered, also those who still wait for help.
public sealed class LocalsHelpedStats(HomeViewController homeViewController) : CountingStats
{
    const int PerCity = 5;

    public override string GetAmount(WendlowProfileUserData? user) => GetProgressPercent(user).GetPercentage();

    public override string GetText(WendlowProfileUserData? user) => Terms.Get("ProfileStats/LocalsHelped");

    protected override (int Amount, int Total) Count(WendlowProfileUserData? user) =>
        (user?.Currencies == null ? 0 : PerCity * CitiesEntered(user), PerCity * homeViewController.GetCityConfigs().Count);
}
