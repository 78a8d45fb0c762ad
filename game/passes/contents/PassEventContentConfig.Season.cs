/*
 * Turns her points, owned groups and claimed rewards into a state for each cell of the ladder, and
 * carries the pass from one season to the next. Her side lives in `PassEventData`, which the
 * economy stores; the cells only mirror it, so `UpdateTierStates` has to run after her data
 * changes. `Activate` counts a new season and wipes her data. `Deactivate` wipes it too and leaves
 * the season number under `ExpiryKey`, from where `InitCollect` hands it to the popup.
 */
namespace Wendlow;

/// What she owns and has claimed, and how a season begins and ends.
partial class PassEventContentConfig
{
    Action<string>? _forceEndListener;

    public PassScrollerViewController? PassViewController { get; set; }
    public HowToPlayViewController? HowToPlayViewController { get; set; }
    public PassExpireViewController? ExpiredViewController { get; set; }

    public override Type ItemTransactorType => typeof(PassEventDataTransactor);
    public PassEventData? PassData => Economy.GetItem(this) as PassEventData;

    public static bool GroupRequiresUnlock(PassTierGroup? group) => group?.UnlockPrice is { ItemTypeName.Length: > 0, Amount: > 0 };

    public static bool HasClaimableRewards(PassTierCell? cell) => cell?.Rewards?.Items?.Exists(line =>
        line is { Amount: > 0, ItemTypeName.Length: > 0 }
            && !line.ItemTypeName.Equals(RemoteJsonBundleLineItem.Empty, StringComparison.OrdinalIgnoreCase)) == true;

    /// <summary>
    /// The state is as old as the last `UpdateTierStates`, so the claim is looked up again in her
    /// data.
    /// </summary>
    public static bool IsCellClaimable(PassEventContentConfig? passContent, PassTierCell? cell) =>
        passContent != null && cell is { State: PassTierItemState.Unlocked } && !passContent.IsClaimed(cell.RowIndex, cell.GroupId)
            && HasClaimableRewards(cell);

    public override IEconomyItem Create(int amount) => new PassEventData(amount, TypeName);

    public override BaseViewController GetViewController() => PassViewController ?? base.GetViewController();

    /// <summary>
    /// Saves the group but leaves the cells as they are; `RefreshTierStates` has to follow before
    /// they open.
    /// </summary>
    public void UnlockGroup(string groupId) => PassData?.SetTierOwned(groupId);

    public List<string> GetOwnedGroups() => [.. PassData?.OwnedTiers ?? []];

    public bool IsGroupUnlocked(string? groupId) => string.IsNullOrEmpty(groupId) || PassData?.IsTierOwned(groupId) == true;

    public List<PassTierGroup> GetTierGroupsWithPrice() => PassTierGroups.FindAll(GroupRequiresUnlock);

    /// <summary>
    /// A pass without priced groups counts as fully unlocked, but only once she has data.
    /// </summary>
    public bool AllTierGroupsUnlocked() => PassData != null && GetTierGroupsWithPrice().TrueForAll(group => IsGroupUnlocked(group.GroupName));

    /// <summary>
    /// Row 3 of the group Free gives `3_Free`. The keys are saved with her data, so a changed form
    /// or a renamed group would lose her claims.
    /// </summary>
    public string GetClaimKey(int row, string? groupId) => $"{row}_{groupId}";

    public bool IsClaimed(int row, string? groupId) => PassData?.IsRewardClaimed(GetClaimKey(row, groupId)) == true;

    public void SetClaimed(int row, string? groupId)
    {
        if (PassData is not { } data || IsClaimed(row, groupId))
            return;
        data.SetRewardClaimed(GetClaimKey(row, groupId));
        UpdateTierStates();
    }

    /// <summary>
    /// Goes through `Built`, because `UpdateTierStates` does nothing while the ladder is not built.
    /// </summary>
    public void Init() => Built.UpdateTierStates();

    public void RefreshTierStates() => UpdateTierStates();

    public void UpdateTierStates()
    {
        if (_cacheDirty)
            return;
        // Without data no row is reached and all cells are locked. With rows complete at 10 and 30
        // points, 15 points give 0: row 0 can open, row 1 stays locked.
        var current = PassData is { } data ? GetCurrentTier(data.Amount) : -1;
        foreach (var cell in _cellLookup.Values)
        {
            // The first column asks for nothing unless it has a price.
            var isOpen = IsGroupUnlocked(cell.GroupId) || cell.ProgressIndex >= 0 && !GroupRequiresUnlock(cell.Group);
            // Claimed is asked first, so a reward that she has taken stays taken whatever the
            // points and groups say.
            cell.State = IsClaimed(cell.RowIndex, cell.GroupId) ? PassTierItemState.Claimed
                : isOpen && current >= cell.RowIndex ? PassTierItemState.Unlocked
                : PassTierItemState.Locked;
        }
    }

    /// Counted from her data and not from the states of the cells, which may still be missing.
    public override int GetNotificationCount() => PassData is not { } data
        ? 0
        : Rows.TakeWhile(row => row.CumulativeGoal <= data.Amount).SelectMany(row => row.Cells)
            .Count(cell => !IsClaimed(cell.RowIndex, cell.GroupId) && HasClaimableRewards(cell) && IsGroupUnlocked(cell.GroupId));

    public override (string? Text, bool Shown) GetNotificationAlert() => PassData == null ? (null, false) : base.GetNotificationAlert();

    public override void Activate(IFeature feature)
    {
        WendlowUserDataManager.IncreasePassSeason(TypeName);
        ResetEvent();
    }

    /// A season that she never saw ends without a word.
    public override void Deactivate(long timestamp)
    {
        ResetEvent();
        // The presence of this number is what queues the popup. The reset leaves the season count
        // alone, so it is still that of the season now ending.
        if (ExpiredViewController != null && IsUnlocked)
            Preferences.Player.Set(ExpiryKey(), WendlowUserDataManager.GetPassSeason(TypeName));
    }

    /// The groups that she has bought go too.
    public void ResetEvent()
    {
        ClearCache();
        PassData?.ClearData();
    }

    public override string ExpiryKey() => $"PassToExpire{TypeName}";

    public override IViewController GetCollectViewController() => ExpiredViewController!;

    public override void InitCollect()
    {
        if (IsCollectQueued() && IsUnlocked)
            ExpiredViewController?.Init(Preferences.Player.Int(ExpiryKey()));
    }

    public void SetForceEndListener(Action<string> forceEndListener) => _forceEndListener = forceEndListener;

    public void ForceEnd() => _forceEndListener?.Invoke(ContentId);
}
