/*
 * Brings the cities and the item types tied to them into the game, and sets the player on her path
 * through them. The steps lean on each other through the shared `CityBuilder` and
 * `WendlowManager`. `LoadCities` fills the list by which `TakeUpPath` checks the saved position,
 * and `TakeUpPath` sets the `Progression` that `FollowSurplusCash` reads.
 */
using System.Globalization;

namespace Wendlow;

/// The cities, the path through them, and the other item types that the service tells of.
partial class GameEntryPointInjector
{
    const string ProgressionPage = "progression";

    List<SpecialDestinationBackendData> _starDestinations = [];

    internal CityConfigBuilder CityBuilder => assets.Cities.CityConfigBuilder;

    /// The game's own table serves when the service's has a fault.
    void PrepareCities()
    {
        // Has to come before `Fill`, which is handed these items together with the shipped table.
        CityBuilder.PossibleRewardItems = new() { ItemConfigs = [.. EconomyInjector.GetStagedItems<ScriptableObjectItemConfig>()] };
        var shipped = assets.Content.Settings[CityEconomyConfig.Key].ToObject<RemoteCityEconomyConfig>()!;
        CityBuilder.CityEconomyConfig.Fill(shipped, CityBuilder.PossibleRewardItems);
    }

    async Task LoadCities()
    {
        CityBuilder.Init(WendlowManager.DataManager);
        await CityBuilder.LoadLocations();
        if (CityBuilder.CityConfigs.Count == 0)
            throw new InvalidDataException("There is no city to travel to.");
    }

    /// The points at a far place stay with the player, so their types are known also while she is not there.
    async Task LoadStarDestinations() => _starDestinations = await WendlowManager.DataManager.GetSpecialDestinations() ?? [];

    /// <summary>
    /// Only the names are used here: economy and tiers stay null.
    /// </summary>
    static List<StarDestinationItemConfig> AddStarDestinationConfigs(IEnumerable<SpecialDestinationBackendData> datas) =>
        [.. datas.Select(place => new StarDestinationItemConfig(economy: null, place.Name, tiers: null))];

    void TakeUpPath()
    {
        var pages = WendlowManager.UserDataManager;
        var last = CityBuilder.CityConfigs.Count - 1;
        // `NumberStyles.None` lets only digits through, so a missing page, "-1", " 3" or a number
        // too big for an int all start again at "0".
        if (!int.TryParse(pages.GetData<string>(ProgressionPage), NumberStyles.None, CultureInfo.InvariantCulture, out var position))
            pages.SetData("0", ProgressionPage);
        else if (last >= 0 && position > last)
        {
            // With 5 cities `last` is 4: a saved "7" becomes "4", while "4" stays. Without cities
            // `last` is −1, and the check above keeps that from being stored.
            Log.Error("Resetting user to last available city");
            pages.SetData(last.ToString(CultureInfo.InvariantCulture), ProgressionPage);
        }
        // Read anew, because the page may just have been corrected.
        var path = new ProgressionPath(CityBuilder.Progression, pages.GetData<string>(ProgressionPage), ignoreLoop: false);
        path.RegisterOnPathUpdatedCallback(text => pages.SetData(text, ProgressionPage));
        WendlowManager.Progression = path;
        WendlowUserDataManager.Init(path);
        WendlowUserDataManager.SetCurrentLanguage().Forget();
    }

    void AddCityItems()
    {
        assets.Cities.Locals.Init();
        EconomyInjector.AddItemConfigs(CityBuilder.GetItems(), [.. CityBuilder.GetVisualConfigs(), .. assets.Items.Looks.OfPacks(CityBuilder.GetItems())]);
    }

    async Task AddMilestones()
    {
        var list = assets.Cities.MilestonesList;
        list.Init(await WendlowManager.DataManager.GetMilestones());
        EconomyInjector.AddItemConfigs(list.GetItems(), list.GetVisualConfigs());
    }

    /// <summary>
    /// Call it after `TakeUpPath`; before that there is no path to take the step from.
    /// </summary>
    void FollowSurplusCash() =>
        assets.Items.SurplusCash.Init(EconomyInjector.Economy, assets.Cities.Locals, WendlowManager.Progression.GetStepInPath<RemoteCityConfigList>()!);
}
