using Wendlow;
using Wendlow.Content;
using Wendlow.Server;

namespace Gallery;

/// A journey that has begun, with those steps of the start that need no service: for views that show cities and balances, and for tests.
static class Journey
{
    /// The player is in this city and has this much cash.
    public static CityConfig Begin(City city, int cash = 400, Assets? assets = null)
    {
        assets ??= new();
        var start = new GameEntryPointInjector(assets, new(), () => throw new InvalidOperationException("This journey has no service."));
        WendlowManager.DataManager = new(new("http://gallery/"));
        foreach (var step in start.Steps)
            if (step.Kind == StartStepKind.Local)
                step.Run().Forget();
            else if (step.Name == GameEntryPointInjector.CitiesStep)
                Build(start.CityBuilder, assets.Content);
        Wallet.Economy.AddItem(assets.Items.Cash.Create(cash));

        foreach (var reached in WendlowManager.Cities.Take(city.Order))
            GoTo(reached);
        var config = WendlowUserDataManager.GetCurrentCityConfig();
        config.Init(cashScale: 1, localsCashScale: 1, onboarding: city.Order == 1, rollsBeforeHelpLocals: 10, rollsBeforeOpenLocals: 10);
        config.InitEconomy();
        // All its pictures ship with the game, so they are there at once.
        config.LoadContent(assets.Cities.Blur, WendlowManager.StoredImageCache, WendlowManager.AudioCache, default).Forget();
        return config;
    }

    /// Without a ticket or a flight.
    public static void GoTo(CityConfig city)
    {
        WendlowUserDataManager.CurrentJourney.AddBoardToSaveData(city, setIsNewCity: false, clearDrawnCities: true);
        WendlowUserDataManager.CurrentCityId = city.CityId;
    }

    /// Gives the builder the cities as the service would tell of them.
    static void Build(CityConfigBuilder builder, GameContent content)
    {
        var form = Form.Everything(new("http://gallery/"), Translation.Locales.GetValueOrDefault(Terms.Language));
        var records = new Records(content, new(Path.Combine(AppContext.BaseDirectory, "art.zip")), form);
        List<T> Read<T>(IEnumerable<object> told) =>
            Engine.Json.Read<List<T>>(System.Text.Encoding.UTF8.GetString(Wendlow.Server.Json.Write(told, Wendlow.Server.Json.Sparse)));
        builder.Build(
            Read<LocationBackendData>(content.Cities.Select(records.City)),
            Read<CityConfigData>(content.Cities.Select(records.ShortCity)),
            Read<CollectablePackBackendData>(content.Cities.Select(records.Pack)),
            Read<CollectableCardBackendData>(content.Cities.SelectMany(city => city.Pack.Cards.Select(card => records.Card(city, card)))));
    }
}
