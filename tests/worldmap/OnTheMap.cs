/*
 * Gives tests on the world map their way onto it and their view of its cards, looked up afresh at
 * each use because the map comes and goes.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Worldmap;

/// For tests that play on the map of the world.
public abstract class OnTheMap(Wendlow.Content.GameContent? served = null) : WholeGame(served)
{
    private protected static int Boards => WendlowUserDataManager.CurrentJourney.CompletedBoards.Count;
    private protected static WorldmapViewUI Overlay => Scene.First<WorldmapViewUI>()!;

    /// <summary>
    /// Needs the map to be open, and throws for a city without a card.
    /// </summary>
    private protected static WorldMapUILocationItemView Card(string city) =>
        Overlay.LocationsUIViewPool.GetItemViews().First(it => it.CityConfig.CityName == city);

    private protected static void Give(string item, int amount) => Wallet.Economy.AddItem(item.GetItemFactory()!.Create(amount));

    private protected void OpenMap() => Player.Tap(Scene.First<HomeTabView>()!.WorldButton);

    /// <summary>
    /// Starts from home. The extra wait lets callers tap at once.
    /// </summary>
    private protected void Browse()
    {
        OpenMap();
        Player.WaitFor("Where to next?");
        Player.Wait(1.5f);
    }
}
