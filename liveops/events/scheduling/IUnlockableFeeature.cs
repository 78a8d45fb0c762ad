namespace LiveOps;

/// A feature that runs only for a player who owns a certain item.
public interface IUnlockableFeeature
{
    /// None when it needs no item.
    string? UnlockItemType { get; }
}
