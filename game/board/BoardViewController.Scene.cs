namespace Wendlow;

/// The things on the table: the board, the city round it, the camera, and the figures on their stands.
partial class BoardViewController
{
    /// How many tiles ahead the camera looks.
    const int TilesAhead = 3;

    readonly BoardSceneLoader _sceneLoader;
    SurroundingsView? _surroundings;
    DiceSimulator _diceSimulator = null!;
    TileInfoHUDView _tileInfoHUDView = null!;
    MoveItemToCamera _moveToCamera = null!;

    public BoardViewController() => ViewLoader = _sceneLoader = new(() => BoardGame.Create(Assets.Content.Boards));

    public BoardGame BoardGame { get; private set; } = null!;
    public BoardCamera BoardCamera { get; private set; } = null!;

    SurroundingsView Surroundings => _surroundings ??= Scene.Current.Add(new SurroundingsView());
    Picture? LandmarkPicture => _boardWideSightsItemConfig?.Visuals.Icon;
    Picture[] LocalPictures => [.. CurrentCityConfig.HelpCityPersonItemConfigs.Select(local => local.Visuals.PersonImage ?? Icons.Team)];

    /// Begins with what takes long and needs no service: the tiles, and the look that was last on the table.
    public void Prepare()
    {
        _sceneLoader.Begin();
        Surroundings.Prepare(Assets.Content.Looks);
    }

    /// The first board is laid out behind the splash, before the home screen loads its fragments. What stands by then stays.
    public override void InitView(BoardGame view)
    {
        if (view == BoardGame)
            return;
        BoardGame = view;
        _tileInfoHUDView = Scene.Current.Add(new TileInfoHUDView());
        _diceSimulator = Scene.Current.Add(new DiceSimulator());
        BoardCamera = Scene.Current.Add(new BoardCamera());
        _moveToCamera = new(BoardCamera.MainCamera);
        view.Dice1.Active = false;
    }

    public void LoadItemOnStans()
    {
        BoardGame.InitLandmark(LandmarkPicture);
        BoardGame.InitLocals(LocalPictures, i => CurrentCityConfig.HelpCityPersonItemConfigs[i].IsAttacked);
    }

    /// Before another city or a far place takes the table.
    public void UnloadAssets()
    {
        if (BoardGame == null)
            return;
        foreach (var stand in BoardGame.LocalsItems.Prepend(BoardGame.LandmarkItemOnStand))
            stand.Unload();
    }

    public void SetLocalRaided(bool raided, int index, bool animated) => BoardGame.SetLocalRaided(raided, index, animated);

    async Task BuildScene()
    {
        var city = CurrentCityConfig;
        var dressing = Surroundings.Init(city, Assets.Content.Looks, _cityImageCache);
        InitView((await ViewLoader.GetViewAsync<BoardGame>(Game.RunToken))!);
        var face = ProfileIconItemView.GetLocalUserAvatar!.IconSprite!;
        await BoardGame.Prepare(LandmarkPicture, LocalPictures, face);

        BoardGame.Init(_boardData, city.JobItemConfigs.Count, _journeyData.CompletedBoards.Count < 2, IsOwned);
        LoadItemOnStans();
        BoardGame.InitTokens(_journeyData.LocalsEventTokens!);
        BoardGame.PlayerItem!.Init(face);
        await dressing;
        FollowPiece();
    }

    void FollowPiece() => LookAlong(TileUnderPiece);

    /// The piece, the die beside it and the next tiles come into view.
    void LookAlong(TileData tile) => BoardCamera.LookAlong(BoardGame.TileView(tile)!.WorldPosition, WayFrom(tile));

    Vector3 WayFrom(TileData tile)
    {
        var ahead = PathFrom(tile.PosIndex, TilesAhead).LastOrDefault();
        return Vector3.Normalize(Place(ahead) - (Place(tile) + Place(_boardData.PreviousTileForIndex(tile.PosIndex))) / 2);

        Vector3 Place(TileData? of) => BoardGame.TileView(of ?? tile)!.WorldPosition;
    }

    /// Some kinds of tiles open at a level.
    bool IsOwned(BoardGameTileType kind) => UnlockOf(kind) is not { } unlock || _economy.AmountOf(unlock) > 0;

    UpgradeItemConfig? UnlockOf(BoardGameTileType kind) => kind switch
    {
        BoardGameTileType.Chance => Items.ChanceTileUnlock,
        BoardGameTileType.Spinner => Items.SpinnerTileUnlock,
        _ => null,
    };
}
