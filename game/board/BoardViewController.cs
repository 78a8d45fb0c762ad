namespace Wendlow;

/// The board of the city in which the player is: sets it on the table, throws the die and walks the piece.
public sealed class BoardViewController
{
    readonly DiceManager _diceManager = new();
    SurroundingsView? _surroundings;
    BoardGame? _boardGame;
    BoardData? _boardData;
    DiceSimulator? _diceSimulator;
    bool _rolling;

    public Assets Assets { get; set; } = null!;

    public BoardCamera? Camera { get; private set; }

    /// Builds the city and its board behind the splash.
    public async Task LoadBoard(CityConfig city, BoardSaveData saved)
    {
        var (content, layouts) = (Assets.Content, BoardLayouts.Of(Assets.Content.Boards));
        _surroundings ??= Scene.Current.Add(new SurroundingsView());
        var dressing = _surroundings.Init(content.Looks.First(look => string.Equals(look.Name, city.CityName, StringComparison.OrdinalIgnoreCase)));

        _boardGame ??= Scene.Current.Add(new BoardGame(content.Boards));
        _boardData = BoardData.Create(saved, layouts.Main, layouts.Landmark, layouts.SpecialDestination);
        _boardGame.Init(_boardData, city.JobItemConfigs.Count, firstCity: city.IsOnboarding);
        _boardGame.InitLandmark(city.SightItems.ElementAtOrDefault(saved.LandmarkIndex)?.Icon);
        _boardGame.InitLocals([.. city.HelpCityPersonItemConfigs.Select(local => local.Icon ?? Icons.Team)], i => city.HelpCityPersonItemConfigs[i].IsAttacked);
        _boardGame.PlayerItem!.Init(Picture.Shipped("woman-curly-hair"));
        _diceManager.Init(_boardData, _boardGame.IsBrickUnlocked);

        _diceSimulator ??= Scene.Current.Add(new DiceSimulator());
        Camera ??= Scene.Current.Add(new BoardCamera { Enabled = true });
        await dressing;
        Camera.FocusOn(_boardGame.PlayerItem, releaseAfterReached: true, focusZoom: true, yOffset: 0);
    }

    /// One throw, and the piece walks as far as it shows.
    public async Task PlayRound(CancellationToken token)
    {
        if (_rolling || _boardGame is not { PlayerItem: { } piece } board || _boardData is not { PlayerData: { } player } data)
            return;
        _rolling = true;
        try
        {
            Camera!.FocusOn(piece, releaseAfterReached: false, focusZoom: true, yOffset: 0);
            var value = _diceManager.RollDice();
            var path = PathFrom(data, player.PosIndex, value);
            data.SaveData.PlayerTileIndex = path[^1].PosIndex;
            WendlowUserDataManager.SetDirty();
            await board.Dice1.Roll(piece.WorldPosition, value, 1.6f, await _diceSimulator!.WaitForSimulation(), token);
            await Game.Delay(300, token);
            await board.Move(player, path, data.NextTileForIndex(path[^1].PosIndex), token);
        }
        finally
        {
            _rolling = false;
            Camera?.ReleaseFocus(resetZoom: false);
        }
    }

    static List<TileData> PathFrom(BoardData board, int index, int steps)
    {
        var path = new List<TileData>();
        for (; path.Count < steps && board.NextTileForIndex(index) is { } next; index = next.PosIndex)
            path.Add(next);
        return path;
    }
}
