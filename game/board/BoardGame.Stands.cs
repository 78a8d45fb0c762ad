namespace Wendlow;

/// The figures of the city: its landmark and its locals.
partial class BoardGame
{
    const float StandScale = 3.5f, RaisedHeight = 4, MostStandTurn = 30;

    /// How far inside the loop a local stands from her tile, which stays free for the piece.
    const float LocalDistance = 0.69f;

    /// In the far row she would hide her tile if she stood inside, so there she stands this far behind it, on the board's rim.
    const float LocalBehind = 0.5f;

    const float LandmarkSwapDelay = 1, LandmarkSwapDuration = 0.5f;

    bool _seatedWide;

    public ItemOnStand LandmarkItemOnStand { get; } = new(3.9f, 2.9f, 0.075f, foot: false)
    {
        VisualsHandle = VisualContexts.Handle(VisualContexts.Item),
    };

    /// At a far place the souvenir that is to be won there has the landmark's place.
    public ItemOnStand DestinationItemOnStand { get; } = new(2.4f, 2.4f, 0.075f, foot: false);

    public ItemViewPool<ItemOnStand> LocalsItemPool { get; }

    ItemOnStand MiddleStand => _specialDestinationContainer.Active ? DestinationItemOnStand : LandmarkItemOnStand;

    static Picture LandmarkCompletedSprite => Picture.Shipped("trophy");

    /// Cuts out the figures of a city beside the main thread, before they are put up.
    public Task Prepare(Picture? landmark, IEnumerable<Picture> locals, Picture face)
    {
        var stand = NewLocal();
        return Task.WhenAll([LandmarkItemOnStand.Prepare(landmark ?? LandmarkCompletedSprite), Pawn.Prepare(face), .. locals.Select(stand.Prepare)]);
    }

    /// The landmark that is being visited; with none, all have been seen and their tiles lie on their other side.
    public void InitLandmark(SightsItemConfig? landmark)
    {
        ShowLandmark(landmark);
        foreach (var tile in MainTiles(BoardGameTileType.Landmark))
            tile.SetTileFlipped(landmark == null, animated: true);
        // The way to the last one stays walked.
        if (landmark == null)
            foreach (var stone in Tiles(_boardData.LandmarkSection))
                stone.SetTileFlipped(true, animated: false);
    }

    /// Shows the figures again after a far place has had the table. The landmark's tiles stay as they lie.
    public void InitItemsOnStand(SightsItemConfig? landmark, IReadOnlyList<IEconomyItem> locals)
    {
        ShowLandmark(landmark);
        InitLocals(locals);
    }

    /// Each local stands beside her tile; who was raided lies there.
    public void InitLocals(IReadOnlyList<IEconomyItem> locals)
    {
        var stands = LocalsItemPool.GetItemViews(locals.Count);
        foreach (var (stand, local) in stands.Zip(locals))
            stand.Init(local);
        foreach (var (stand, local, tile) in stands.Zip(locals, MainTiles(BoardGameTileType.Local)))
        {
            stand.StopMoves(finish: true);
            stand.Position = PlaceBeside(tile) + OnBoard(0, 0, BoardPlan.Lawn);
            stand.Scale = new(StandScale);
            stand.Content.Angles = new(0, Game.Chance.Float(-MostStandTurn, MostStandTurn), 0);
            if (!Dice1.AvoidTransforms.Contains(stand))
                Dice1.AvoidTransforms.Add(stand);
            if (WendlowUserDataManager.IsAttacked(local.TypeName))
                stand.SetFallen(true, animated: false);
        }
    }

    public TileData? TileOfLocalIndex(int localIndex) =>
        _boardData.MainSection?.Tiles.Where(tile => tile.Is(BoardGameTileType.Local)).ElementAtOrDefault(localIndex);

    public void SetLocalRaided(bool raided, int localIndex, bool animated) =>
        LocalsItemPool.GetItemViews().ElementAtOrDefault(localIndex)?.SetFallen(raided, animated);

    public void AnimateLocalsVisible(bool visible)
    {
        foreach (var stand in LocalsItemPool.GetItemViews())
        {
            stand.PositionTo(stand.Position with { Y = visible ? BoardPlan.Lawn * BoardGameTileView.TileWidth : RaisedHeight }, 0.5f);
            stand.ScaleTo(visible ? StandScale : 0, 0.5f);
        }
    }

