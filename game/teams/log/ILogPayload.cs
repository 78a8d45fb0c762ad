namespace Wendlow;

/// The details of an entry in a team's log. The properties' names are stored.
public interface ILogPayload;

public class CityPayload : ILogPayload
{
    public string? CityName { get; set; }
}

public sealed class LandmarkPayload : CityPayload
{
    public string? LandmarkName { get; set; }
}

public sealed class JobPayload : CityPayload
{
    public string? JobName { get; set; }
}

public sealed class KnowledgePayload : CityPayload
{
    /// From 1.
    public int KnowledgeLevel { get; set; }
}

public sealed class KickPayload : ILogPayload
{
    public string? Reason { get; set; }
}
