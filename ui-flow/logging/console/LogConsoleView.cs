namespace Vistrel;

/// The game's own log in a console, on a card.
public sealed class LogConsoleView : StockDialogView
{
    public LogConsoleView() => Popup = new("Log") { Children = [new Console { Height = 1400 }] };

    public Button CloseButton => Popup.Close;

    sealed class Console : DevToolsLoggingUI<OlvixLogger.LogInfo>
    {
        protected override IDevToolsLoggingProvider<OlvixLogger.LogInfo> Provider { get; } = new OlvixLoggerUIProvider();
    }
}
