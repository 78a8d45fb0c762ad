namespace Wendlow;

/// A number that has no goal.
public abstract class RecordStats(string term, Func<WendlowProfileUserData?, int?> read) : ProfileStats
{
    public override string GetAmount(WendlowProfileUserData? user) => (read(user) ?? 0).GetPrettyNumber();

    public override float GetProgress(WendlowProfileUserData? user) => 1;

    public override string GetText(WendlowProfileUserData? user) => Terms.Get(term);
}
