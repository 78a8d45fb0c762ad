/*
 * Builds two panels, the list and the details, and switches between them by making one active and
 * the other not. Each appearance returns to the list and rebuilds it from `Provider`; after that
 * it changes only when "Update" is pressed. A box's "View" button leads back here through
 * `ShowLogDetails`, which also remembers the entry for copying.
 */
namespace Vistrel;

/// A console for any history of log entries: a list of them, newest last, and one of them in full.
public abstract class DevToolsLoggingUI<TLogInfo> : Node2D
{
    readonly Label _lastLogsTitleTxt = new() { Style = Fonts.Heading, Grow = 1 };
    readonly Column _logsContainer = new(Gaps.XS);
    readonly TextField _logDetailsTxt = new(new() { Style = Fonts.Small.In(Hues.Ink), Wrap = true, AlignDown = Align.Start }) { ReadOnly = true };
    readonly ScrollView _logsScroll;
    readonly Column _logsPanel, _logDetailsPanel;
    TLogInfo? _selectedLogInfo;

    protected DevToolsLoggingUI()
    {
        _logsScroll = new() { Grow = 1, Content = _logsContainer };
        _logsPanel = Panel(_logsScroll, _lastLogsTitleTxt, Button("Update", () => Run(UpdateLogsCoroutine)), Button("Copy all", CopyAll));
        _logDetailsPanel = Panel(new() { Grow = 1, Content = _logDetailsTxt }, Button("Back", ShowLogsList), Button("Copy", CopyDetails));
    }

    /// <summary>
    /// Must make a new box on each call, because an update destroys the boxes of the one before.
    /// </summary>
    public Func<DevToolsLogBox> LogBoxPrefab { get; init; } = () => new();

    protected abstract IDevToolsLoggingProvider<TLogInfo> Provider { get; }

    public void ShowLogsList()
    {
        _logsPanel.Active = true;
        _logDetailsPanel.Active = false;
        _selectedLogInfo = default;
    }

    public void ShowLogDetails(TLogInfo logInfo)
    {
        _logsPanel.Active = false;
        _logDetailsPanel.Active = true;
        _selectedLogInfo = logInfo;
        _logDetailsTxt.Text = Provider.GetLogContent(logInfo);
    }

    /// <summary>
    /// Copies the entry's own `ToString`, not the text on the panel, so the two can differ: a
    /// `LogInfo` also names its type here. With no entry selected, a null gives an empty text.
    /// </summary>
    public void CopyDetails() => CopyToClipboard($"{_selectedLogInfo}");

    public void CopyAll() => CopyToClipboard(string.Join("\n\n", Provider.LogsCache));

    public void CopyToClipboard(string str) => Clipboard.Text = str;

    protected override void Awake() => _lastLogsTitleTxt.Text = $"Last {Provider.LogsCacheSize} logs";

    protected override void Appeared()
    {
        ShowLogsList();
        Run(UpdateLogsCoroutine);
    }

    /// Shows the history as it is now, and scrolls to its newest entry.
    protected virtual async Task UpdateLogsCoroutine(CancellationToken token)
    {
        // Goes through a copy of the list, so that boxes can leave the container meanwhile.
        // Nothing is awaited between clearing and filling, so another update on the same thread
        // cannot begin halfway and mix its boxes in.
        foreach (var box in _logsContainer.Children.ToArray())
            box.Destroy();
        foreach (var entry in Provider.LogsCache)
            _logsContainer.Add(LogBoxPrefab()).Set(Provider.GetLogBoxContent(entry), Provider.GetLogBoxColor(entry), this, entry);
        // The scroll position is set only when the frame in which the boxes changed is over.
        await Game.EndOfFrame(token);
        _logsScroll.Position = Vector2.Zero;
    }

    static PushButton Button(string text, Action press)
    {
        var button = new PushButton(text, Hues.Info) { Size = new(220, 84) };
        button.Clicked += press;
        return button;
    }

    Column Panel(ScrollView body, params Node2D[] head) =>
        Add(new Column(Gaps.S) { Children = [new Row(Gaps.S) { Align = Align.Center, Children = head }, body] });
}
