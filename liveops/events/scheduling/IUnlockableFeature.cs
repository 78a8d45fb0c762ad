namespace LiveOps;

/// A feature that runs only for a player who owns a certain item.
public interface IUnlockableFeature
{
    string? UnlockItemType { get; }
}
