namespace Wendlow;

/// All levels one above the other, the first one at the bottom. The player stands on the line that leads up through them.
public sealed class LevelList : ScrollView
{
    /// Room for the player below the first level, and above the last one.
    const float Below = 260, Above = 120;

    readonly Avatar _traveller = new() { Size = new(120), Anchor = Anchor.Top, Pivot = new(0.5f) };
    readonly ViewportItemViewPool<LevelUpRewardItemView, TierRewardCurrencyTuple> _levelItemViews;
    float _climbed;

    public LevelList(ItemVisualsHandle visuals)
    {
        _levelItemViews = new(Content, () => new(visuals)) { ScrollRect = this, ConstantItemSize = true, Padding = new(Below, Above) };
        _levelItemViews.SetOnItemInited(ShowState);
        Add(_traveller);
    }

    public Picture? Face { set => _traveller.Face = value; }

    /// How many levels the player has climbed, with the part of the next one.
    public float Climbed
    {
        get => _climbed;
        set
        {
            _climbed = value;
            foreach (var row in _levelItemViews.GetVisibleItemViews())
                row.Climbed = value;
        }
    }

    /// So many levels have been celebrated.
    public int Reached { get; set; }

    public Node2D Traveller => _traveller;

    public void Init(IReadOnlyList<TierRewardCurrencyTuple> levels) => _levelItemViews.Init(levels);

    /// Null while it is out of view.
    public LevelUpRewardItemView? RowOf(int tierIndex) => _levelItemViews.GetItemView(tierIndex);

    /// Brings a level to the middle.
    public async Task ScrollToLevel(int tierIndex, float seconds = 0, CancellationToken token = default)
    {
        LayoutNow();
        await ScrollTo(new Vector2(0, DepthOf(tierIndex + 0.5f) - Area.MidY), seconds, token);
        UpdateScroll();
    }

    protected override void LateUpdate() => UpdateScroll();

    void UpdateScroll()
    {
        _levelItemViews.SetViewport();
        // Looking far ahead, the player still sees in which direction she is.
        _traveller.Offset = new(0, -Calc.Clamp(DepthOf(_climbed - 0.5f) - Window.Top, 80, Area.Height - 80));
    }

    /// How far below the upper end of the list so many levels reach.
    float DepthOf(float levels) => Content.Area.Height - Below - levels * LevelUpRewardItemView.RowHeight;

    void ShowState(LevelUpRewardItemView row, int tierIndex)
    {
        row.Climbed = _climbed;
        row.SetState(tierIndex < Reached ? LevelState.Unlocked : tierIndex == Reached ? LevelState.Current : LevelState.Locked);
    }
}
