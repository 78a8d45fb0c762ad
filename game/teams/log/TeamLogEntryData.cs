using System.Text.RegularExpressions;

namespace Wendlow;

/// One thing that a member of a team did. The properties' names and the types' numbers are stored.
public sealed partial class TeamLogEntryData
{
    public enum LogEntryType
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

    public LogEntryType Type { get; set; }
    public string? PlayerName { get; set; }
    [JsonConverter(typeof(PayloadJsonConverter))] public ILogPayload? Payload { get; set; }

    /// Unix seconds.
    public long TimeStamp { get; set; }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Placeholder { get; }

    /// Plain text behind a pictograph.
    public string GetMessage() => Type switch
    {
        LogEntryType.Joined => Word("🟢 ", "TeamLogs/Join"),
        LogEntryType.Left => Word("🔴 ", "TeamLogs/Left"),
        LogEntryType.Kicked => Word("🔴 ", "TeamLogs/Kicked"),
        LogEntryType.CityCompleted => Word("🎯 → ", "TeamLogs/CityComplete"),
        LogEntryType.JobCompleted => Word("🛠️ → ", "TeamLogs/Job"),
        LogEntryType.LandmarkCompleted => Word("🗺️ → ", "TeamLogs/Landmark"),
        LogEntryType.Travelled => Word("✈️ → ", "TeamLogs/Travel"),
        LogEntryType.CityKnowledgeGained => Word("🧠 → ", "TeamLogs/Knowledge"),
        _ => $"⚠️ Unknown log entry type: {(int)Type}",
    };

    /// In UTC. What a newer game has written is left for that game to drop.
    public DateTime GetExpireDateTime() => Type switch
    {
        LogEntryType.Joined or LogEntryType.Left or LogEntryType.Kicked => TimeStamp.ToUtcDateTime().AddDays(30),
        LogEntryType.CityCompleted or LogEntryType.JobCompleted or LogEntryType.LandmarkCompleted => TimeStamp.ToUtcDateTime().AddDays(1),
        LogEntryType.Travelled or LogEntryType.CityKnowledgeGained => TimeStamp.ToUtcDateTime().AddDays(7),
        _ => OlvixApi.AssumedBackendTime.AddDays(1),
    };

    public float GetCellSize(TeamLogLabel text)
    {
        text.Show(GetMessage());
        return text.Measure(text.Width > 0 ? text.Width : Canvas.Width).Y;
    }

    // In one pass, so that a player called "{city}" stays that.
    string Word(string prefix, string term) => prefix + Placeholder.Replace(Terms.Get(term), found => (found.Groups[1].Value, Details) switch
    {
        ("name", _) => PlayerName,
        ("reason", KickPayload kick) => kick.Reason,
        ("city", CityPayload city) => GameContent.Shipped.TranslateName(city.CityName),
        ("job", JobPayload job) => GameContent.Shipped.TranslateName(job.JobName),
        ("landmark", LandmarkPayload landmark) => GameContent.Shipped.TranslateName(landmark.LandmarkName),
        ("knowledge", KnowledgePayload knowledge) => $"{knowledge.KnowledgeLevel}",
        _ => found.Value,
    } ?? "");

    ILogPayload? Details => Type switch
    {
        LogEntryType.Kicked => Payload as KickPayload,
        LogEntryType.CityCompleted or LogEntryType.Travelled => Payload as CityPayload,
        LogEntryType.JobCompleted => Payload as JobPayload,
        LogEntryType.LandmarkCompleted => Payload as LandmarkPayload,
        LogEntryType.CityKnowledgeGained => Payload as KnowledgePayload,
        _ => null,
    };
}
