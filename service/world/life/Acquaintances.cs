namespace Wendlow.Server;

/// What the simulated players remember of each real one. It never leaves the service.
sealed class Acquaintances(Documents documents)
{
    public const string Collection = "private";

    readonly Shelf<Acquaintance> _shelf = new(documents, Collection);

    public Acquaintance? Get(string player) => _shelf.Get(player);

    public void Put(string player, Acquaintance acquaintance) => _shelf.Put(player, acquaintance);
}

/// `GotNeighbours` is when people last moved to her country for her sake, and `Friends` counts those who have followed an invitation.
sealed record Acquaintance(long GotNeighbours = 0, int Friends = 0, long LastInvitation = 0)
{
    /// Who has raided her lately, and when.
    public Dictionary<string, long> Raiders { get; init; } = [];
}
