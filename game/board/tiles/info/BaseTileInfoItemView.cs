namespace Wendlow;

/// A bubble with a tile's name and what it is for. It stays over the tile while the board is moved.
public class BaseTileInfoItemView : Node2D, IItemView<TileData>
{
    const float BubbleWidth = 460, TailLength = 36;

    readonly Label _questionOfTheDay = new()
    {
        Text = Terms.Get("DailyQuestionStreak/Push0"),
        Style = Fonts.Label,
        Wrap = true,
        Align = Align.Center,
        Active = false,
    };

    // Only the last display takes the bubble away.
    readonly Newest _displays = new();
    Routine? _display;
    Vector3 _tile;
    bool _hangs;

    public BaseTileInfoItemView(BoardGameTileType tileType)
    {
        TileType = tileType;
        Active = false;
        Anchor = Anchor.Center;
        Size = default;
        TitleText.Text = Terms.Get($"TileName/{tileType}");
        Bubble.Label.Text = Terms.Get($"Tile/{tileType}");
        Bubble.Add(TitleText).MoveToIndex(0);
        Bubble.Add(_questionOfTheDay);
        Children = [Bubble];
        ActiveStateChanger = new(new SetScaleStateSwitcher(Bubble, Vector2.Zero, Vector2.One)
        {
            Durations = [TransitionDuration, TransitionDuration],
            AnimationCurves = [Ease.InBack, Ease.OutBack],
        });
        ActiveStateChanger.SetState(false, force: true);
    }

    public BoardGameTileType TileType { get; }

    /// Seconds in which the bubble comes or goes, and in which she may read two lines for the first time.
    public float TransitionDuration { get; init; } = 0.3f;
    public float ShowDuration { get; init; } = 3;

    protected Bubble Bubble { get; } = new() { Anchor = Anchor.Center, Pivot = new(0.5f, 0), Offset = new(0, TailLength), Width = BubbleWidth };
    protected Label TitleText { get; } = new() { Style = Fonts.Label, Align = Align.Center };
    protected BoolStateChanger ActiveStateChanger { get; }
    protected Economy? Economy { get; private set; }
    protected TileData? TileData { get; private set; }
    protected Camera? BoardCamera { get; private set; }

    /// The point of the scene at which the tail points.
    protected Vector3 PlaceOnBoard { get; set; }

    public virtual void Init(Economy economy) => Economy = economy;

    public void Init(TileData item) => TileData = item;

    public virtual TileData? GetItem() => TileData;

    public void SetBoardCamera(Camera? camera) => BoardCamera = camera;

    public virtual void ShowInfoForTile(BoardGameTileView tileView)
    {
        if (tileView.CurrentState is TileState.Purchased or TileState.Unlocked && _display == null)
            ShowInfo(tileView);
    }

    /// While the bubble is busy, this tile comes next.
    public void ShowInfo(BoardGameTileView tileView)
    {
        var earlier = Shown ? _display : null;
        var newest = _displays.Begin(this);
        Active = true;
        _display = Run(token => Display(earlier, newest, tileView, token));
    }

    /// Ends the display at once; false when there was none. What a job brings in still lands in its bubble.
    public bool Dismiss()
    {
        if (_display == null)
            return false;
        Active = false;
        return true;
    }

    protected virtual void SetupForDisplay() { }

    /// Called in every frame. At the edge of the window only the tail stays over the tile.
    protected virtual void UpdatePosition()
    {
        if (BoardCamera?.ToCanvas(_hangs ? _tile : PlaceOnBoard) is not { } place)
            return;
        var most = (Canvas.WindowWidth - BubbleWidth) / 2 - Gaps.S;
        var aside = Math.Clamp(place.X, -most, most) - place.X;
        Shift = place;
        Bubble.Shift = new(aside, 0);
        Bubble.Pivot = new(0.5f, _hangs ? 1 : 0);
        Bubble.Offset = new(0, _hangs ? -TailLength : TailLength);
        Bubble.Tip = new(BubbleWidth / 2 - aside, _hangs ? -TailLength : Bubble.Area.Height + TailLength);
    }

    protected override void Arranged() => UpdatePosition();

    protected override void Disappeared()
    {
        ActiveStateChanger.SetState(false, force: true);
        _display = null;
    }

    async Task Display(Routine? earlier, Func<bool> newest, BoardGameTileView tileView, CancellationToken token)
    {
        await (earlier?.Ended.WaitAsync(token) ?? Game.NextFrame(token));
        var board = tileView.FindAbove<BoardGame>();
        var place = tileView.GetItem()?.PosIndex;
        _questionOfTheDay.Active = board?.DailyQuestion is { Shown: true } question && question.CurrentTileData.PosIndex == place;
        _tile = tileView.SurfaceTransform(willCollect: false).WorldPosition;
        // The bubble does not hide who stands there.
        var taken = _questionOfTheDay.Active || board?.PlayerItem?.GetItem()?.PosIndex == place;
        PlaceOnBoard = _tile + new Vector3(0, taken ? Pawn.Height : 0, 0);
        SetupForDisplay();
        FindRoom();
        ActiveStateChanger.SetStateAnimated(true, this);
        await Game.Seconds(TransitionDuration + ShowDuration, token);
        ActiveStateChanger.SetStateAnimated(false, this);
        await Game.Seconds(TransitionDuration, token);
        if (newest())
            Active = false;
    }

    /// Over the far row it would lie on the tools, on an offer, and on the quests that this throw advances, so there it hangs below the tile.
    void FindRoom()
    {
        var ceiling = Canvas.Size.Y / 2 - Math.Max(HomeTabView.UpperRowFoot, QuestProgressionHUDView.Foot);
        _hangs = BoardCamera?.ToCanvas(PlaceOnBoard) is { } place && place.Y + TailLength + Bubble.Measure(BubbleWidth).Y > ceiling;
    }
}
