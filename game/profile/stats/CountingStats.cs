namespace Wendlow;

/// So many of so many. All profiles share the object, so read `Amount` and `Total` only right after `GetAmount` or `GetProgress`.
public abstract class CountingStats : ProfileStats
{
    public int Amount { get; private set; }
    public int Total { get; private set; } = -1;

    public override string GetAmount(WendlowProfileUserData? user)
    {
        Recount(user);
        return $"{Amount}/{Total}";
    }

    public override float GetProgress(WendlowProfileUserData? user)
    {
        Recount(user);
        return Total > 0 ? (float)Amount / Total : 0;
    }

    protected abstract (int Amount, int Total) Count(WendlowProfileUserData? user);

    void Recount(WendlowProfileUserData? user)
    {
        var count = Count(user);
        Amount = count.Amount;
        Total = count.Total;
    }
}
