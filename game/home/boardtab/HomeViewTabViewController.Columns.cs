namespace Wendlow;

/// The buttons at the edges of the board: one for each event and offer that runs.
partial class HomeViewTabViewController
{
    const float FoldOutWait = 2, RelayoutDelay = 0.25f;

    readonly List<Func<HUDButton>> _doors = [];
    bool _listens, _initFoldOut;

    // Which contents have a button on which side.
    public ItemVisualsHandle LeftHUDHandle { get; set; } = null!;
    public ItemVisualsHandle RightHUDHandle { get; set; } = null!;

    HUDColumn[] Columns => [View.LeftHUD, View.RightHUD];

    /// The way into a feature that has no schedule: a button that is always there, and opens its `ViewController`.
    public void AddDoor(Func<HUDButton> make) => _doors.Add(make);

    public void EventAvailableChanged(FeatureContentTuple tuple, bool available)
    {
        if (!View.IsAlive())
            return;
        ShowUnlocked();
        ShowButton(tuple, available);
    }

    public void OfferAvailableChanged(FeatureContentTuple tuple, bool available)
    {
        if (View.IsAlive())
            ShowButton(tuple, available && tuple.FeatureContent is OfferFeatureContent { CanPurchase: true });
    }

    /// The column begins folded. Gives its first buttons a moment to come.
    public async Task FoldOutHUDButtons(bool left, float maxWaitTime)
    {
        var column = left ? View.LeftHUD : View.RightHUD;
        await Game.NextFrame(Game.RunToken);
        var since = Game.RealTime;
        while (column.Pool.GetItemViews().Count == 0 && Game.RealTime - since < maxWaitTime)
            await Game.NextFrame(Game.RunToken);
        await Game.NextFrame(Game.RunToken);
        if (!column.Alive)
            return;
        column.Unfold(false);
        var changes = new Newest();
        column.Watcher.OnTransformChildrenChangedAction = () => Relayout(changes.Begin(column)).Forget();

        // A refill changes the children many times over.
        async Task Relayout(Func<bool> isNewest)
        {
            await Game.Seconds(RelayoutDelay, Game.RunToken, Clock.Real);
            if (isNewest())
                column.SetExpanded(column.StateChanger.CurrentState, force: true);
        }
    }

    /// Columns that lie over the board close when she plays on. False when there was none.
    public bool ClearBoard()
    {
        var open = Columns.Where(column => column is { IsOverBoard: true, StateChanger.CurrentState: true }).ToList();
        open.ForEach(column => column.Unfold(false));
        return open.Count > 0;
    }

    /// The schedules keep their listeners, and the page gets its view again at each return.
    void ListenToFeatures()
    {
        if (_listens)
            return;
        _listens = true;
        EventFeatureController.SetOnFeatureAvailableChanged(EventAvailableChanged);
        OfferFeatureController.SetOnFeatureAvailableChanged(OfferAvailableChanged);
        // Some are only for members, and a team can also be left in a popup over the board.
        WendlowManager.TeamsManager.OnTeamJoinedStatusChanged += _ =>
        {
            if (View.IsAlive())
                FillColumns();
        };
    }

    void FoldOnce()
    {
        if (_initFoldOut)
            return;
        _initFoldOut = true;
        FoldOutHUDButtons(left: true, FoldOutWait).Forget();
        FoldOutHUDButtons(left: false, FoldOutWait).Forget();
    }

    void FillColumns()
    {
        List<FeatureContentTuple> running = [.. EventFeatureController.GetActiveFeatures(), .. OfferFeatureController.GetActiveFeatures()];
        running.RemoveAll(tuple => tuple.FeatureContent is OfferFeatureContent { CanPurchase: false });
        foreach (var column in Columns)
        {
            foreach (var button in column.Pool.GetItemViews(running).ToArray())
                SetUp(button);
            column.PutInOrder();
        }

        foreach (var make in _doors.Skip(View.LeftHUD.Doors.Count))
            View.LeftHUD.AddDoor(make());
        foreach (var door in View.LeftHUD.Doors)
        {
            door.Init(_economy);
            door.UpdateNotification();
        }
    }

    void SetUp(HUDButton button)
    {
        button.Init(_economy);
        if (button is CityOfferButtonItemView deal)
            deal.Init(WendlowUserDataManager.GetCurrentCityConfig());
    }

    void ShowButton(FeatureContentTuple tuple, bool available)
    {
        foreach (var (column, handle) in Columns.Zip([LeftHUDHandle, RightHUDHandle]))
        {
            if (handle.GetPrefab(tuple) == null)
                continue;
            if (column.Pool.GetItemViews().FirstOrDefault(button => ReferenceEquals(button.GetItem().Feature, tuple.Feature)) is { } known)
            {
                if (!available)
                    column.Pool.GiveBack(known);
                return;
            }
            if (!available || !tuple.IsUnlocked || column.Pool.GetNewItemView(tuple) is not { } added)
                continue;
            SetUp(added);
            column.PutInOrder();
        }
    }

    void AddColumnActions(FlowStack stack, ForceableFlowActions actions)
    {
        foreach (var column in Columns)
            actions.Add(new FlowAction(column.ToggleButton.OnClickAsync, column.Toggle));
        foreach (var column in Columns)
            actions.Add<HUDButton>(column.Pool.OnItemClickedAsync, button => Open(stack, button, left: column == View.LeftHUD));
        foreach (var door in View.LeftHUD.Doors)
            actions.Add(door.GetType().Name, door.Button.OnClickAsync, () => Open(stack, door, left: true));
    }

    /// Where a button has both, an event's popup and an offer, the offer comes after it on the left, and not at all on the right.
    async Task Open(FlowStack stack, HUDButton button, bool left)
    {
        var tuple = button.GetItem();
        var screen = button.ViewController;
        var isEvent = screen is IGameEventPopupController;
        var isOffer = (tuple.FeatureContent as IOfferFeatureContent)?.GetViewController() is IViewController;
        // How the last period ended comes first: she joins the next one in the rank that she has reached.
        if (tuple.FeatureContent is IQueuedResult and IExpireCollectableFeatureContent ended && ended.IsCollectQueued())
        {
            ended.InitCollect();
            await stack.Push(ended.GetCollectViewController());
        }
        (screen as IGameEventPopupController)?.Init(tuple);
        if (screen is IViewController own && (isEvent || !isOffer))
            await stack.Push(own);
        if (isOffer && (left || !isEvent))
            await stack.PushOffer(tuple);
        if (button.Alive)
            button.UpdateNotification();
        // The list of passes may have led her to the travel pass.
        foreach (var pass in Columns.SelectMany(it => it.Pool.GetItemViews()).OfType<PassHUDButtonItemView>())
            pass.UpdateNotification();
    }
}
