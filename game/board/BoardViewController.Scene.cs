namespace Wendlow;

/// The things on the table: the board, the city round it, the camera, and the figures on their stands.
partial class BoardViewController
{
    readonly BoardSceneLoader _sceneLoader;
    DiceSimulator _diceSimulator = null!;
    TileInfoHUDView _tileInfoHUDView = null!;
    MoveItemToCamera _moveToCamera = null!;

    public BoardViewController() => ViewLoader = _sceneLoader = new(() => BoardGame.Create(Assets));

    /// None before the first board.
    public BoardGame BoardGame { get; private set; } = null!;

    public BoardCamera BoardCamera { get; private set; } = null!;

    static SurroundingsView Surroundings => SurroundingsLoader.Table;
    Picture? LandmarkPicture => _boardWideSightsItemConfig?.Visuals.Icon;
    IEconomyItem[] LocalItems => [.. CurrentCityConfig.HelpCityPersonItemConfigs.Select(local => _economy.GetItem(local) ?? local.Create(0))];
    Picture[] LocalPictures => [.. CurrentCityConfig.HelpCityPersonItemConfigs.Select(local => local.Visuals.PersonImage ?? Icons.Team)];

    /// Off, nothing of the board is seen or drawn.
    public bool IsOnTable
    {
        get => BoardCamera.Active;
        set
        {
            foreach (var part in new Node[] { BoardCamera, Surroundings, BoardGame })
                part.Active = value;
            // The page that covered the board when the player left has switched the camera off.
            if (value)
                BoardCamera.SetRenderingEnabled(true);
            else
                DismissTileInfo();
        }
    }

    /// Begins with what takes long and needs no service: the tiles, and the look that was last on the table.
    public void Prepare()
    {
        _sceneLoader.Begin();
        Surroundings.Prepare();
    }

    /// Called for the first board, behind the splash, and again when the home screen loads its fragments: then all stays as it stands.
    public override void InitView(BoardGame view)
    {
        if (view == BoardGame)
            return;
        BoardGame = view;
        view.NewDay = () => SetDailyQuestionDate(DeviceClock.Local, frozen: false);
        _tileInfoHUDView = Scene.Current.Add(TileInfoHUDView.For(view, Items.Experience));
        _tileInfoHUDView.Add(new JobTileInfoItemView(Assets) { CompleteEffect = new PlayAudioTriggerEffect("Ring") });
        _vsSplashView = Scene.Current.Add(new VSSplashView(Items.Cash));
        _diceSimulator = Scene.Current.Add(new DiceSimulator());
        BoardCamera = Scene.Current.Add(new BoardCamera { VolumeProfile = Assets.Device.Quality.VolumeProfile });
        _moveToCamera = new(BoardCamera.MainCamera);
        _tileInfoHUDView.Init(BoardCamera.MainCamera);
        view.Dice1.Active = false;
        view.Dice2.Active = false;
    }

    /// The bubble would lie over whatever comes next. False when none was open.
    public bool DismissTileInfo() => BoardGame != null && _tileInfoHUDView.Dismiss();

    public void LoadItemOnStands() => BoardGame.InitItemsOnStand(_boardWideSightsItemConfig, LocalItems);

    public void UnloadAssets()
    {
        if (BoardGame == null)
            return;
        foreach (var stand in BoardGame.LocalsItemPool.GetItemViews().Concat([BoardGame.LandmarkItemOnStand, BoardGame.DestinationItemOnStand]))
            stand.Unload();
        BoardGame.Opponents.Unload();
    }

    public void SetLocalRaided(bool raided, int index, bool animated) => BoardGame.SetLocalRaided(raided, index, animated);

    /// The camera goes over to the piece, and is then the player's again.
    public void ShowPiece() => BoardCamera.FocusOn(BoardGame.PlayerItem!, releaseAfterReached: true, focusZoom: false, yOffset: 0);

    async Task BuildScene()
    {
        var city = CurrentCityConfig;
        var dressing = city.SurroundingsViewLoader.GetView<SurroundingsView>()!.Init(city, _cityImageCache);
        InitView((await ViewLoader.GetViewAsync<BoardGame>(Game.RunToken))!);
        var face = ProfileIconItemView.GetLocalUserAvatar!.IconSprite!;
        await BoardGame.Prepare(LandmarkPicture, LocalPictures, face);

        BoardGame.Init(_economy, _journeyData, _boardData, city.JobItemConfigs.Count);
        BoardGame.InitLandmark(_boardWideSightsItemConfig);
        BoardGame.InitLocals(LocalItems);
        BoardGame.InitReward(city.RewardPerJump.GetEconomyItem());
        await dressing;
        ShowPiece();
    }

    void FollowPiece() => BoardCamera.FocusOn(BoardGame.PlayerItem!, releaseAfterReached: false, focusZoom: false, yOffset: 0);
}
