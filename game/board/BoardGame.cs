/*
 * Builds the scene of one board and keeps its views in step with the records of a `BoardData`.
 * `Create` prints tile bodies and card backs on worker threads, then runs the private constructor,
 * which hangs the nodes in the city's container, in the special destination's, or directly on the
 * board. `Init` must follow before tiles or the piece can be looked up; it refills `TilePool` and
 * can run again for another board. After that a record or index leads through `TileView` to its
 * view, and `StarDestinationEnabled` decides which container is seen.
 */
namespace Wendlow;

/// The board of the current city on its table: tiles, the player's piece, the locals and the landmark, piles of cards and the die.
/// It shows and moves; what happens on a tile is decided elsewhere.
public sealed partial class BoardGame : Node3D, IDisplayableView
{
    readonly TileBodies _bodies;
    readonly ItemVisualsHandle _counterVisuals;
    readonly BoardGenerator _mainBoardGenerator = new() { Name = "MainBoard" };
    /// <summary>
    /// Follows a spline, so the cells of its layout are not needed; the other two generators have
    /// no spline and lay their tiles on cells.
    /// </summary>
    readonly BoardGenerator _landmarkBoardGenerator = new() { Name = "LandmarkBoard", Spline = BoardPlan.LandmarkWay(), OffsetAmplitude = 0.008f };
    readonly BoardGenerator _specialDestinationGenerator = new() { Name = "SpecialDestinationBoard" };
    readonly Node3D _regularContainer = new(), _specialDestinationContainer = new() { Active = false };
    BoardData _boardData = new();
    /// <summary>
    /// Null until `Init`; a kind with an unlock requirement counts as locked until then, because a
    /// missing amount is not above zero.
    /// </summary>
    Economy? _economy;
    JourneyData _journey = new();
    bool _jobsLocked;

    BoardGame(TileBodies bodies, Assets assets)
    {
        _bodies = bodies;
        _counterVisuals = assets.Items.HudVisuals;
        var locals = new Node3D { Name = "Locals" };
        var things = new Node3D { Name = "Things" };
        TilePool = new(things, new TileTemplates(_bodies, assets.Items.RowVisuals));
        LocalsItemPool = new(locals, NewLocal);
        TeamChestRewardObjects = new(_regularContainer, () => new());
        TileUnlockRequirements.Add(new(BoardGameTileType.Chance, assets.Items.ChanceTileUnlock));
        TileUnlockRequirements.Add(new(BoardGameTileType.Spinner, assets.Items.SpinnerTileUnlock));
        foreach (var die in new[] { Dice1, Dice2 })
        {
            die.OfferFeatureController = assets.Offers.OfferFeatureController;
            die.FindRestingPlace = PlaceForDie;
        }

        foreach (var node in new Node3D[] { _mainBoardGenerator, _landmarkBoardGenerator, locals, LandmarkItemOnStand, BusMovement, DailyQuestion, Opponents })
            _regularContainer.Add(node);
        foreach (var cards in new[] { CityQuestionCards, ChanceCards, DailyQuizCards, LandmarkCards })
            _regularContainer.Add(cards);
        SpinWheelItem = Prop(new SpinWheelItem { SpinWheelUpgrade = assets.Items.SpinWheelUnlock, AdPlacement = assets.Products.SpinWheelAd }, BoardPlan.Wheel);
        BriefcaseAnimated = Prop(new BriefcaseAnimatedParticleController { UpgradeItemConfig = assets.Items.TeamsUnlock }, BoardPlan.Briefcase);
        _specialDestinationContainer.Add(_specialDestinationGenerator);
        _specialDestinationContainer.Add(StarDestinationCards);
        _specialDestinationContainer.Add(DestinationItemOnStand);
        // `things` and the dice hang outside both containers, so exchanging these does not hide
        // them; `StarDestinationEnabled` has to put the die away itself.
        Children = [_regularContainer, _specialDestinationContainer, things, Dice1, Dice2, _airplane];
        // Has to come after the wheel is made above, because it turns the wheel to suit the
        // player's seat.
        SeatFigures();
    }

    /// Tiles and cards take a while to print, so that happens beside the main thread.
    public static async Task<BoardGame> Create(Assets assets)
    {
        var looks = assets.Content.Boards.Tiles;
        // Started but not awaited yet, so that bodies and card backs are printed at the same time.
        var tiles = Game.Outside(Task.Run(() => new TileBodies(looks)));
        var backs = await Game.Outside(Task.Run(CardBacks.OnTop));
        await Task.WhenAll(backs.Select(CardStack.Prepare));
        var bodies = await tiles;
        bodies.Texture.Preload();
        return new(bodies, assets);
    }

