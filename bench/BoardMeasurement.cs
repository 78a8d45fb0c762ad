/*
 * Sets up a playable board in a scene, with a stand, surroundings, a camera and two opponents, for
 * measurements that derive from it. `Build` fills the shared properties one after another, lets a
 * second pass and calls `Begin`, where a derived class starts what it wants measured. Until then
 * `Board`, `Data` and `Camera` are null, while `Assets` is made at its first use.
 */
using Wendlow;
using Wendlow.Content;

namespace Bench;

/// The board of a city on its table.
abstract class BoardMeasurement(int width, int height) : SceneMeasurement(width, height)
{
    protected Assets Assets => field ??= new();
    protected BoardGame Board { get; private set; } = null!;
    protected BoardData Data { get; private set; } = null!;
    protected BoardCamera Camera { get; private set; } = null!;

    protected virtual void Begin() { }

    /// <summary>
    /// Only starts the move and returns while it is still under way, because its task is not
    /// awaited.
    /// </summary>
    protected void Walk()
    {
        Camera.FocusOn(Board.PlayerItem!, releaseAfterReached: false, focusZoom: true, 0);
        Board.Move(Data.PlayerData!, Data.MainSection!.Tiles, null, default).Forget();
    }

    protected override async Task Build()
    {
        var city = Gallery.Journey.Begin(GameContent.Shipped.Cities[0], assets: Assets);
        city.Backdrops ??= [];
        var layouts = BoardLayouts.Of(Assets.Content.Boards);
        Board = Scene.Current.Add(await BoardGame.Create(Assets));
        Data = BoardData.Create(new(), layouts.Main, layouts.Landmark, layouts.SpecialDestination);
        Board.Init(Wallet.Economy, WendlowUserDataManager.CurrentJourney, Data, 1);
        Board.InitItemsOnStand(city.SightItems[0], [.. city.HelpCityPersonItemConfigs.Select(local => local.Create(0))]);
        await Scene.Current.Add(new SurroundingsView()).Init(city, WendlowManager.StoredImageCache);
        Camera = Scene.Current.Add(new BoardCamera());
        foreach (var name in new[] { "Ingrid", "Mateo" })
            await Board.UpdateOpponentAsync(new() { PlayerId = name, Username = name }, kicked: false);
        await Game.Seconds(1);
        Begin();
    }
}
