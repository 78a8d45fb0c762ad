namespace Olvix;

/// A question to the player-data service; T is what the answer carries. With data, a record or JSON text, it is posted; without, it only
/// reads.
public sealed record Request<T>(string Endpoint, object? Data = null)
{
    /// Id of the one record that is read or changed, if there is one.
    public string DataKey { get; init; } = "";

    /// The caller gets on only with an answer, so silence is waited out.
    public bool Insist { get; init; }
}
