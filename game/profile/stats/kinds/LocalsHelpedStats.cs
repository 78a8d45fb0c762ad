namespace Wendlow;

/// The share of the world's locals whom she has helped. All of every city that she has entered count, also those who still wait in the newest.
public sealed class LocalsHelpedStats(HomeViewController homeViewController) : CountingStats
{
    const int PerCity = 5;

    public override string GetAmount(WendlowProfileUserData? user) => GetProgressPercent(user).GetPercentage();

    public override string GetText(WendlowProfileUserData? user) => Terms.Get("ProfileStats/LocalsHelped");

    protected override (int Amount, int Total) Count(WendlowProfileUserData? user) =>
        (user?.Currencies == null ? 0 : PerCity * CitiesEntered(user), PerCity * homeViewController.GetCityConfigs().Count);
}
