namespace Vistrel;

/// A history that also says how its entries look in a list.
public interface IDevToolsLoggingProvider<TLogInfo> : ILoggingProvider<TLogInfo>
{
    string GetLogBoxContent(TLogInfo logInfo);

    SKColor GetLogBoxColor(TLogInfo logInfo);
}