    /// The tiles in their order, then the player's piece and what was thrown onto tiles.
    public IdentifiableMultiTypeItemViewPool<BaseTileView, TileData> TilePool { get; }

    public ItemViewPool<TeamChestRewardObject> TeamChestRewardObjects { get; }

    /// Null before the first city.
    public BoardGamePlayer? PlayerItem { get; private set; }

    /// A kind without an entry is always open, except for newspapers: see `IsBrickUnlocked`.
    public List<TileUnlockRequirement> TileUnlockRequirements { get; } = [];

    public BusMovement BusMovement { get; } = new();

    public SpinWheelItem SpinWheelItem { get; }
    public BriefcaseAnimatedParticleController BriefcaseAnimated { get; }
    public BoardGameDice Dice1 { get; } = new();

    /// Lies ready, but every throw of the game is made with `Dice1` alone.
    public BoardGameDice Dice2 { get; } = new();

    public CardStack CityQuestionCards { get; } = Pile(CardBacks.City.Value, BoardPlan.QuestionPile);
    public CardStack ChanceCards { get; } = Pile(CardBacks.Chance.Value, BoardPlan.ChancePile);
    /// <summary>
    /// Of these piles the only one with a hit box; the controller opens the streak on a click on a
    /// `CardStack` without asking which one it was.
    /// </summary>
    public CardStack DailyQuizCards { get; } = Pile(CardBacks.Daily.Value, BoardPlan.DailyPile, clickable: true);
    public CardStack LandmarkCards { get; } = Pile(CardBacks.Landmark.Value, BoardPlan.LandmarkPile);
    public CardStack StarDestinationCards { get; } = Pile(CardBacks.StarDestination.Value, BoardPlan.DestinationPile);

    /// A place for whatever a developer wants to try out on this board. The game neither sets nor calls it.
    public Action? DevTest { get; private set; }

