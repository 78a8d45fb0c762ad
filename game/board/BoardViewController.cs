namespace Wendlow;

/// The board of the city in which the player is: sets it on the table and plays what happens there.
/// Each thing that can happen has its files in a folder of its own.
public sealed partial class BoardViewController : FragmentController<BoardGame>
{
    BoardData _boardData = null!;
    JourneyData _journeyData = null!;
    Economy _economy = null!;
    WendlowDataManager _dataManager = null!;
    BackgroundImageCache _cityImageCache = null!;

    /// The landmark on the stand; none when all have been seen. When a run is won `GetSightsItemConfig` is one ahead, until the stand follows.
    SightsItemConfig? _boardWideSightsItemConfig;

    public Assets Assets { get; set; } = null!;
    public HomeViewController Home { get; set; } = null!;
    public DiceManager DiceManager { get; set; } = null!;
    public IBoardViewTrackingListener? TrackingListener { get; set; }
    public QuestSystem? QuestSystem { get; private set; }

    /// None before the first board.
    public CityConfig CurrentCityConfig { get; private set; } = null!;

    EconomyAssets Items => Assets.Items;
    QuestAssets Quests => Assets.Quests;
    EventFeatureController Events => Assets.Events.EventFeatureController;
    EventFeatureController Offers => Assets.Offers.OfferFeatureController;

    /// The piece's own record. During a walk it still names the tile on which that began.
    TileData Piece => _boardData.PlayerData!;

    TileData TileUnderPiece => _boardData.Tiles[Piece.PosIndex];
    SpecialDestinationConfig? StarDestination => Home.GetCurrentSpecialDestination();
    bool IsAtStarDestination => Home.TravelledToStarDestination;

    public void Init(WendlowDataManager dataManager, Economy economy, QuestSystem? questSystem)
    {
        _dataManager = dataManager;
        _economy = economy;
        QuestSystem = questSystem;
        ForgetQuestions();
        _queuedTileType = BoardGameTileType.Empty;
        _queuedDiceRoll = 0;
        _queuedDiceRollList = GetQueuedDiceRolls();
        ApplicationInitializer.InitializeAfterSceneLoad();
        DiceManager.Reset();
    }

    /// Called before each board is loaded.
    public void SetCurrentCityConfig(CityConfig cityConfig) => CurrentCityConfig = cityConfig;

    /// Lays out the board of the current city. Its figures are cut beside the main thread, so this takes some frames.
    public async Task LoadBoard(JourneyData journeyData, BoardSaveData boardSaveData, BackgroundImageCache cityImageCache)
    {
        _cityImageCache = cityImageCache;
        _journeyData = journeyData;
        if (journeyData.CompletedBoards.Count > 1 && Preferences.Player.Has(QueuedDiceRolls))
            StoreQueuedDiceRolls(null);
        journeyData.LocalsEventTokens = OneForEachLocal(journeyData.LocalsEventTokens);
        journeyData.AddedLocalsEventTokens = OneForEachLocal(journeyData.AddedLocalsEventTokens);

        var layouts = BoardLayouts.Of(Assets.Content.Boards);
        _boardData = BoardData.Create(boardSaveData, layouts.Main, layouts.Landmark, layouts.SpecialDestination);
        ForgetQuestions();
        _boardWideSightsItemConfig = GetSightsItemConfig();
        await BuildScene();
        DiceManager.Init(_boardData, BoardGame.IsBrickUnlocked);
        RefreshEventPlayers().Forget();

        DressCityCards();
        InitJobTiles();
        _currentJobItemConfig = null;
        Quests.QuestStrip.InitCityConfig(CurrentCityConfig, _boardData);
        StartCityAudio();
        RefreshDailyQuestion(null).Forget();
    }

    public SightsItemConfig? GetSightsItemConfig() => CurrentCityConfig.SightItems.ElementAtOrDefault(_boardData.SaveData.LandmarkIndex);

    public Task UpdateBoard() => UpdateItemsOnBoard();

    /// Tiles open as the player comes further, and the newspapers get their cards. Ends when that can be seen.
    public Task UpdateItemsOnBoard()
    {
        Quests.QuestStrip.InitCityConfig(CurrentCityConfig, _boardData);
        BoardGame.OnBoardUpdate();
        BoardGame.UpdateJobCardStacksVisible();
        return Game.NextFrame(Game.RunToken);
    }

    /// Waits for something that was begun ahead and is not there yet, but not beyond this screen's own token.
    public Task Loading(Task task) => task.WaitAsync(Token);
}
