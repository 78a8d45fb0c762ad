namespace Wendlow;

/// What the player remembers of her neighbours on the board.
public sealed class CityEventAdditionalData
{
    /// Those whom she has raided.
    public List<string>? KickedPlayers { get; set; }

    public void AddKickedPlayer(string playerId)
    {
        if (!IsKicked(playerId))
            (KickedPlayers ??= []).Add(playerId);
    }

    public bool IsKicked(string playerId) => KickedPlayers?.Contains(playerId) == true;
}
