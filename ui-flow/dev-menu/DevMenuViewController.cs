namespace Vistrel;

/// The developer menu: a floating button that opens tabs, and the buttons that the screen in front offers. A screen offers one like any action:
/// <code>
/// actions.AddDevButton("Win", Win);
/// </code>
public sealed class DevMenuViewController : BaseViewController
{
    static readonly PerRun<DevMenuViewController?> Registered = new(() => null);
    static readonly PerRun<DevMenuViewController> Unseen = new(() => new());

    readonly List<DevMenuItem> _contextButtons = [];
    List<DevMenuTabData> _tabData = [];
    Func<bool>? _menuAvailable;
    DevMenuView? _devMenuView;
    DevMenuWindow? _devMenuWindow;

    public DevMenuViewController()
    {
        WindowViewLoader = ViewLoader.Template(() => new DevMenuWindow(this));
        ViewLoader = WindowViewLoader;
    }

    /// Until a menu has run `Init`, one that nobody sees: waits for its buttons only end with their tokens.
    public static DevMenuViewController Instance
    {
        get => Registered.Value ?? Unseen.Value;
        set => Registered.Value = value;
    }

    public ViewLoader WindowViewLoader { get; set; }
    public ViewLoader ViewLoader { get; set; }
    public IReadOnlyList<DevMenuTabController?> TabControllers { get; set; } = [];
    public bool IsAvailable => _menuAvailable?.Invoke() ?? true;

    /// Without a test the menu is available.
    public void Init(Func<bool>? menuAvailable)
    {
        Registered.Value ??= this;
        _menuAvailable = menuAvailable;
        _tabData = [];
        _contextButtons.Clear();
        foreach (var tab in TabControllers)
            if (tab == null)
                Log.Error("A tab in _tabControllers is null, skipping it.");
            else
                _tabData.Add(tab.GetTabData());
    }

    /// Shows the floating button or takes it away. To be called whenever the test given to `Init` may answer otherwise.
    public void UpdateAvailable()
    {
        var available = IsAvailable;
        // For a player the window is not even made.
        if (available)
            ObtainViews();
        if (!_devMenuWindow.IsAlive())
            return;
        _devMenuWindow.Active = available;
        _devMenuWindow.SetEnabled(available);
    }

    /// Opens the context menu if there is one, and from there the tabs.
    public void Show()
    {
        ObtainViews();
        _devMenuView?.Init(_tabData, []);
        UpdateContextMenu();
        _devMenuWindow?.Show(default).Forget();
        _devMenuView?.Show(default).Forget();
    }

    /// Takes the tabs out of the window, and leaves it as large as it is.
    public void Hide() => _devMenuView?.Hide(default).Forget();

    /// Offers a button for as long as the token lasts.
    public Task WaitForContextButton(string buttonName, CancellationToken token) =>
        WaitForContextItem(used => new DevMenuButtonItem(() => used(true), buttonName), token);

    public Task<bool> WaitForContextToggle(string buttonName, bool currentValue, CancellationToken token) =>
        WaitForContextItem(used => new DevMenuToggleItem(used, () => currentValue, buttonName), token);

    public void UpdateContextMenu()
    {
        // A closed window needs the items too: it opens as large as they are.
        if (_devMenuView != null && (_devMenuView.ContextMenuActive() || _devMenuWindow?.CurrentState == DevMenuWindow.State.Closed))
            _devMenuView.InitContextMenu(_contextButtons);
        _devMenuWindow?.InitContextMenu(_contextButtons);
    }

    /// However often this is called, the menu is updated once a frame.
    public void RequestContextMenuUpdate() => _devMenuView?.RequestContextMenuUpdate();

    void ObtainViews()
    {
        _devMenuView = ViewLoader.GetView<DevMenuView>();
        _devMenuWindow = WindowViewLoader.GetView<DevMenuWindow>();
        if (_devMenuWindow is { Parent: Scene scene } && scene != Scene.Kept)
            _devMenuWindow.MoveTo(Scene.Kept);
        _devMenuView?.SetRefreshContextMenuListener(UpdateContextMenu);
        RequestContextMenuUpdate();
    }

    Task<bool> WaitForContextItem(Func<Action<bool>, DevMenuItem> make, CancellationToken token)
    {
        // No press: a screen passes over what was over before its pass began.
        if (token.IsCancellationRequested)
            return Task.FromResult(false);
        var answer = new TaskCompletionSource<bool>();
        CancellationTokenRegistration cancelling = default;
        DevMenuItem? item = null;
        item = make(value =>
        {
            cancelling.Dispose();
            Withdraw(item!);
            _devMenuWindow?.Hide(default).Forget();
            answer.TrySetResult(value);
        });
        _contextButtons.Add(item);
        RequestContextMenuUpdate();
        cancelling = token.Register(() =>
        {
            Withdraw(item);
            answer.TrySetCanceled(token);
        });
        return answer.Task;
    }

    void Withdraw(DevMenuItem item)
    {
        _contextButtons.Remove(item);
        RequestContextMenuUpdate();
    }
}
