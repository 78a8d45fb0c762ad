namespace Wendlow;

/// The board of the current city on its table: tiles, the player's piece, the locals and the landmark, piles of cards and the die.
/// It shows and moves; what happens on a tile is decided elsewhere.
public sealed partial class BoardGame : Node3D, IDisplayableView
{
    const float StandScale = 3.5f, RaisedHeight = 4;

    /// How far inside the loop a local stands from its tile.
    const float LocalDistance = 0.69f;

    readonly TileBodies _bodies;
    readonly BoardGenerator _mainBoardGenerator = new(loop: true) { Name = "MainBoard" };
    readonly BoardGenerator _landmarkBoardGenerator = new(loop: false) { Name = "LandmarkBoard" };
    readonly BoardGenerator _specialDestinationGenerator = new(loop: true) { Name = "SpecialDestinationBoard" };
    readonly Node3D _regularContainer = new(), _specialDestinationContainer = new() { Active = false };
    readonly ItemViewPool<ItemOnStand> _localsItemPool;
    BoardData _boardData = new();
    Func<BoardGameTileType, bool> _isOwned = _ => true;
    bool _jobsLocked, _firstCity;

    BoardGame(TileBodies bodies)
    {
        _bodies = bodies;
        var locals = new Node3D { Name = "Locals" };
        var things = new Node3D { Name = "Things" };
        TilePool = new(things, new TileTemplates(_bodies));
        _localsItemPool = new(locals, NewLocal);

        foreach (var node in new Node3D[] { _mainBoardGenerator, _landmarkBoardGenerator, locals, LandmarkItemOnStand, DailyQuestion })
            _regularContainer.Add(node);
        foreach (var cards in new[] { CityQuestionCards, ChanceCards, DailyQuizCards, LandmarkCards })
            _regularContainer.Add(cards);
        _specialDestinationContainer.Add(_specialDestinationGenerator);
        _specialDestinationContainer.Add(StarDestinationCards);
        Children = [_regularContainer, _specialDestinationContainer, things, Dice1];
    }

    /// Tiles and cards take a while to print, so that happens beside the main thread.
    public static async Task<BoardGame> Create(Content.Boards boards)
    {
        var tiles = Game.Outside(Task.Run(() => new TileBodies(boards.Tiles)));
        var backs = await Game.Outside(Task.Run(CardBacks.OnTop));
        await Task.WhenAll(backs.Select(CardStack.Prepare));
        var bodies = await tiles;
        bodies.Texture.Preload();
        return new(bodies);
    }

    /// Every view on the board, first the tiles in their order.
    public IdentifiableMultiTypeItemViewPool<BaseTileView, TileData> TilePool { get; }

    /// Null before the first city.
    public BoardGamePlayer? PlayerItem { get; private set; }

    public ItemOnStand LandmarkItemOnStand { get; } = new(3.9f, 2.9f, 0.075f, foot: false)
    {
        Position = OnBoard(BoardPlan.Landmark.X, BoardPlan.Landmark.Y, BoardPlan.Lawn + 0.2f),
    };

    static Picture AllSeen => Picture.Shipped("trophy");

    public IReadOnlyList<ItemOnStand> LocalsItems => _localsItemPool.GetItemViews();
    public BoardGameDice Dice1 { get; } = new();

    public CardStack CityQuestionCards { get; } = Pile(CardBacks.City.Value, -1.82f, -3.86f, 3);
    public CardStack ChanceCards { get; } = Pile(CardBacks.Chance.Value, -0.74f, -3.88f, -2);
    public CardStack DailyQuizCards { get; } = Pile(CardBacks.Daily.Value, 0.34f, -3.86f, 1);
    public CardStack LandmarkCards { get; } = Pile(CardBacks.Landmark.Value, 1.12f, -0.2f, -3);
    public CardStack StarDestinationCards { get; } = Pile(CardBacks.StarDestination.Value, 0.75f, -2.95f, 4);

    /// Builds the scene for a board. `isOwned` says whether the player has what opens a kind of tile.
    public void Init(BoardData board, int jobCount, bool firstCity, Func<BoardGameTileType, bool>? isOwned = null)
    {
        _boardData = board;
        _jobsLocked = jobCount < 1;
        _firstCity = firstCity;
        _isOwned = isOwned ?? (_ => true);
        Dice1.Active = false;
        Dice1.ResetAvoidTransforms();
        TilePool.Clear();
        DailyQuestion.CurrentTileData = null;
        AddTiles(_mainBoardGenerator, board.MainSection);
        AddTiles(_landmarkBoardGenerator, board.LandmarkSection);
        AddTiles(_specialDestinationGenerator, board.SpecialDestinationSection);

        var start = TileView(board.PlayerData!.PosIndex)!;
        PlayerItem = (BoardGamePlayer)TilePool.GetNewItemView(board.PlayerData)!;
        PlayerItem.WorldPosition = start.SurfaceTransform(false).WorldPosition;
        PlayerItem.Rotate(start, TileView(board.NextTileForIndex(start.GetItem()!.PosIndex)), 0);
        OnBoardUpdate();
        ShowCheckpoints(board);
        Dice1.AvoidTransforms.AddRange([PlayerItem, CityQuestionCards, ChanceCards, LandmarkCards, DailyQuizCards]);
    }

    public Task Show(CancellationToken token)
    {
        Active = true;
        return Task.CompletedTask;
    }

