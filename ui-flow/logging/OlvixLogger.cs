namespace Vistrel;

/// Writes lines with tags in front into the log, and remembers the last lines of everybody for the developer's console.
public static class OlvixLogger
{
    public const int CacheSize = 100;

    static readonly PerLoop<History> Own = new(() => new());
    static readonly PerRun<bool> DevMode = new(() => false);

    /// Oldest first.
    public static List<LogInfo> LogsCache => Own.Value.Lines.Reverse().ToList();

    /// Lines that are `onlyOnDev` are dropped until this is switched on.
    public static void SetDevMode(bool devMode) => DevMode.Value = devMode;

    public static void LogMessage(string msg, bool onlyOnDev = false, Node? source = null, params string[] customTags)
    {
        if (IsWanted(onlyOnDev))
            Log.Info(Tagged(msg, onlyOnDev, source, customTags));
    }

    public static void LogWarning(string msg, bool onlyOnDev = false, Node? source = null, params string[] customTags)
    {
        if (IsWanted(onlyOnDev))
            Log.Warning(Tagged(msg, onlyOnDev, source, customTags));
    }

    public static void LogError(string msg, bool onlyOnDev = false, Node? source = null, params string[] customTags)
    {
        if (IsWanted(onlyOnDev))
            Log.Error("[Error]" + Tagged(msg, onlyOnDev, source, customTags));
    }

    public static void LogException(Exception? ex, bool onlyOnDev = false)
    {
        if (ex != null && IsWanted(onlyOnDev))
            Log.Error(ex.Message, ex);
    }

    static bool IsWanted(bool onlyOnDev)
    {
        // The history begins with the first line.
        _ = Own.Value;
        return DevMode.Value || !onlyOnDev;
    }

    static string Tagged(string msg, bool onlyOnDev, Node? source, IEnumerable<string> tags)
    {
        if (source != null)
            tags = tags.Prepend(source.Name);
        if (onlyOnDev)
            tags = tags.Prepend("DevMsg");
        return $"{string.Concat(tags.Select(tag => $"[{tag}]"))} {msg}";
    }

    public enum LogKind
    {
        Error,
        Log,
        Exception,
    }

    public sealed record LogInfo(LogKind Type, string Msg, string StackTrace)
    {
        public override string ToString() => $"TYPE: {Type} \n\nMESSAGE:\n {Msg} \n\nSTACK TRACE:\n {StackTrace}";
    }

    sealed class History
    {
        public History() => GameLoop.Current.Logged += Keep;

        public DropoutStack<LogInfo> Lines { get; } = new(CacheSize);

        void Keep(LogLine line)
        {
            // Warnings are many and would push out what matters.
            if (line.Level == LogLevel.Warning)
                return;
            var kind = line.Level == LogLevel.Info ? LogKind.Log : line.Exception == null ? LogKind.Error : LogKind.Exception;
            Lines.Push(new(kind, line.Text, line.Exception?.ToString() ?? ""));
        }
    }
}