    public async Task SwapToLandmark(SightsItemConfig? landmark, CancellationToken token)
    {
        await Game.Seconds(LandmarkSwapDelay, token);
        LandmarkItemOnStand.DoDisappearAnim();
        try
        {
            await Game.Seconds(LandmarkSwapDuration, token);
            InitLandmark(landmark);
        }
        finally
        {
            LandmarkItemOnStand.DoAppearAnim();
        }
        await Game.Seconds(0.2f, token);
        if (landmark == null)
            return;
        PlayerItem?.Lift();
        await Game.Seconds(0.1f, token);
        foreach (var tile in Tiles(_boardData.LandmarkSection).Reverse())
        {
            tile.SetTileFlipped(false, animated: true);
            await Game.Seconds(0.2f, token);
        }
    }

    void ShowLandmark(SightsItemConfig? landmark)
    {
        if (landmark == null)
            LandmarkItemOnStand.Init(LandmarkCompletedSprite);
        else
            LandmarkItemOnStand.Init(_economy?.GetItem(landmark) ?? landmark.Create(0));
    }

    /// The player looks from another side of the board now.
    public Action? SeatedAnew { private get; set; }

    protected override void FitWindow()
    {
        if (_seatedWide != BoardCamera.IsWide)
            SeatFigures();
    }

    protected override void LateUpdate()
    {
        if (PlayerItem is not { Shown: true } piece || BoardCamera.Instance is not { } camera)
            return;
        MiddleStand.GiveWayTo(piece.WorldPosition, camera.MainCamera);
        var locals = LocalsItemPool.GetItemViews();
        for (var i = 0; i < locals.Count; i++)
            locals[i].GiveWayTo(piece.WorldPosition, camera.MainCamera);
    }

    /// Puts the figures where they hide no tile from the side at which the player sits.
    void SeatFigures()
    {
        _seatedWide = BoardCamera.IsWide;
        Seat(LandmarkItemOnStand, BoardSeating.Of(destination: false, _seatedWide));
        Seat(DestinationItemOnStand, BoardSeating.Of(destination: true, _seatedWide));
        SpinWheelItem.Angles = new(0, BoardPlan.Wheel.Yaw + (_seatedWide ? BoardPlan.WheelToLongSide : 0), 0);
        // Seen from the long side the piles lie one behind the other, and at full size they would touch.
        foreach (var cards in new[] { CityQuestionCards, ChanceCards, DailyQuizCards, LandmarkCards })
            cards.Scale = new(BoardGameTileView.TileWidth * (_seatedWide ? 0.92f : 1));
        foreach (var (stand, tile) in LocalsItemPool.GetItemViews().Zip(MainTiles(BoardGameTileType.Local)))
        {
            stand.StopMoves(finish: true);
            stand.Position = PlaceBeside(tile) with { Y = stand.Position.Y };
        }
        foreach (var opponent in Opponents.GetOpponents())
            opponent.StepAsideAnew();
        SeatedAnew?.Invoke();

        static void Seat(ItemOnStand stand, BoardSeating seating)
        {
            stand.Position = OnBoard(seating.Figure.X, seating.Figure.Y, BoardPlan.Lawn + 0.2f);
            stand.Room = (seating.Shoulder, seating.Breadth);
        }
    }

    Vector3 PlaceBeside(BoardGameTileView tile)
    {
        var inward = Vector3.Transform(Vector3.UnitZ, tile.Rotation);
        var isInFarRow = Vector2.Dot(new(inward.X, inward.Z), BoardSeating.Of(destination: false, _seatedWide).Ahead) < -0.5f;
        return tile.Position + inward * (isInFarRow ? -LocalBehind : LocalDistance);
    }

    ItemOnStand? LocalOf(TileData tile) =>
        LocalsItemPool.GetItemViews().ElementAtOrDefault(MainTiles(BoardGameTileType.Local).TakeWhile(other => other.GetItem() != tile).Count());

    static ItemOnStand NewLocal() => new(0.82f, scale: StandScale) { ShowEmoji = true };
}