    public Task Hide(CancellationToken token)
    {
        Active = false;
        return Task.CompletedTask;
    }

    /// Opens or locks the tiles as they are now.
    public void OnBoardUpdate()
    {
        foreach (var tile in TilePool.GetItemViews().OfType<BoardGameTileView>())
            tile.CurrentState = IsBrickUnlocked(tile.TileType) ? TileState.Unlocked : TileState.Locked;
    }

    /// Newspapers are read from the second city on, where there are jobs.
    public bool IsBrickUnlocked(BoardGameTileType kind) => kind == BoardGameTileType.Newspaper ? !_jobsLocked && !_firstCity : _isOwned(kind);

    /// Cuts out the figures of a city beside the main thread, before they are put up.
    public Task Prepare(Picture? landmark, IEnumerable<Picture> locals, Picture face)
    {
        var stand = NewLocal();
        return Task.WhenAll([LandmarkItemOnStand.Prepare(landmark ?? AllSeen), BoardGamePlayer.Prepare(face), .. locals.Select(stand.Prepare)]);
    }

    /// The landmark that is being visited; with none, all have been seen and their tiles lie on their other side.
    public void InitLandmark(Picture? landmark)
    {
        LandmarkItemOnStand.Init(landmark ?? AllSeen);
        foreach (var tile in Tiles(_boardData.MainSection).Where(tile => tile.TileType == BoardGameTileType.Landmark))
            tile.SetTileFlipped(landmark == null, animated: true);
    }

    /// The locals stand inside the loop, each beside its tile; who was raided lies there.
    public void InitLocals(IReadOnlyList<Picture> locals, Func<int, bool>? isRaided = null)
    {
        var stands = _localsItemPool.GetItemViews(locals.Count);
        var tiles = Tiles(_boardData.MainSection).Where(tile => tile.TileType == BoardGameTileType.Local);
        foreach (var (tile, i) in tiles.Take(stands.Count).Select((tile, i) => (tile, i)))
        {
            var stand = stands[i];
            stand.Init(locals[i]);
            stand.Position = tile.Position + Vector3.Transform(Vector3.UnitZ, tile.Rotation) * LocalDistance + OnBoard(0, 0, BoardPlan.Lawn);
            stand.Scale = new(StandScale);
            stand.Content.Angles = new(0, Game.Chance.Float(-12, 12), 0);
            stand.SetFallen(isRaided?.Invoke(i) ?? false, animated: false);
            Dice1.AvoidTransforms.Add(stand);
        }
    }

    /// The tile of a local, counted from 0.
    public TileData? TileOfLocalIndex(int localIndex) =>
        _boardData.MainSection?.Tiles.Where(tile => tile.Is(BoardGameTileType.Local)).ElementAtOrDefault(localIndex);

    public void SetLocalRaided(bool raided, int localIndex, bool animated)
    {
        if (localIndex < LocalsItems.Count)
            LocalsItems[localIndex].SetFallen(raided, animated);
    }

    /// Lowers the locals onto the board, or takes them up out of sight.
    public void AnimateLocalsVisible(bool visible)
    {
        foreach (var stand in LocalsItems)
        {
            stand.PositionTo(stand.Position with { Y = visible ? BoardPlan.Lawn * BoardGameTileView.TileWidth : RaisedHeight }, 0.5f);
            stand.ScaleTo(visible ? StandScale : 0, 0.5f);
        }
    }

    /// Exchanges the city's board for that of a special destination, or back.
    public void StarDestinationEnabled(bool enabled)
    {
        _specialDestinationContainer.Active = enabled;
        _regularContainer.Active = !enabled;
    }

    public bool IsStarDestinationEnabled() => _specialDestinationContainer.Shown;

    public void RemoveTile(TileData tile)
    {
        if (TilePool.GetItemView(tile.Id) is { } view)
            TilePool.GiveBack(view);
    }

    public BaseTileView? TileView(TileData? tile) => tile == null ? null : TilePool.GetItemView(tile.Id);

    public BaseTileView? TileView(int boardIndex) => TileView(_boardData.TileWithIndex(boardIndex));

    protected override void Destroyed() => _bodies.Dispose();

    void AddTiles(BoardGenerator generator, BoardSection? section)
    {
        if (section != null)
            generator.AddTiles(TilePool, section.Layout, section.Tiles);
    }

    /// The path to the landmark shows how far the player has come.
    void ShowCheckpoints(BoardData board)
    {
        var passed = 0;
        foreach (var tile in Tiles(board.LandmarkSection))
        {
            tile.SetTileFlipped(passed < board.SaveData.LandmarkCheckpoint, animated: false);
            if (tile.TileType == BoardGameTileType.LandmarkCheckpoint)
                passed++;
        }
    }

    IEnumerable<BoardGameTileView> Tiles(BoardSection? section) => section?.Tiles.Select(TileView).OfType<BoardGameTileView>() ?? [];

    static ItemOnStand NewLocal() => new(0.82f, scale: StandScale);

    static CardStack Pile(Picture[] backs, float x, float z, float yaw) =>
        new(backs) { Position = OnBoard(x, z, BoardPlan.Lawn + 0.006f), Angles = new(0, yaw, 0), Scale = new(BoardGameTileView.TileWidth) };

    /// From widths of a tile to the board's units.
    static Vector3 OnBoard(float x, float z, float height) => new Vector3(x, height, z) * BoardGameTileView.TileWidth;
}
