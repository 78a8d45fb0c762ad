/*
 * Opens the list of cities to buy and checks its order, its search, its height and its prices.
 * `Open` prepares the journey and the cash before it pushes the screen, and hands back the task
 * that ends with the chosen city, or with null when she closes the list.
 */
using Tests.Startup;
using Wendlow;

namespace Tests.Shops;

public sealed class CityListTests : WholeGame
{
    static PurchaseCityView View => Scene.First<PurchaseCityView>()!;
    static IReadOnlyList<CityConfig> Listed => View.ScrollerPool.GetData();
    /// <summary>
    /// The first city is left out; the rest, in the order of the configs, is what the list should
    /// show at first.
    /// </summary>
    static List<CityConfig> Ahead => [.. HomeScreen.GetCityConfigs().Skip(1)];

    [Fact]
    public void The_list_is_sorted_and_searched_and_closing_it_chooses_nothing()
    {
        var chosen = Open();
        Assert.Equal(Ahead, Listed);
        // The button names the present order, and a tap brings the other: by country.
        Player.Tap("Popularity");
        // `OrderBy` is stable, so cities of one country keep their former order among themselves.
        Assert.Equal(Ahead.OrderBy(city => city.CountryName, StringComparer.OrdinalIgnoreCase), Listed);

        Player.Tap(View.Find<Field>()!);
        Player.Type("ITAL");
        Assert.Contains(Listed, city => city.CityName == "Rome");
        Assert.All(Listed, city => Assert.Equal("Italy", city.CountryName));
        // No city fits now, and "Show all" has to empty the search as well as refill the list.
        Player.Type("x");
        Player.Tap("Show all");
        Assert.Equal((Ahead.Count, ""), (Listed.Count, View.CurrentSearchText));

        Player.Tap(View.CloseButton);
        Loop.StepUntil(() => chosen.IsCompleted);
        Assert.Null(AnswerOf(chosen));
    }

    [Fact]
    public void In_a_wide_window_the_list_ends_with_its_last_city_and_a_search_leaves_it_so_high()
    {
        Loop.Resize(new(1422, 800));
        Open(left: 5);
        var list = View.ScrollerPool.Box;
        Assert.Equal(5, Listed.Count);
        Assert.InRange(View.ScrollerPool.CellViews.Min(cell => cell.Box.Y) - list.Y, 0, 20);

        Player.Tap(View.Find<Field>()!);
        Player.Type("x?");
        Player.Wait(0.5f);
        Assert.Equal(list, View.ScrollerPool.Box);
        Player.Tap("Show all");
        Assert.Equal(5, Listed.Count);
    }

    // The second costs 5000, and she has 100 from the start.
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(1, 4899, false)]
    [InlineData(1, 4900, true)]
    public void The_next_city_is_free_and_others_have_a_price(int row, int moreCash, bool bought)
    {
        var chosen = Open(moreCash);
        var city = Ahead[row];
        View.ScrollerPool.CellViews.Single(cell => cell.City == city).PurchaseButton.Press();
        Player.Wait(1);
        Assert.Equal((bought, bought), (AnswerOf(chosen) == city, WendlowUserDataManager.CurrentJourney.SaveDataForCity(city.CityId) != null));
        // With 4899 more she has 4999, one too few, and keeps it; with 4900 the price takes
        // everything. The free city leaves her 100.
        Assert.Equal(row == 1 && bought ? 0 : 100 + moreCash, Owned("Cash"));
    }

    /// <summary>
    /// An unfinished choice gives null too, as asking for its `Result` would block.
    /// </summary>
    static CityConfig? AnswerOf(Task<CityConfig?> chosen) => chosen.IsCompleted ? chosen.Result : null;

    /// <summary>
    /// `left` is the number of cities still to be bought: all before them are added to the journey.
    /// Without it `SkipLast` drops the whole list and nothing is added.
    /// </summary>
    Task<CityConfig?> Open(int moreCash = 0, int? left = null)
    {
        BeginAtHome();
        foreach (var city in Ahead.SkipLast(left ?? Ahead.Count))
            WendlowUserDataManager.CurrentJourney.AddBoardToSaveData(city, setIsNewCity: false, clearDrawnCities: false);
        Wallet.Economy.AddItem(BoardController.Assets.Items.Cash.Create(moreCash));
        var chosen = Scene.First<FlowMain>()!.FlowStackHandle.FlowStack!.Push(BoardController.Assets.CityList.PurchaseCityScreen);
        Player.WaitFor("Popularity");
        Player.Wait(0.5f);
        return chosen;
    }
}
