using System.Text.Json.Serialization;

namespace Wendlow.Server;

/// A line of a team's chat as it is stored. Times are Unix seconds.
sealed class ChatMessage
{
    public static readonly Projection Shown =
        new(["_id", "player_id", "message_type", "message", "created_at", "expires_at", "ReceivedTeamCollectables", "player"]);

    [JsonPropertyName("_id")] public string Id { get; init; } = "";
    [JsonPropertyName("team_id")] public string TeamId { get; init; } = "";

    /// Who speaks, or who was accepted, declined or kicked.
    [JsonPropertyName("player_id")] public string PlayerId { get; init; } = "";
    [JsonPropertyName("player")] public required ChatPlayer Player { get; init; }

    [JsonPropertyName("message_type")] public ChatKind Kind { get; init; }
    [JsonPropertyName("message")] public string Text { get; init; } = "";
    [JsonPropertyName("created_at")] public long Created { get; init; }
    [JsonPropertyName("expires_at")] public long? Expires { get; init; }

    /// Of a request, who has answered it; of a reward, who may still take it.
    [JsonPropertyName("ReceivedTeamCollectables")] public List<string> Collectables { get; init; } = [];

    /// Who has sent a gift for this request.
    public List<string> Givers { get; init; } = [];

    /// Whose gift was counted for this request before her answer came, which may name another one.
    public List<string> Presumed { get; init; } = [];

    /// Orders the messages of one second.
    public long Number { get; init; }

    /// Of a real player: the machine that she last joined a team from.
    public string? Machine { get; init; }

    public long ShownUntil => Expires ?? long.MaxValue;

    public static bool WaitsFor(JsonObject reward, IReadOnlySet<string> members) =>
        reward["ReceivedTeamCollectables"] is JsonArray waiting && waiting.Any(it => members.Contains((string)it!));

    [JsonIgnore] public bool IsReward => Kind is ChatKind.PassReward or ChatKind.TeamReward;
}

enum ChatKind
{
    Message = 1,
    Request = 2,
    LeftTeam = 3,
    JoinedTeam = 4,
    JoinRequestDeclined = 6,
    JoinRequestAccepted = 7,
    Kicked = 8,
    PassReward = 11,
    TeamReward = 12,
}
