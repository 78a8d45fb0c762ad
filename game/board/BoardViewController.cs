namespace Wendlow;

/// The board of the city in which the player is: sets it on the table and plays what happens there.
public sealed partial class BoardViewController : BaseFragmentViewController
{
    readonly DiceManager _diceManager = new();
    SurroundingsView? _surroundings;
    Task<BoardGame>? _building;
    BoardGame _boardGame = null!;
    BoardData _boardData = null!;
    DiceSimulator? _diceSimulator;
    TileInfoHUDView _tileInfo = null!;
    CityConfig _city = null!;

    public Assets Assets { get; set; } = null!;
    public HomeViewController Home { get; set; } = null!;
    public IBoardViewTrackingListener? TrackingListener { get; set; }
    public BoardQuestions Questions { get; set; } = null!;

    public BoardCamera Camera { get; private set; } = null!;

    EconomyAssets Items => Assets.Items;

    /// Begins with what takes long and needs no service: the tiles, and the look that was last on the table.
    public void Prepare()
    {
        _building ??= BoardGame.Create(Assets.Content.Boards);
        _surroundings ??= Scene.Current.Add(new SurroundingsView());
        _surroundings.Prepare(Assets.Content.Looks);
    }

    /// Builds the city and its board behind the splash.
    public async Task LoadBoard(CityConfig city, BoardSaveData saved)
    {
        _city = city;
        if (WendlowUserDataManager.CurrentJourney.CompletedBoards.Count > 1)
            QueueDiceRolls();
        var content = Assets.Content;
        var layouts = BoardLayouts.Of(Assets.Content.Boards);
        _surroundings ??= Scene.Current.Add(new SurroundingsView());
        var dressing = _surroundings.Init(city, content.Looks, WendlowManager.StoredImageCache);

        _boardGame ??= Scene.Current.Add(await (_building ??= BoardGame.Create(content.Boards)));
        var landmark = city.SightItems.ElementAtOrDefault(saved.LandmarkIndex)?.Visuals.Icon;
        Picture[] locals = [.. city.HelpCityPersonItemConfigs.Select(local => local.Visuals.PersonImage ?? Icons.Team)];
        var face = ProfileIconItemView.GetLocalUserAvatar!.IconSprite!;
        await _boardGame.Prepare(landmark, locals, face);

        _boardData = BoardData.Create(saved, layouts.Main, layouts.Landmark, layouts.SpecialDestination);
        _boardGame.Init(_boardData, city.JobItemConfigs.Count, city.IsOnboarding, IsOwned);
        _boardGame.InitLandmark(landmark);
        _boardGame.InitLocals(locals, i => city.HelpCityPersonItemConfigs[i].IsAttacked);
        _boardGame.PlayerItem!.Init(face);
        _diceManager.Init(_boardData, _boardGame.IsBrickUnlocked);

        _diceSimulator ??= Scene.Current.Add(new DiceSimulator());
        _tileInfo ??= Scene.Current.Add(new TileInfoHUDView());
        Camera ??= Scene.Current.Add(new BoardCamera { Enabled = true });
        Questions.Init(_boardGame, Camera, city);
        await dressing;
        LookAlong(_boardData.TileWithIndex(saved.PlayerTileIndex)!);
        StartCityAudio();
    }

    public void SetLocalRaided(int localIndex, bool raided) => _boardGame.SetLocalRaided(raided, localIndex, animated: false);

    /// Some kinds open as the player comes further.
    public void ShowOpenTiles() => _boardGame.OnBoardUpdate();

    /// The player may look round, and asks a tile what it is for, until she has chosen something else.
    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        Camera.Enabled = true;
        actions.SetOnBeforeAction(() => Camera.Enabled = false);
        if (Home.CurrentController is HomeViewTabViewController)
            actions.Add(end => Camera.WaitForTileClicked(_boardGame, end), ShowInfo);
    }

    /// Some kinds of tiles open at a level.
    bool IsOwned(BoardGameTileType kind) => UnlockOf(kind) is not { } unlock || Wallet.Economy.AmountOf(unlock) > 0;

    UpgradeItemConfig? UnlockOf(BoardGameTileType kind) => kind switch
    {
        BoardGameTileType.Chance => Items.ChanceTileUnlock,
        BoardGameTileType.Spinner => Items.SpinnerTileUnlock,
        _ => null,
    };
}
