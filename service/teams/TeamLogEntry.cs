using System.Text.Json.Serialization;

namespace Wendlow.Server;

/// One thing that a member did. The stamp is in Unix seconds.
sealed record TeamLogEntry(TeamLogType Type, string? PlayerName, TeamLogPayload? Payload, long TimeStamp)
{
    const int LongestName = 100;

    /// Entries that agree in this are one entry, sent twice. Nobody finishes a job or a tour again.
    [JsonIgnore]
    public (TeamLogType, string?, TeamLogPayload?, long) Key =>
        Type is TeamLogType.JobCompleted or TeamLogType.LandmarkCompleted ? (Type, PlayerName, Payload, 0) : (Type, PlayerName, null, TimeStamp);

    /// It tells who came and went.
    [JsonIgnore] public bool IsOfCrew => Type is TeamLogType.Joined or TeamLogType.Left or TeamLogType.Kicked;

    TimeSpan Life => TimeSpan.FromDays(IsOfCrew ? 30 : Type is TeamLogType.Travelled or TeamLogType.CityKnowledgeGained ? 7 : 1);

    public bool HasExpired(DateTimeOffset now) => TimeStamp <= (now - Life).ToUnixTimeSeconds();

    /// What may be shown to others of an entry that a client sent. With a stamp from the future it would stay for ever.
    public TeamLogEntry Clean(DateTimeOffset now) => Enum.IsDefined(Type)
        ? new(Type, Texts.Clean(PlayerName ?? "", LongestName), Payload?.Clean(), Math.Min(TimeStamp, now.ToUnixTimeSeconds()))
        : throw new Refusal(Refused.Unreadable, "a log entry is of no known type");
}

enum TeamLogType
{
    Joined,
    Left,
    Kicked,
    CityCompleted,
    JobCompleted,
    LandmarkCompleted,
    Travelled,
    CityKnowledgeGained,
}

/// The details of an entry. Its type is "City", "Job", "Landmark", "Knowledge" or "Kick", and says which of the others it has.
sealed record TeamLogPayload(
    string PayloadType,
    [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] string? CityName = null,
    [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] string? JobName = null,
    [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] string? LandmarkName = null,
    [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] int? KnowledgeLevel = null,
    [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] string? Reason = null)
{
    const int LongestText = 150;

    public TeamLogPayload Clean() => PayloadType switch
    {
        "City" => new(PayloadType, Cut(CityName)),
        "Job" => new(PayloadType, Cut(CityName), JobName: Cut(JobName)),
        "Landmark" => new(PayloadType, Cut(CityName), LandmarkName: Cut(LandmarkName)),
        "Knowledge" => new(PayloadType, Cut(CityName), KnowledgeLevel: KnowledgeLevel ?? 0),
        "Kick" => new(PayloadType, Reason: Cut(Reason)),
        _ => throw new Refusal(Refused.Unreadable, "a log entry has details of no known type"),
    };

    static string Cut(string? text) => Texts.Clean(text ?? "", LongestText);
}
