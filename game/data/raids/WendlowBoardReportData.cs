namespace Wendlow;

/// A raid of which the player is still to be told. The members' names are stored.
public sealed class WendlowBoardReportData : ITypedObject
{
    public WendlowBoardReportData()
    {
    }

    public WendlowBoardReportData(WendlowBoardReportType type, long timestamp, object? data)
    {
        Type = type;
        Timestamp = timestamp;
        Data = data == null ? null : JObject.FromObject(data);
    }

    public WendlowBoardReportType Type { get; set; }
    public JObject? Data { get; set; }
    public long Timestamp { get; set; }

    [JsonIgnore] public string TypeName => Type.ToString();

    public WendlowAttackData? GetAttackData() => Data == null ? null : Json.ReadWhatFits<WendlowAttackData>(Json.Write(Data));

    /// The raider; null when the report tells of no raid.
    public string? GetPlayerId() => Type is WendlowBoardReportType.Attacked or WendlowBoardReportType.Saved ? GetAttackData()?.AttackerId : null;
}

/// The numbers are stored.
public enum WendlowBoardReportType
{
    Unknown = 0,
    Attacked = 1,
    Saved = 2,
}
