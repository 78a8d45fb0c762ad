/*
 * Keeps no entries itself: each read of `LogsCache` has `OlvixLogger` build a new list, which
 * later log lines do not change.
 */
namespace Vistrel;

/// The log's last lines as a console shows them.
public sealed class OlvixLoggerUIProvider : IDevToolsLoggingProvider<OlvixLogger.LogInfo>
{
    static readonly SKColor WarningColor = new(255, 235, 4);

    public int MaxLogMessageLength => 160;
    public int LogsCacheSize => OlvixLogger.CacheSize;
    public List<OlvixLogger.LogInfo> LogsCache => OlvixLogger.LogsCache;

    /// <summary>
    /// A message of 160 characters stays whole; one of 161 is cut to 160 and gets three dots.
    /// </summary>
    public string GetLogBoxContent(OlvixLogger.LogInfo logInfo) =>
        logInfo.Msg.Length <= MaxLogMessageLength ? logInfo.Msg : logInfo.Msg[..MaxLogMessageLength] + "...";

    /// <summary>
    /// `OnLogMessageReceived` leaves warnings out, so only those given straight to `CacheLog` show
    /// in yellow.
    /// </summary>
    public SKColor GetLogBoxColor(OlvixLogger.LogInfo logInfo) => logInfo.Type switch
    {
        OlvixLogger.LogKind.Error or OlvixLogger.LogKind.Exception => SKColors.Red,
        OlvixLogger.LogKind.Warning => WarningColor,
        _ => SKColors.White,
    };

    public string GetLogContent(OlvixLogger.LogInfo logInfo) => $"\n\nMESSAGE:\n{logInfo.Msg}\n\nSTACK TRACE:\n{logInfo.StackTrace}";
}
