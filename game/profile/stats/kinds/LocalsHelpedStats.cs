namespace Wendlow;

/// The locals of every city that she has entered, out of those of the whole world.
public sealed class LocalsHelpedStats(HomeViewController homeViewController) : CountingStats
{
    const int PerCity = 5;

    public override string GetAmount(WendlowProfileUserData? user) => GetProgressPercent(user).GetPercentage();

    public override string GetText(WendlowProfileUserData? user) => Terms.Get("ProfileStats/LocalsHelped");

    protected override (int Amount, int Total) Count(WendlowProfileUserData? user) =>
        (user?.Currencies == null ? 0 : PerCity * CitiesEntered(user), PerCity * homeViewController.GetCityConfigs().Count);
}
