namespace Vistrel;

/// A history of log entries, for whoever shows it.
public interface ILoggingProvider<TLogInfo>
{
    int LogsCacheSize { get; }

    /// Oldest first.
    List<TLogInfo> LogsCache { get; }

    string GetLogContent(TLogInfo logInfo);
}
