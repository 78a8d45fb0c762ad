/*
 * Keeps one selected index over the usable tabs and turns it into a shown page. InitView drops the
 * unusable tabs and starts loading the rest; Activate shows the selected one through SwitchToTab,
 * and clicks take the same way. SetActiveTab and FollowBadge merely move the index, so the page
 * changes with the next switch. Clicks are heard twice: by the actions of AddActions, and by
 * HearTabs, which notes them in _wantedTab for the next AddActions. Clear, not Deactivate, puts
 * the page away.
 */
namespace Wendlow;

/// The shop among the places of the home screen. All its pages are loaded together, and one of them is shown.
public sealed class ShopTabViewController : TabController<ShopTabView>, INotificationProvider
{
    /// The page to which the counter of cash leads.
    public const string TopUpTab = "TopUp/Title";

    public const string ReminderKey = "SHOP_OFFERS_PUSH";

    const int ReminderHour = 18;

    readonly List<BaseContainerFragmentViewController> _loadedFragments = [];
    List<ShopSubTabData> _resolvedSubTabs = [];
    BaseContainerFragmentViewController? _activeFragment;
    int _selectedTabIndex;
    /// <summary>
    /// Set by SetActiveTab and reset by Activate; while it holds, FollowBadge leaves the index
    /// alone.
    /// </summary>
    bool _isAskedFor;

    /// The page that she has clicked while a purchase was still being shown.
    int? _wantedTab;
    CancellationTokenSource? _hearing;

    public IReadOnlyList<ShopSubTabData?> ShopSubTabs { get; set; } = [];
    public PlayerHUDController HUDController { get; set; } = null!;

    public override string Notification => GetNotificationAlert() is ({ } text, true) ? text : "";

    /// <summary>
    /// Button i has to belong to resolved tab i, since an index found among the buttons is used for
    /// the tabs as well.
    /// </summary>
    IReadOnlyList<ShopSubTabItemView> Buttons => View.TabButtons.GetItemViews();
    IEnumerable<INotificationProvider> Providers => _loadedFragments.OfType<INotificationProvider>();

    /// The first page that has a word to say, or else the first that counts something.
    INotificationProvider? Calling => Providers.FirstOrDefault(Speaks) ?? Providers.FirstOrDefault(page => page.GetNotificationCount() > 0);

    public override async Task Load(FlowStack stack, CancellationToken token)
    {
        await base.Load(stack, token);
        PushManager.SchedulePush(ReminderKey, Terms.Get("ShopOffersPush"), DeviceClock.Local.Date.AddDays(1).AddHours(ReminderHour), [24, 48, 72]);
    }

    public override void InitView(ShopTabView view)
    {
        // Empty entries and tabs without a controller go here, which is why the rest of the class
        // may use ViewController without a check.
        _resolvedSubTabs = [.. ShopSubTabs.OfType<ShopSubTabData>().Where(tab => tab.ViewController != null)];
        foreach (var tab in _resolvedSubTabs.Where(tab => string.IsNullOrWhiteSpace(tab.TabName)))
            tab.TabName = tab.ViewController!.Name;
        _selectedTabIndex = Clamped(_selectedTabIndex);
        _loadedFragments.Clear();
        // Tabs may share a controller, and a shared one must be loaded and counted for the badge
        // once.
        _loadedFragments.AddRange(_resolvedSubTabs.Select(tab => tab.ViewController!).Distinct());
        foreach (var fragment in _loadedFragments)
        {
            fragment.SetContainer(view.ViewContainer);
            // Not awaited, so the buttons are ready while the pages still load.
            Guard.Call(() => fragment.Load(Stack, Token).Forget());
        }
        view.TabButtons.SetForEach(_resolvedSubTabs, (tab, button) => button.Init(tab));
        view.SelectableItemViewGroup.SetSelectables(Buttons.Select(button => button.Button));
        SelectButton();
    }

    public override async Task Unload(CancellationToken token)
    {
        // Goes over a copy, because the list could be changed during an await.
        foreach (var fragment in _loadedFragments.ToArray())
            await fragment.Unload(token);
        _loadedFragments.Clear();
        _resolvedSubTabs = [];
        _activeFragment = null;
        await base.Unload(token);
    }

    public override Task Activate(CancellationToken token)
    {
        _isAskedFor = false;
        HUDController.SetShopMode(true);
        // Ends the listener of an earlier visit, so that two of them do not write to _wantedTab.
        _hearing?.Cancel();
        _hearing = CancellationTokenSource.CreateLinkedTokenSource(Token);
        HearTabs(_hearing.Token).Forget();
        return SwitchToTab(_selectedTabIndex, token);
    }

