/*
 * Lays out one row of the pass: a cell for each group, separators between them, and a disc with
 * the goal. Init stores the row, rebuilds the cells from two pools that share one container, and
 * then sets states and places the disc; RefreshCellView only renews colours and states. Clicks go
 * from a cell's buttons through the Handle methods to the callbacks given to Configure. Darken,
 * ColumnPadding and FirstGroupShade are also used for the header strip, which keeps it in line
 * with the rows.
 */
namespace Wendlow;

/// One row of a grouped pass: the points that it takes, and a cell for each group. The list uses it again for other rows.
public sealed class PassTierRowCellView : ScrollerCellView<PassTierRowModel>
{
    public const float RowHeight = 192;
    public const float FirstGroupShade = 0.2f;

    const float Rim = 12, GoalRoom = 116;

    readonly RoundedImage _background = new() { CornerRadius = Radii.Card };
    readonly Row _groupsContainer = new();
    readonly Image _passIcon = new() { DieCut = true, Solid = false, Size = new(52), Anchor = Anchor.Top, Pivot = new(0.5f, 0.3f) };
    readonly Node2D _tierGoalLeftAnchor = new() { Anchor = Anchor.FillLeft, Width = GoalRoom + Rim };
    readonly Node2D _tierGoalSeparatorAnchor = new() { Anchor = Anchor.FillDown, Width = GoalRoom };
    readonly ItemVisualsHandle _visualsHandle;
    readonly ItemViewPool<PassTierGroupView> _groupViewPool;
    readonly ItemViewPool<TierGroupHeaderItemView> _separatorPool;
    PassTierRowViewCallbacks _callbacks;

    public PassTierRowCellView(ItemVisualsHandle visuals)
    {
        _visualsHandle = visuals;
        GroupViewPrefab = () => new(visuals);
        // The pools ask for the two prefabs only when they need a new view, so a prefab set in an
        // object initializer, after this constructor, still counts.
        _groupViewPool = new(_groupsContainer, NewGroupView);
        _separatorPool = new(_groupsContainer, () => SeparatorPrefab!());
        Height = RowHeight;
        TierGoalText.Add(_passIcon);
        _tierGoalLeftAnchor.Add(TierGoalText);
        Children = [_background, _groupsContainer, _tierGoalLeftAnchor, _tierGoalSeparatorAnchor];
    }

    public Func<PassTierGroupView>? GroupViewPrefab { get; init; }
    public Func<TierGroupHeaderItemView>? SeparatorPrefab { get; init; } = TierGroupHeaderItemView.Spacer;
    public NumberDisc TierGoalText { get; } = new() { Anchor = Anchor.Center, Offset = new(0, -Gaps.S) };
    public PassTierRowModel? Data { get; private set; }
    /// <summary>
    /// -1 while the view has no row.
    /// </summary>
    public int RowIndex => Data?.RowIndex ?? -1;

    /// Less bright, with the same hue. `amount` is 0 to 1.
    public static SKColor Darken(SKColor color, float amount)
    {
        // The part of each channel that stays: an amount of 0.2 leaves 0.8, so 200 becomes 160.
        // Amounts outside 0 to 1 are clamped, and alpha is not touched.
        var left = 1 - Math.Clamp(amount, 0, 1);
        byte Dim(byte channel) => (byte)MathF.Round(channel * left);
        return new(Dim(color.Red), Dim(color.Green), Dim(color.Blue), color.Alpha);
    }

    /// The room round the columns. Between two of them the goal stands in the middle, otherwise at the left.
    public static Edges ColumnPadding(int groups) => new(groups == 2 ? Rim : GoalRoom + Rim, Rim, Rim, Rim);

    public override void Init(PassTierRowModel? data, int index)
    {
        Data = data;
        TierGoalText.Text = data?.CumulativeGoal.ToString() ?? "";
        _passIcon.Picture = _visualsHandle.GetVisualConfig(data?.Content)?.Icon;
        TintBackground();
        // Missing cells are dropped, and a null row gives no cells, so the pools then show none.
        RebuildGroupViews([.. data?.Cells?.OfType<PassTierCell>() ?? []]);
    }

    public override void RefreshCellView()
    {
        TintBackground();
        UpdateGroupStates();
    }

