namespace Wendlow;

/// All levels one above the other, the first one at the bottom. The player stands on the line that leads up through them.
public sealed class LevelList : ScrollerViewPool<LevelUpRewardItemView, TierRewardCurrencyTuple>
{
    /// Room for the player below the first level, and above the last one.
    const float Below = 260, Above = 120;

    readonly Avatar _traveller = new() { Size = new(120), Anchor = Anchor.Top, Pivot = new(0.5f) };
    float _climbed;

    public LevelList(ItemVisualsHandle visuals) : base(() => new(visuals))
    {
        Padding = new(0, Above, 0, Below);
        Extra.Add(_traveller);
        Scrolled += PlaceTraveller;
    }

    public Picture? Face { set => _traveller.Face = value; }

    /// How many levels the player has climbed, with the part of the next one.
    public float Climbed
    {
        get => _climbed;
        set
        {
            _climbed = value;
            foreach (var row in CellViews)
                row.Climbed = value;
            PlaceTraveller();
        }
    }

    /// So many levels have been celebrated.
    public int Reached { get; set; }

    public Node2D Traveller => _traveller;

    /// Null while it is out of view.
    public LevelUpRewardItemView? RowOf(int tierIndex) => CellAt(RowNumber(tierIndex)) as LevelUpRewardItemView;

    /// Brings a level to the middle.
    public Task ScrollToLevel(int tierIndex, float seconds = 0, CancellationToken token = default) =>
        JumpTo(Math.Clamp(RowNumber(tierIndex), 0, CellsData.Count - 1), inView: 0.5f, inCell: 0.5f, seconds, token);

    protected override void OnCellVisibleAction(int index, LevelUpRewardItemView row, TierRewardCurrencyTuple level)
    {
        base.OnCellVisibleAction(index, row, level);
        row.Climbed = _climbed;
        row.SetState(level.TierIndex < Reached ? LevelState.Unlocked : level.TierIndex == Reached ? LevelState.Current : LevelState.Locked);
    }

    protected override void Arranged()
    {
        base.Arranged();
        PlaceTraveller();
    }

    int RowNumber(int tierIndex) => CellsData.Count - 1 - tierIndex;

    void PlaceTraveller()
    {
        var ground = PositionOf(CellsData.Count);
        var place = ground - (_climbed - 0.5f) * LevelUpRewardItemView.RowHeight - ScrollPosition;
        // Looking far ahead, the player still sees in which direction she is.
        _traveller.Offset = new(0, -Calc.Clamp(place, 80, Area.Height - 80));
    }
}
