namespace Engine;

/// The only door to the log. The file on disk listens to `Written`, a screen for developers or a test to its loop's `Logged`.
public static class Log
{
    /// Raised on the thread that writes.
    public static event Action<LogLine>? Written;

    public static void Info(string text, string tag = "") => Write(new(LogLevel.Info, text, null, tag));

    public static void Warning(string text, string tag = "") => Write(new(LogLevel.Warning, text, null, tag));

    public static void Error(string text, Exception? exception = null, string tag = "") => Write(new(LogLevel.Error, text, exception, tag));

    static void Write(LogLine line)
    {
        if (GameLoop.Exists)
            GameLoop.Current.Tell(line);
        Written?.Invoke(line);
    }
}

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

public sealed record LogLine(LogLevel Level, string Text, Exception? Exception, string Tag)
{
    public override string ToString() => $"{Level}: {(Tag == "" ? "" : Tag + ": ")}{Text}{(Exception == null ? "" : "\n" + Exception)}";
}
