/*
 * CreateContent makes a row of two buttons above a group of log lines. The group shares the list
 * in _messageItems, so Reload can swap the lines in place, mark the group dirty and refresh the
 * tab. Reload counts on CreateContent having run.
 */
namespace Vistrel;

/// The last lines of the log, as they were when somebody last asked.
public sealed class ConsoleDevMenuTabController : DevMenuTabController
{
    List<DevMenuItem> _messageItems = [];
    DevMenuItem? _messageContainerItem;
    OlvixLoggerUIProvider? _olvixLoggerUIProvider;

    public ConsoleDevMenuTabController() => Name = "Console";

    public void Init() => _olvixLoggerUIProvider = new();

    public override List<DevMenuItem> CreateContent()
    {
        if (_olvixLoggerUIProvider == null)
            Init();
        _messageItems = [.. Messages()];
        _messageContainerItem = new DevMenuLayoutItem(DevMenuLayoutItem.LayoutType.Vertical, "Messages", _messageItems);
        DevMenuItem[] buttons = [new DevMenuButtonItem(ClearLogs, "Clear logs"), new DevMenuButtonItem(Reload, "Refresh")];
        return [new DevMenuLayoutItem(DevMenuLayoutItem.LayoutType.Horizontal, buttons), _messageContainerItem];
    }

    IEnumerable<DevMenuItem> Messages() =>
        _olvixLoggerUIProvider!.LogsCache.Select(entry => new DevMenuLabelItem(entry.ToString, () => DevMenuLabelItem.SmallSize));

    void ClearLogs()
    {
        OlvixLogger.ClearCache();
        Reload();
    }

    void Reload()
    {
        // Emptied and refilled, not replaced, because the group holds this very list.
        _messageItems.Clear();
        _messageItems.AddRange(Messages());
        // Unmarked, the group's view would refresh only the lines it already shows.
        _messageContainerItem!.SetDirty(true);
        TabData?.Refresh();
    }
}
