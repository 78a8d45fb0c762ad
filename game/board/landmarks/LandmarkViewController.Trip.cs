namespace Wendlow;

/// The way there with the guide's welcome, and the way back.
partial class LandmarkViewController
{
    const string Music = "landmark";

    /// The stones are small, so the camera comes nearer than on the loop; and nearer still to look up at the landmark.
    const float PathZoom = 3.1f, LandmarkZoom = 2.6f, WideLandmarkZoom = 2.9f, Zooming = 0.8f;

    Node3D? _postcard;

    public DialogViewController DialogViewController { get; set; } = null!;

    /// The guide tells only of a landmark that has a look for this place.
    public ItemVisualsHandle LandmarkDescriptionVisualsHandle { get; set; } = null!;

    /// Called at the first visit of each landmark, for a tutorial. None waits for it so far.
    public SequenceTriggerHandle StartTriggerHandle { get; set; } = null!;

    BoardGame Table => Board.BoardGame;
    BoardCamera Camera => Board.BoardCamera;
    BaseTileView TileInCity => Table.TileView(Saved.PlayerTileIndex)!;

    protected override async Task Show(CancellationToken token)
    {
        var start = _tiles[GetStartingTile];
        var startView = Table.TileView(start)!;
        HoldUp(TileInCity);
        var splash = View.ShowSplashAnimation(token);
        await Game.Seconds(0.2f, token);
        var ride = Table.BusMovement.MovePlayerToTile(startView, moveBack: false, Table.PlayerItem!, Camera, token);
        await Game.Seconds(0.2f, token);
        AudioManager.Instance.PlayAudioClip(Music, fadeTime: 1);
        await ride;
        await splash;

        Board.MoveToCamera.MoveBackItems(0).Forget();
        Table.Opponents.ShowsNames = false;
        Table.Dice1.Leave();
        LookAt(Table.PlayerItem!, PathZoom, 0.4f);
        Camera.Enabled = false;
        Piece.PosIndex = start.PosIndex;
        View.UpdateProgress(StoredProgress, _tiles.Count);
        if (!Saved.LandmarkVisited)
            await Introduce(token);
        View.ShowLandmarkInfo(true);
        await base.Show(token);
    }

    protected override async Task Hide(CancellationToken token)
    {
        Camera.Locked = false;
        View.ShowLandmarkInfo(false);
        View.AnimateView(false, token).Forget();
        if (_completed)
        {
            await View.HideCompleted(token);
            LookAt(Table.LandmarkItemOnStand, BoardCamera.FocusOrthoSize, 0);
            await Board.SwapOutLandmark(token);
        }
        AudioManager.Instance.StopAudioClip(Music, fadeTime: 2);
        await Table.BusMovement.MovePlayerToTile(TileInCity, moveBack: true, Table.PlayerItem!, Camera, token);
        View.Active = false;
    }

    /// However the run has ended, the next throw begins in the city.
    protected override void TeardownView(LandmarkView view)
    {
        Piece.PosIndex = Saved.PlayerTileIndex;
        if (Game.RunToken.IsCancellationRequested || !Table.Alive)
            return;
        Board.MoveToCamera.MoveBackItemsInstantly();
        Table.Opponents.ShowsNames = true;
        _postcard?.Destroy();
        _postcard = null;
        AudioManager.Instance.StopAudioClip(Music);
        Table.PlacePiece(Saved.PlayerTileIndex);
        Camera.ResetZoomedInAngle(1);
    }

    /// A postcard of the landmark comes out of the tile, and turns over once on its way up.
    void HoldUp(BaseTileView tile)
    {
        const float Flight = 1;
        if ((_sightsItemConfig.VisualsFor(VisualContexts.Photo).Icon ?? _sightsItemConfig.VisualsFor(VisualContexts.Icon).Icon) is not { } view)
            return;
        var face = new ProfileMeshGenerator { GeneratedRect = new((float)view.Width / view.Height, 1), IgnoreLight = 1, Casts = false };
        face.Generate(view);
        _postcard = Table.Add(new Node3D { Scale = new(0.55f * BoardGameTileView.TileWidth), Children = [face] });
        // It lies within the tile, so that it is out of sight when it has come back.
        _postcard.WorldPosition = tile.WorldPosition;
        Board.MoveToCamera.Place = () => (LandmarkView.PostcardPlace, LandmarkView.PostcardHeight);
        Board.MoveToCamera.MoveToCamera(_postcard, Flight).Forget();
        face.Play(new Clip("ShowTile", Flight).Track(0, Flight, roll => face.Angles = new(0, 0, roll), -360, 0, Ease.InOutCubic));
    }

    async Task Introduce(CancellationToken token)
    {
        Camera.SetFieldOfViewFollowTarget(Table.LandmarkItemOnStand, 0.5f);
        LookAt(Table.LandmarkItemOnStand, BoardCamera.IsWide ? WideLandmarkZoom : LandmarkZoom, 0.9f);
        if (LandmarkDescriptionVisualsHandle.LookOf(_sightsItemConfig) is SightsItemVisuals)
            await LetGuideTalk();
        Saved.LandmarkVisited = true;
        WendlowUserDataManager.SetDirty().Forget();
        await StartTriggerHandle.Trigger(token);
        Camera.SetFieldOfViewFollowTarget(null, 0.5f);
        LookAt(Table.PlayerItem!, PathZoom, 0.4f);
    }

    async Task LetGuideTalk()
    {
        try
        {
            DialogViewController.Init(await WendlowManager.DataManager.GetSightIntroTexts(_sightsItemConfig.SightId) ?? [], _sightsItemConfig);
            await Stack.Push(DialogViewController);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Info($"The guide has nothing to tell of {GetLandmarkName()}: {e.Message}");
        }
    }

    void LookAt(Node3D thing, float zoom, float height)
    {
        Camera.FocusOn(thing, releaseAfterReached: false, focusZoom: false, height);
        Camera.SmoothZoomTo(zoom, Zooming).Forget();
    }
}
