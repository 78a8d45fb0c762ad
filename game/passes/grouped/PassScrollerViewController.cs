namespace Wendlow;

/// The screen of a grouped pass. Who leaves it with everything claimed ends the season, so that the next one can begin.
public sealed partial class PassScrollerViewController : BasePassViewController<PassScrollerView>
{
    /// A list that would open at its very beginning skips the room above the first row, once that row is reached.
    public const float FirstRowPosition = 60;

    const float NearTop = 5;

    PassEventContentConfig? _passEventContent;
    PassEventData? _passData;

    public BasePassContentViewController ContentViewController { get; set; } = null!;

    int CurrentTier => _passData == null ? 0 : _passEventContent?.GetCurrentTier(_passData.Amount) ?? 0;

    public static bool HasClaimableRewards(PassTierCell? cell) => PassEventContentConfig.HasClaimableRewards(cell);

    public override void Init(FeatureContentTuple featureContentTuple)
    {
        base.Init(featureContentTuple);
        _passEventContent = featureContentTuple.FeatureContent as PassEventContentConfig;
    }

    public override void InitView(PassScrollerView view)
    {
        if (_passEventContent is not { } pass)
        {
            Log.Error("PassScrollerViewController: PassEventContent is null");
            Close();
            return;
        }
        _passData = pass.PassData;
        pass.Init();
        pass.RefreshTierStates();
        view.Init(pass, _passData);
        view.ConfigureRowCallbacks(new(OnTierSelected, OnClaimRequested, OnCellSelected));
        view.ShowUpgrade(GetGroupOnOffer());
        view.InfoButton.Active = pass.HowToPlayViewController != null;
        view.PassUpgradedStateChanger.SetState(pass.AllTierGroupsUnlocked());
        view.CountDown(FeatureContentTuple.Feature);
        UpdateTiersVisuals();
        view.RefreshAllActiveStates();
    }

    public void TriggerOnboarding()
    {
        if (_passEventContent?.HowToPlayViewController is { } pages)
            Stack.Push(pages).Forget();
    }

    /// The first row with something to claim, or else a little before the next goal.
    public int DetermineInitialScrollTier(int currentTierIndex)
    {
        _passEventContent?.RefreshTierStates();
        if (_passEventContent is not { Rows: { Count: > 0 } rows } pass)
            return Math.Max(0, currentTierIndex);
        int InList(int row) => Math.Clamp(row, 0, rows.Count - 1);
        if (FindFirstUnclaimedRowIndex(rows) is not { } unclaimed)
            return InList(pass.GetNextTierIndex(_passData?.Amount ?? 0) - 2);
        var current = InList(currentTierIndex);
        return InList(unclaimed) == current + 1 ? current : InList(unclaimed);
    }

    public int? FindFirstUnclaimedRowIndex(IReadOnlyList<PassTierRowModel>? rows) =>
        CellsOf(rows).FirstOrDefault(cell => IsCellPotentiallyClaimable(cell) && cell.State == PassTierItemState.Unlocked && !IsClaimed(cell))?.RowIndex;

    public bool IsCellPotentiallyClaimable(PassTierCell? cell) => HasClaimableRewards(cell) && OwnsGroupOf(cell!);

    /// False for a pass without any reward.
    public bool AreAllRewardsClaimed() => CellsOf(_passEventContent?.Rows).Where(HasClaimableRewards).ToList() is [_, ..] cells && cells.All(IsClaimed);

    public void TryFinalizePassAndStartNewSeason()
    {
        if (_passEventContent is { } pass && pass.AllTierGroupsUnlocked() && _passData?.Amount >= pass.MaxAmount() && AreAllRewardsClaimed())
            pass.ForceEnd();
    }

    /// Remembers the highest tier that she has seen. The rows are drawn by the view.
    public void UpdateTiersVisuals()
    {
        if (_passEventContent != null && View != null && GetLastUnlockedTier() < CurrentTier)
            SetLastUnlockedTier(CurrentTier);
    }

    public void UpdateTierVisualsAnimated(int latestTierUnlock)
    {
        if (_passEventContent == null || View == null || CurrentTier <= latestTierUnlock)
            return;
        SetLastUnlockedTier(CurrentTier);
        View.PlayUnlockAnimation(latestTierUnlock + 1, CurrentTier);
    }

    /// Whether she has reached rows since she last looked. Nobody asks so far: new rows get no show of their own.
    /// A mark left over from an earlier season may be too high, and is lowered first.
    public bool ShouldDoUnlockAnimation()
    {
        if (_passEventContent == null || _passData == null)
            return false;
        if (GetLastUnlockedTier() > CurrentTier)
            SetLastUnlockedTier(CurrentTier);
        return GetLastUnlockedTier() < CurrentTier;
    }

    public override Task InternalPush(FlowStack stack, PassScrollerView view, CancellationToken token) => RunActions(actions =>
    {
        AddCloseActions(actions, view.CloseButton);
        actions.Add(new FlowAction(view.InfoButton.OnClickAsync, TriggerOnboarding));
        actions.Add(new FlowAction(view.UpgradeButton.OnClickAsync, TriggerUpgrade));
        actions.Add(new FlowAction(view.ContentButton.OnClickAsync, () =>
        {
            ContentViewController.Init(_passEventContent!.AllPassContent);
            return stack.Push(ContentViewController);
        }));
    });

    protected override void TeardownView(PassScrollerView view)
    {
        // When the game closes, all has been saved by now.
        if (!Game.RunToken.IsCancellationRequested)
            TryFinalizePassAndStartNewSeason();
        base.TeardownView(view);
    }

    protected override async Task Show(CancellationToken token)
    {
        if (IsClosing || _passEventContent is not { } pass)
            return;
        var view = View;
        view.EnableView();
        Report("Pass_Open");
        UpdateTiersVisuals();
        await view.LoadView(token);
        view.TierScroller.ScrollPosition = OpeningPosition(view.TierScroller, pass);
        view.RefreshAllActiveStates();
        await Game.Seconds(0.1f, token);
        if (pass.HowToPlayViewController is { } pages)
            await pages.TryShowHowToPlay(Stack, Token, "PassId-" + FeatureContentTuple.ContentId);
        await base.Show(token);
    }

    static IEnumerable<PassTierCell> CellsOf(IEnumerable<PassTierRowModel?>? rows) => (rows ?? []).SelectMany(row => row?.Cells ?? []).OfType<PassTierCell>();

    bool IsClaimed(PassTierCell cell) => _passEventContent?.IsClaimed(cell.RowIndex, cell.GroupId) == true;

    bool OwnsGroupOf(PassTierCell cell) => _passEventContent?.IsGroupUnlocked(cell.GroupId) == true;

    /// A little of the row before stays in view.
    float OpeningPosition(PassTierScrollerViewPool list, PassEventContentConfig pass)
    {
        var position = list.PositionOf(DetermineInitialScrollTier(CurrentTier)) - list.Padding.Top;
        var hasBegun = _passData?.Amount >= pass.GetTierGoals().FirstOrDefault();
        return hasBegun && position < NearTop ? FirstRowPosition : Math.Max(0, position - list.RowHeight / 4);
    }
}
