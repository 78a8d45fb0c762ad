namespace Wendlow;

/// The division in which she plays.
public sealed class TrailmoorLeagueStats : ProfileStats
{
    const string Term = "TrailmoorLeague/Division";

    /// A player of a newer game may be in one that has no name here.
    public override string GetAmount(WendlowProfileUserData? user)
    {
        var division = (user?.TrailmoorLeagueLevel ?? 0) + 1;
        return Terms.Has(Term + division) ? Terms.Get(Term + division) : division.GetPrettyNumber();
    }

    public override float GetProgress(WendlowProfileUserData? user) => 1;

    public override string GetText(WendlowProfileUserData? user) => Terms.Get(Term);
}
