using Serilog;
using Serilog.Core;
using Serilog.Debugging;
using Serilog.Events;

namespace Engine;

/// Keeps the log on disk, a file a day, for the last week of play.
public sealed class LogFile : IDisposable
{
    readonly Logger _file;
    volatile bool _isBroken;

    public LogFile()
    {
        SelfLog.Enable(_ => _isBroken = true);
        _file = new LoggerConfiguration()
            .MinimumLevel.Verbose()
            .WriteTo.File(
                Path.Combine(Files.Data, "logs", "game-.log"),
                outputTemplate: "{Timestamp:HH:mm:ss.fff} {Level:u3} {Message:lj}{NewLine}{Exception}",
                rollingInterval: RollingInterval.Day,
                retainedFileCountLimit: 7)
            .CreateLogger();
        Log.Written += Write;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        _file.Dispose();
    }

    void Write(LogLine line)
    {
        var level = line.Level switch
        {
            LogLevel.Info => LogEventLevel.Information,
            LogLevel.Warning => LogEventLevel.Warning,
            _ => LogEventLevel.Error,
        };
        // The text goes in as a value: braces in it are no places to fill.
        _file.Write(level, line.Exception, "{Tag}{Text}", line.Tag == "" ? "" : line.Tag + ": ", line.Text);
        // Where no file can be written, the terminal hears what is wrong.
        if (_isBroken && line.Level != LogLevel.Info)
            Console.Error.WriteLine(line);
    }
}
