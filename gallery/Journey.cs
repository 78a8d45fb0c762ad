using Tallymar;
using Wendlow;
using Wendlow.Content;
using Wendlow.Server;

namespace Gallery;

/// A journey that has begun, without a start and without a service: for views that show cities and balances, and for tests.
static class Journey
{
    /// The player is in this city and has this much cash.
    public static CityConfig Begin(City city, int cash = 400)
    {
        var content = GameContent.Shipped;
        Terms.Add("en", content.Texts["en"]);
        Terms.Use("en");
        AudioManager.Instance.Init(AudioConfigList.Shipped());
        var assets = new Assets { Content = content };
        assets.MakeAll();
        var injector = assets.Items.MakeEconomy(WendlowUserDataManager.Pages, () => DateTime.UtcNow);
        WendlowManager.Cities = Cities(content, injector.StagedItems);
        injector.AddItemConfigs(WendlowManager.Cities.SelectMany(it => it.ItemConfigs));
        injector.ResolveDependencies();
        EconomyManager.Instance.Init(injector.Economy, assets.Items.Cash, assets.Items.Experience, assets.Items.CollectVisuals, assets.Items.CostVisuals);
        injector.Economy.AddItem(assets.Items.Cash.Create(cash));

        foreach (var reached in WendlowManager.Cities.Take(city.Order))
            WendlowUserDataManager.GoTo(reached);
        var config = WendlowUserDataManager.GetCurrentCityConfig();
        config.SetScales(1, 1);
        return config;
    }

    /// As the service would tell of them.
    static IReadOnlyList<CityConfig> Cities(GameContent content, IReadOnlyDictionary<string, IItemFactory> itemTypes)
    {
        var records = new Records(content, new(Path.Combine(AppContext.BaseDirectory, "art.zip")), Form.Everything(new("http://gallery/")));
        List<T> Read<T>(IEnumerable<object> told) =>
            Engine.Json.Read<List<T>>(System.Text.Encoding.UTF8.GetString(Wendlow.Server.Json.Write(told, Wendlow.Server.Json.Sparse)));
        return new CityConfigBuilder(content.Settings["CityEconomy"].ToObject<CityEconomyConfig>()!, [new(500, 1200, 2200)], itemTypes).Build(
            Read<LocationBackendData>(content.Cities.Select(records.City)),
            Read<CollectablePackBackendData>(content.Cities.Select(records.Pack)),
            Read<CollectableCardBackendData>(content.Cities.SelectMany(city => city.Pack.Cards.Select(card => records.Card(city, card)))));
    }
}
