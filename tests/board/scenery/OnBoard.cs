/*
 * Sets up the board that the tests deriving from it play on. The loop is created by its
 * initializer before the constructor body runs; then come assets, journey and data, and last
 * `InitBoard`, which needs them all. xUnit makes a new instance per test, so the constructor runs
 * anew for each.
 */
using Gallery;
using Wendlow;
using Wendlow.Content;

namespace Tests.Board;

/// For tests of the board's scene alone: the first city is on the table, and its first checkpoint is reached.
public abstract class OnBoard : IDisposable
{
    protected OnBoard()
    {
        Assets = new();
        City = Journey.Begin(GameContent.Shipped.Cities[0], cash: 0, Assets);
        var layouts = BoardLayouts.Of(GameContent.Shipped.Boards);
        Data = BoardData.Create(new() { LandmarkCheckpoint = 1 }, layouts.Main, layouts.Landmark, layouts.SpecialDestination);
        Loop.Run(async () => Board = Scene.Current.Add(await BoardGame.Create(Assets)));
        InitBoard();
    }

    private protected GameLoop Loop { get; } = new();
    protected Assets Assets { get; }
    protected CityConfig City { get; }
    protected BoardData Data { get; }
    protected BoardGame Board { get; private set; } = null!;

    public void Dispose() => Loop.Dispose();

    /// <summary>
    /// May be called again after the user data or the number of jobs has changed, to have the same
    /// board take them in.
    /// </summary>
    protected void InitBoard(int jobs = 1) => Board.Init(Wallet.Economy, WendlowUserDataManager.CurrentJourney, Data, jobs);

    protected void InitLocals() => Board.InitLocals([.. City.HelpCityPersonItemConfigs.Select(local => local.Create(0))]);

    protected BoardGameTileView First(BoardGameTileType kind) => (BoardGameTileView)Board.TileView(Data.Tiles.First(tile => tile.Is(kind)))!;

    protected void Wait(float seconds) => Loop.Run(() => Game.Seconds(seconds));
}
