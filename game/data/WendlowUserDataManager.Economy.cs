namespace Wendlow;

/// What others need to know of the player's balances.
public sealed partial class WendlowUserDataManager
{
    /// Others may only raid where no shield is left, so the document always says how many there are.
    public static void FollowShields(Economy economy, params IReadOnlyList<IItemFactory> shields)
    {
        foreach (var shield in shields)
            economy.RegisterTypedItemUpdatedCallback(shield, (_, _) => Count());
        Count();

        void Count() => Change(it => it.Lifebuoys = shields.Sum(economy.AmountOf));
    }
}
