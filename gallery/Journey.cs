using Tallymar;
using Wendlow;
using Wendlow.Content;
using Wendlow.Server;

namespace Gallery;

/// A journey that has begun, with those steps of the start that need no service: for views that show cities and balances, and for tests.
static class Journey
{
    /// The player is in this city and has this much cash.
    public static CityConfig Begin(City city, int cash = 400)
    {
        var assets = new Assets();
        var start = new GameEntryPointInjector(assets, new(), () => throw new InvalidOperationException("This journey has no service."));
        foreach (var step in start.Steps)
            if (step.Kind == StartStepKind.Local)
                step.Run();
            else if (step.Name == GameEntryPointInjector.CitiesStep)
                WendlowManager.Cities = Cities(assets, start.Injector.StagedItems);
        Wallet.Economy.AddItem(assets.Items.Cash.Create(cash));

        foreach (var reached in WendlowManager.Cities.Take(city.Order))
            GoTo(reached);
        var config = WendlowUserDataManager.GetCurrentCityConfig();
        config.SetScales(1, 1);
        return config;
    }

    /// Without a ticket or a flight.
    public static void GoTo(CityConfig city)
    {
        WendlowUserDataManager.CurrentJourney.AddBoardToSaveData(city, setIsNewCity: false, clearDrawnCities: true);
        WendlowUserDataManager.CurrentCityId = city.CityId;
    }

    /// As the service would tell of them.
    static IReadOnlyList<CityConfig> Cities(Assets assets, IReadOnlyDictionary<string, IItemFactory> itemTypes)
    {
        var content = assets.Content;
        var records = new Records(content, new(Path.Combine(AppContext.BaseDirectory, "art.zip")), Form.Everything(new("http://gallery/")));
        List<T> Read<T>(IEnumerable<object> told) =>
            Engine.Json.Read<List<T>>(System.Text.Encoding.UTF8.GetString(Wendlow.Server.Json.Write(told, Wendlow.Server.Json.Sparse)));
        var builder = new CityConfigBuilder(content.Settings["CityEconomy"].ToObject<CityEconomyConfig>()!, [new(500, 1200, 2200)], itemTypes)
        {
            CollectibleVisualTemplates = assets.Items.Looks.OfCards(),
        };
        return builder.Build(
            Read<LocationBackendData>(content.Cities.Select(records.City)),
            Read<CollectablePackBackendData>(content.Cities.Select(records.Pack)),
            Read<CollectableCardBackendData>(content.Cities.SelectMany(city => city.Pack.Cards.Select(card => records.Card(city, card)))));
    }
}