    public void Init(Economy economy, JourneyData journey, BoardData board, int jobCount)
    {
        // Has to be read before `_boardData` is replaced below, or the new board would be compared
        // with itself.
        var isSame = board.SaveData == _boardData.SaveData;
        _jumpReward = null;
        CachedDailyQuestion = null;
        _economy = economy;
        _journey = journey;
        _boardData = board;
        _jobsLocked = jobCount < 1;
        Opponents.Init(this);
        DailyQuestion.Init(this, stays: isSame);
        Dice1.Active = false;
        Dice1.ResetAvoidTransforms();
        TilePool.Clear();
        StarDestinationEnabled(false);
        AddTiles(_mainBoardGenerator, board.MainSection);
        AddTiles(_landmarkBoardGenerator, board.LandmarkSection);
        AddTiles(_specialDestinationGenerator, board.SpecialDestinationSection);

        // The tiles must be in the pool by now. The board has to bring a player's record, and its
        // index has to belong to a tile with a view.
        var start = TileView(board.PlayerData!.PosIndex)!;
        PlayerItem = (BoardGamePlayer)TilePool.GetNewItemView(board.PlayerData)!;
        // Hangs the piece on the board itself, so that it stays when the city and a special
        // destination are exchanged.
        PlayerItem.MoveTo(this);
        PlayerItem.WorldPosition = start.SurfaceTransform(false).WorldPosition;
        PlayerItem.Rotate(start, TileView(board.NextTileForIndex(start.GetItem()!.PosIndex)), 0);
        BriefcaseAnimated.Init();
        UpdateProfile();

        // Runs once the piece is in the pool too, so that it is initialised with the rest; a tile
        // knows its board before its `Init`.
        foreach (var view in TilePool.GetItemViews())
        {
            (view as BoardGameTileView)?.SetBoard(this);
            view.Init(economy);
        }
        // `JobCards` searches the new board's tiles, so this cannot move further up. The locals'
        // stands are missing here because `InitLocals` adds them.
        Dice1.AvoidTransforms.AddRange([.. TilePool.GetItemViews(), .. JobCards, ChanceCards, CityQuestionCards, LandmarkCards, DailyQuizCards]);
        Dice1.AvoidTransforms.AddRange([SpinWheelItem, BriefcaseAnimated]);
        ShowCheckpoints(board);
        SpinWheelItem.Init(economy);
        // Ends at the first local without a token stack, so the board sets the count and not the
        // list: four locals with the amounts 2 and 5 get 2, 5, 0 and 0.
        for (var i = 0; TokensOfLocal(i) is { } tokens; i++)
            tokens.SetToAmount(journey.LocalsEventTokens?.ElementAtOrDefault(i) ?? 0);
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

    public void UpdateProfile() => PlayerItem?.Init(ProfileIconItemView.GetLocalUserAvatar);

    /// Opens or locks tiles by what the player has unlocked by now.
    public void OnBoardUpdate()
    {
        foreach (var listener in TilePool.GetItemViews().OfType<IBoardUpdateListener>())
            listener.OnBoardUpdate();
    }

    /// Newspapers are read once the journey has a second city, wherever there are jobs.
    public bool IsBrickUnlocked(BoardGameTileType kind) => kind == BoardGameTileType.Newspaper
        ? !_jobsLocked && _journey.CompletedBoards.Count > 1
        : TileUnlockRequirements.Find(it => it.TileType == kind) is not { } needed || _economy?.AmountOf(needed.UnlockRequirementItemConfig) > 0;

    /// Exchanges the city's board for that of a special destination, or back.
    public void StarDestinationEnabled(bool enabled)
    {
        // Asked before the container changes. A repeated call with the same value leaves the die
        // lying.
        if (enabled != _specialDestinationContainer.Active)
            Dice1.Active = false;
        _specialDestinationContainer.Active = enabled;
        _regularContainer.Active = !enabled;
        BoardCamera.Instance?.IsUnderBar = enabled;
    }

    public bool IsStarDestinationEnabled() => _specialDestinationContainer.Shown;

    public void RemoveTile(TileData tile)
    {
        if (TileView(tile) is { } view)
            TilePool.GiveBack(view);
    }

    public void SETDEVTEST(Action? action) => DevTest = action;

    /// <summary>
    /// Goes by the record's id and not its index, because a thing thrown onto the board shares the
    /// index of the tile on which it lies.
    /// </summary>
    public BaseTileView? TileView(TileData? tile) => tile == null ? null : TilePool.GetItemView(tile.Id);

    public BaseTileView? TileView(int boardIndex) => TileView(_boardData.TileWithIndex(boardIndex));

    protected override void Awake() => App.Focus += OnApplicationFocus;

    protected override void Destroyed()
    {
        // Otherwise `App.Focus` would go on holding the board and calling it after its end.
        App.Focus -= OnApplicationFocus;
        // `Create` made the bodies, but the board owns them from its constructor on.
        _bodies.Dispose();
    }

    void AddTiles(BoardGenerator generator, BoardSection? section)
    {
        if (section == null)
            return;
        // Comes first, because the generator reads the layout while it places the tiles.
        generator.BoardLayout = section.Layout;
        generator.AddTiles(TilePool, section.Tiles);
    }

    /// <summary>
    /// Flips the way up to and including the last checkpoint reached. The count rises only after a
    /// tile is set: with `LandmarkCheckpoint` at 1, the first checkpoint still sees 0 &lt; 1 and is
    /// flipped, while the tile behind it sees 1 &lt; 1 and is not. At 0 none is flipped.
    /// </summary>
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

    /// <summary>
    /// Looks the views up anew at each enumeration, in the section's order. Records without a view
    /// of this class are dropped, and a null section gives an empty sequence.
    /// </summary>
    IEnumerable<BoardGameTileView> Tiles(BoardSection? section) => section?.Tiles.Select(TileView).OfType<BoardGameTileView>() ?? [];

    /// <summary>
    /// The order counts: `InitLocals` pairs the first tile of kind `Local` with the first local,
    /// and so on.
    /// </summary>
    IEnumerable<BoardGameTileView> MainTiles(BoardGameTileType kind) => Tiles(_boardData.MainSection).Where(tile => tile.TileType == kind);

    Vector3 SurfaceOf(int boardIndex) => TileView(boardIndex)!.SurfaceTransform(false).WorldPosition;

    T Prop<T>(T prop, (float X, float Z, float Yaw) place) where T : Node3D
    {
        prop.Position = OnBoard(place.X, place.Z, BoardPlan.Lawn);
        prop.Angles = new(0, place.Yaw, 0);
        prop.Scale = new(BoardGameTileView.TileWidth);
        return _regularContainer.Add(prop);
    }

    /// <summary>
    /// Static, because property initialisers call it before the constructor's body runs; the
    /// constructor then chooses the container.
    /// </summary>
    static CardStack Pile(Picture[] backs, (float X, float Z, float Yaw) place, bool clickable = false) => new(backs)
    {
        Hit = clickable ? new(new(-0.4f, 0, -0.52f), new(0.4f, 0.16f, 0.52f)) : null,
        Position = OnBoard(place.X, place.Z, BoardPlan.Lawn + 0.008f),
        Yaw = place.Yaw,
        Scale = new(BoardGameTileView.TileWidth),
    };

    /// From widths of a tile to the board's units.
    static Vector3 OnBoard(float x, float z, float height) => new Vector3(x, height, z) * BoardGameTileView.TileWidth;
}