    public override Task Deactivate(CancellationToken token)
    {
        HUDController.SetShopMode(false);
        _hearing?.Cancel();
        return Task.CompletedTask;
    }

    public override Task Clear(CancellationToken token)
    {
        // The field is emptied first, or SwitchToTab would take the same page for shown at the
        // next visit and not activate it.
        var leaving = _activeFragment;
        _activeFragment = null;
        return leaving?.Deactivate(token) ?? Task.CompletedTask;
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        if (_resolvedSubTabs.Count == 0)
            return;
        foreach (var button in Buttons)
            button.UpdateNotification();
        // A click that the actions have handled has moved the index already and is passed over
        // here, as is -1 for an unknown button.
        if (_wantedTab is >= 0 and var wanted && wanted != _selectedTabIndex)
            actions.Add(new FlowAction(end => Game.NextFrame(end), () => SwitchToTab(wanted, token)));
        _wantedTab = null;
        actions.Add(View.TabButtons.OnItemClickedAsync, button =>
            Buttons.ToList().IndexOf(button) is >= 0 and var index ? SwitchToTab(index, token) : Task.CompletedTask);
        _selectedTabIndex = Clamped(_selectedTabIndex);
        _resolvedSubTabs[_selectedTabIndex].ViewController!.AddActions(stack, containingController, actions, token);
    }

    /// Chooses the page with which the shop opens next. An unknown name means the first one.
    public void SetActiveTab(string tabName)
    {
        // Without a match this stores -1, which Clamped later turns into 0. The names are those
        // that InitView has resolved.
        _selectedTabIndex = _resolvedSubTabs.FindIndex(tab => tab.TabName == tabName);
        _isAskedFor = true;
    }

    /// The shop opens next with the page whose badge calls her, if there is one and she has not asked for another.
    public void FollowBadge()
    {
        if (!_isAskedFor && Calling is { } page)
            _selectedTabIndex = _resolvedSubTabs.FindIndex(tab => tab.ViewController == page);
    }

    public async Task SwitchToTab(int targetIndex, CancellationToken token)
    {
        if (_resolvedSubTabs.Count == 0)
            return;
        _selectedTabIndex = Clamped(targetIndex);
        var tab = _resolvedSubTabs[_selectedTabIndex];
        var next = tab.ViewController!;
        SelectButton();
        View.ShowHeader(tab);
        // The button and the header are up to date by now; a page that is already shown needs no
        // second activation.
        if (_activeFragment == next)
            return;
        // The others go before the new page comes. With a shared controller this order matters: it
        // is deactivated for the other tab and then activated for this one.
        foreach (var other in _resolvedSubTabs.Where(other => other != tab).ToArray())
            await other.ViewController!.Deactivate(token);
        _activeFragment = next;
        await next.Activate(token);
    }

    /// The first word that a page has to say, or else the sum of their counts.
    public (string? Text, bool Shown) GetNotificationAlert() =>
        Providers.FirstOrDefault(Speaks)?.GetNotificationAlert() ?? (GetNotificationCount() is > 0 and var count ? ($"{count}", true) : ("", false));

    public int GetNotificationCount() => Providers.Sum(page => page.GetNotificationCount());

    /// <summary>
    /// Both halves count: ("New", true) speaks, while ("New", false) and ("", true) do not.
    /// </summary>
    static bool Speaks(INotificationProvider page) => page.GetNotificationAlert() is ({ Length: > 0 }, true);

    async Task HearTabs(CancellationToken token)
    {
        // The loop has no exit of its own and relies on the await to end it when _hearing is
        // cancelled.
        while (true)
            _wantedTab = Buttons.ToList().IndexOf(await View.TabButtons.OnItemClickedAsync(token));
    }

    /// <summary>
    /// With three tabs 7 becomes 2 and -1 becomes 0. Without tabs the upper bound would be -1, and
    /// Math.Clamp throws when it lies below the lower one; hence the Max.
    /// </summary>
    int Clamped(int index) => Math.Clamp(index, 0, Math.Max(_resolvedSubTabs.Count - 1, 0));

    void SelectButton() => View.SelectableItemViewGroup.SetSelected(Buttons.ElementAtOrDefault(_selectedTabIndex)?.Button);
}