    /// The buttons ask for the callbacks at each click, so they need no new listeners.
    public void Configure(PassTierRowViewCallbacks callbacks) => _callbacks = callbacks;

    public void UpdateGroupStates()
    {
        foreach (var view in _groupViewPool.GetItemViews())
        {
            // A row without content counts as not for sale, since null is not equal to false. The
            // cell is there because RebuildGroupViews hands it out before the states are set.
            view.SetForSale(Data?.Content?.IsGroupUnlocked(view.Cell!.GroupId) == false);
            view.SetState(view.Cell!.State);
        }
        // Gold as soon as the points reach the row's goal exactly; without pass data it stays
        // quiet.
        TierGoalText.Tone = Data is { Content.PassData: { } pass } && pass.Amount >= Data.CumulativeGoal ? Hues.Gold : Hues.Quiet;
    }

    /// <summary>
    /// Null if this row does not show the cell, which callers use to look elsewhere.
    /// </summary>
    public PassTierGroupView? GetItemView(PassTierCell? cell) => _groupViewPool.GetItemViews().FirstOrDefault(view => view.Cell == cell);

    /// <summary>
    /// Before Configure has run there is no callback, and a click does nothing.
    /// </summary>
    public void HandleGroupSelected(PassTierCell cell) => _callbacks.OnTierSelected?.Invoke(this, cell);

    public void HandleClaim(PassTierCell cell) => _callbacks.OnClaim?.Invoke(this, cell);

    public void HandleMultiItem(PassTierCell cell) => _callbacks.OnCellSelected?.Invoke(this, cell);

    void TintBackground()
    {
        // Without content the colour of the row shown before stays.
        if (Data?.Content is { } pass)
            _background.Color = pass.GetMainColor();
    }

    void RebuildGroupViews(PassTierCell[] cells)
    {
        if (GroupViewPrefab == null)
            Log.Warning("PassTierRowCellView: Unable to spawn PassTierGroupView because prefab or container is missing.");
        if (SeparatorPrefab == null && cells.Length > 1)
            Log.Warning("PassTierRowCellView: Unable to spawn separator because prefab or container is missing.");
        var groups = _groupViewPool.GetItemViews(GroupViewPrefab == null ? 0 : cells.Length);
        // One separator fewer than groups, and never below zero for an empty row.
        var separators = _separatorPool.GetItemViews(SeparatorPrefab == null ? 0 : Math.Max(0, groups.Count - 1));
        foreach (var (i, view) in groups.Index())
        {
            view.InitFromCell(cells[i]);
            if (Data?.Content is { } pass)
                view.BackgroundImage.Color = Darken(pass.GetSecondaryColor(), i == 0 ? FirstGroupShade : 0);
        }
        foreach (var (i, separator) in separators.Index())
        {
            // Puts the separators at the odd places. Three cells and two separators start as C C C
            // S S; moving the first to 1 and the second to 3 gives C S C S C. This works only in
            // rising order, because each move shifts the views behind it.
            separator.MoveToIndex(2 * i + 1);
            if (Data?.Content is { } pass)
                separator.SetColor(pass.GetMainColor());
        }
        // Must follow the loop over the groups, as it reads the cell of each view.
        UpdateGroupStates();
        PlaceGoal(groups.Count);
    }

    PassTierGroupView NewGroupView()
    {
        var view = GroupViewPrefab!();
        // Added once for each view made. The cell is read at the click and not captured, so a view
        // used again reports the cell that it shows now.
        view.ClaimButton.Clicked += () => HandleClaim(view.Cell!);
        view.SelectButton.Clicked += () => HandleGroupSelected(view.Cell!);
        return view;
    }

    void PlaceGoal(int groupCount)
    {
        // One disc serves both places: between the columns for two groups, at the left for any
        // other number. Only the chosen anchor stays active.
        var target = groupCount == 2 ? _tierGoalSeparatorAnchor : _tierGoalLeftAnchor;
        _tierGoalLeftAnchor.Active = target == _tierGoalLeftAnchor;
        _tierGoalSeparatorAnchor.Active = target == _tierGoalSeparatorAnchor;
        _groupsContainer.Padding = ColumnPadding(groupCount);
        // A row used again with the same number of groups leaves the disc where it is.
        if (TierGoalText.Parent != target)
            TierGoalText.MoveTo(target);
    }
}
