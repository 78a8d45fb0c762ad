namespace Wendlow;

/// Whose places have been broken by other players.
partial class WendlowUserDataManager
{
    /// Locals go by the names of their item types.
    public static bool IsAttacked(string local) => Data.AttackedLocals?.Contains(local) == true;

    public static void SetAttacked(string local, bool attacked) => Change(it =>
    {
        it.AttackedLocals ??= [];
        it.AttackedLocals.RemoveAll(known => known == local);
        if (attacked)
            it.AttackedLocals.Add(local);
    });
}
