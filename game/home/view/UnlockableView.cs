namespace Wendlow;

/// Shows something from the moment at which the player has earned it.
public sealed class UnlockableView(UpgradeItemConfig? upgradeItemConfig, BoolStateChanger? stateChanger) : Node
{
    Economy? _listenedTo;
    bool? _currentState;

    /// Hidden until `TempShow`, or until the player wins or loses what unlocks it.
    public void TempHide()
    {
        // The unlock may have been won while this node was off, and coming back must not show what is hidden here.
        UpdateState();
        stateChanger?.SetState(false);
    }

    public void TempShow() => stateChanger?.SetState(true);

    /// Ends what `TempHide` and `TempShow` have done.
    public void Restore()
    {
        UpdateState();
        if (_currentState is { } state)
            stateChanger?.SetStateAnimated(state, this);
    }

    protected override void Appeared()
    {
        if (_listenedTo == null && upgradeItemConfig != null)
            (_listenedTo = EconomyManager.Current)?.RegisterTypedItemUpdatedCallback(upgradeItemConfig, OnItemUpdated);
        UpdateState();
    }

    protected override void Disappeared()
    {
        _listenedTo?.UnregisterTypedItemUpdatedCallback(upgradeItemConfig, OnItemUpdated);
        _listenedTo = null;
    }

    void OnItemUpdated(IEconomyItem item, IItemFactory type) => UpdateState();

    void UpdateState()
    {
        if (stateChanger == null || upgradeItemConfig == null || EconomyManager.Current is not { } economy)
            return;
        var state = economy.AmountOf(upgradeItemConfig) > 0;
        if (_currentState == null)
            stateChanger.SetState(state, force: true);
        else if (state != _currentState)
            stateChanger.SetStateAnimated(state, this);
        _currentState = state;
    }
}
