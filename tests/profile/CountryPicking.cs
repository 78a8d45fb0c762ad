/*
 * Drives the country list for tests: the row is found by its code in the data, scrolled into view
 * and only then tapped.
 */
using Wendlow;

namespace Tests.Profile;

static class CountryPicking
{
    /// Waits for the list of countries to open, and picks one.
    public static void PickCountry(this Player player, GameLoop loop, string code)
    {
        loop.StepUntil(() => Scene.First<ScrollerFlagSelectionCellView>() is { Shown: true }, what: "the countries");
        player.Wait(0.5f);
        var list = Scene.First<ScrollerFlagSelection>()!;
        var index = list.GetData().ToList().FindIndex(country => country.Code == code);
        list.JumpTo(index, inView: 0.5f).Forget();
        player.Wait(0.2f);
        // First throws if no cell carries the code, so a wrong code ends the test here.
        player.Tap(list.CellViews.First(cell => cell.CountryData!.Code == code));
        player.Wait(1);
    }
}
