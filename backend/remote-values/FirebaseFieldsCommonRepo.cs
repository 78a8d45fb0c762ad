namespace Olvix;

/// The settings that describe trials: "log_event", then "log_event1" and so on up to the highest number.
public sealed class FirebaseFieldsCommonRepo : IFirebaseFieldsRepo
{
    public const string LogEvent = "log_event";
    public const string MaxLogEventId = "max_log_event_id";

    internal const int DefaultMaxLogEventId = 5;

    public Task<Dictionary<string, string>> GetDefaults() =>
        Task.FromResult(new Dictionary<string, string> { [LogEvent] = "", [MaxLogEventId] = $"{DefaultMaxLogEventId}" });
}
