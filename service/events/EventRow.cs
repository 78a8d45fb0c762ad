namespace Wendlow.Server;

/// A player or a team in a group. Names and faces are not kept here: they are read from the documents at each answer.
sealed record EventRow
{
    public required string Group { get; init; }

    /// The id of the player or the team.
    public required string Owner { get; init; }

    /// A rival who joins later is not seen until then.
    public long Joined { get; init; }

    public long Score { get; set; }
    public int Round { get; set; }
    public long Updated { get; set; }
    public bool Claimed { get; set; }

    /// Of a team: what each member has brought.
    public Dictionary<string, long>? Shares { get; set; }

    /// Of a team: what its members have brought beyond the most that it can win.
    public long Surplus { get; set; }

    /// All that each player has brought since she joined.
    public Dictionary<string, Brought>? Brought { get; set; }

    /// Played by the service.
    public bool IsRival { get; init; }

    /// How the service plays this row, or the simulated members of this team. Only `IRivals` reads it.
    public JsonObject? Plan { get; set; }
}

/// `Since` is when she joined, by her game's clock.
sealed record Brought(long Since, long Score, long Rounds);
