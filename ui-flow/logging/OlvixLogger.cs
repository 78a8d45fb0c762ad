namespace Vistrel;

/// Writes tagged lines into the log, and remembers everybody's last lines for the developer's console. For lines without tags, `Log` is enough.
public static class OlvixLogger
{
    public const int CacheSize = 100;

    const string CustomTagHexColor = "f202f2", SourceTagHexColor = "00a6ff";

    static readonly LogTag DevTag = new("DevMsg", "32a852"), ErrorTag = new("Error", "ed1c05");
    static readonly PerLoop<DropoutStack<LogInfo>> History = new(BeginHistory);
    static readonly PerRun<bool> DevMode = new(() => false);

    public enum LogKind
    {
        Error,
        Assert,
        Warning,
        Log,
        Exception,
    }

    /// Oldest first.
    public static List<LogInfo> LogsCache => History.Value.Reverse().ToList();

    /// The history begins with the logger's first use, or with this call.
    public static void KeepHistory() => _ = History.Value;

    public static void CacheLog(LogInfo log) => History.Value.Push(log);

    public static void ClearCache() => History.Value.Clear();

    /// Lines that are `onlyOnDev` are dropped until this is switched on.
    public static void SetDevMode(bool devMode) => DevMode.Value = devMode;

    public static void LogMessage(string msg, bool onlyOnDev = false, Node? source = null, params string[] customTags)
    {
        if (GetFormattedMsg(msg, onlyOnDev, null, source, customTags) is { Length: > 0 } text)
            Log.Info(text);
    }

    public static void LogWarning(string msg, bool onlyOnDev = false, Node? source = null, params string[] customTags)
    {
        if (GetFormattedMsg(msg, onlyOnDev, null, source, customTags) is { Length: > 0 } text)
            Log.Warning(text);
    }

    public static void LogError(string msg, bool onlyOnDev = false, Node? source = null, params string[] customTags)
    {
        if (GetFormattedMsg(msg, onlyOnDev, ErrorTag, source, customTags) is { Length: > 0 } text)
            Log.Error(text);
    }

    public static void LogException(Exception? ex, bool onlyOnDev = false, Node? source = null)
    {
        if (ex != null && IsWanted(onlyOnDev))
            Log.Error(ex.Message, ex, source?.Name ?? "");
    }

    /// The tags, a blank and the message. Empty for a line that is dropped.
    public static string GetFormattedMsg(string msg, bool onlyOnDev, LogTag? typeTag, Node? source, params string[] customTags)
    {
        if (!IsWanted(onlyOnDev))
            return "";
        LogTag?[] tags =
        [
            typeTag,
            onlyOnDev ? DevTag : null,
            source == null ? null : new(source.Name, SourceTagHexColor),
            .. customTags.Select(tag => new LogTag(tag, CustomTagHexColor)),
        ];
        // A file shows no colours.
        return $"{string.Concat(tags.Select(tag => tag?.GetStringFormat(applyFormatting: false)))} {msg}";
    }

    /// Hears every line of the log. Warnings are many and would push out what matters.
    public static void OnLogMessageReceived(string msg, string stackTrace, LogKind type)
    {
        if (type != LogKind.Warning)
            CacheLog(new(type, msg, stackTrace));
    }

    static bool IsWanted(bool onlyOnDev)
    {
        KeepHistory();
        return DevMode.Value || !onlyOnDev;
    }

    static DropoutStack<LogInfo> BeginHistory()
    {
        GameLoop.Current.Logged += line => OnLogMessageReceived(line.Text, line.Exception?.ToString() ?? "", line.Level switch
        {
            LogLevel.Info => LogKind.Log,
            LogLevel.Warning => LogKind.Warning,
            _ => line.Exception == null ? LogKind.Error : LogKind.Exception,
        });
        return new(CacheSize);
    }

    /// A word in brackets. Its colour is six hexadecimal digits, or empty.
    public sealed record LogTag(string TagText, string HexColor = "")
    {
        /// With formatting it is bold and coloured, in the tags that labels read.
        public string GetStringFormat(bool applyFormatting) =>
            !applyFormatting ? ToString() : HexColor == "" ? $"<b>{this}</b>" : $"<color=#{HexColor}><b>{this}</b></color>";

        public override string ToString() => $"[{TagText}]";
    }

    public sealed record LogInfo(LogKind Type, string Msg, string StackTrace)
    {
        public override string ToString() => $"TYPE: {Type} \n\nMESSAGE:\n {Msg} \n\nSTACK TRACE:\n {StackTrace}";
    }
}
