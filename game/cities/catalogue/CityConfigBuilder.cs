namespace Wendlow;

/// Makes the cities of the journey from what the service tells of them, with everything that can be owned there.
public sealed partial class CityConfigBuilder : IItemConfigList
{
    readonly List<IItemFactory> _stagedItems = [];
    readonly BackgroundImageCache _collectibleImageCache = new(cacheLocally: true);
    readonly BackgroundImageCache _localsImageCache = new(cacheLocally: true);
    readonly BackgroundImageCache _souvenirsImageCache = new(cacheLocally: true);
    WendlowDataManager _dataManager = null!;

    public ItemConfigList PossibleRewardItems { get; set; } = new();

    /// The game's own table, until `Init` has found a whole one among the remote values.
    public CityEconomyConfig CityEconomyConfig { get; set; } = new();

    /// Cities that were prepared by hand. They are filled like all others and keep what the service does not tell.
    public IReadOnlyList<CityConfig> ExistingCityConfigs { get; set; } = [];

    public RemoteCityConfigList Progression { get; private set; } = new([]);

    /// Those that can be played, in the order of the journey.
    public IReadOnlyList<CityConfig> CityConfigs => Progression.CityConfigs;

    public IEnumerable<IItemFactory> GetItems() => _stagedItems;

    public IEnumerable<IItemVisualConfigProvider> GetVisualConfigs() => _stagedItems.OfType<IItemVisualConfigProvider>();

    public void Init(WendlowDataManager dataManager)
    {
        _dataManager = dataManager;
        _collectibleImageCache.Clear();
        _stagedItems.Clear();
        var served = new CityEconomyConfig();
        if (!served.Init(PossibleRewardItems))
        {
            Log.Error("CityEconomyConfig failed to init. Using in-game default values.");
            return;
        }
        Log.Info("CityEconomyConfig loaded from remote config");
        CityEconomyConfig = served;
    }

    public async Task LoadLocations()
    {
        var shortList = _dataManager.GetCityConfigs(WendlowDataManager.CurrentLocale);
        var locations = _dataManager.GetBackendLocations();
        var packs = await _dataManager.GetCollectablePacks() ?? [];
        var cards = _dataManager.GetCollectableCards([.. packs.Select(pack => pack.Id)]);
        await Task.WhenAll(shortList, locations, cards);
        Build(locations.Result ?? [], shortList.Result ?? [], packs, cards.Result ?? []);
    }

    /// A city without cards is not ready yet and stays out, but counts on the way to those behind it.
    internal void Build(IEnumerable<LocationBackendData?> served, IEnumerable<CityConfigData> shortList,
        IEnumerable<CollectablePackBackendData> packs, IEnumerable<CollectableCardBackendData> cards)
    {
        ReadScales();
        List<LocationBackendData> locations = [.. served.OfType<LocationBackendData>().OrderBy(location => location.CityOrder)];
        var countryOf = shortList.ToLookup(city => city.Id, city => city.CountryName);
        KnowledgeTierGoals = FirebaseManager.GetRemoteConfigValue<List<KnowledgeTierGoal>>("KnowledgeTierGoals");
        BuildExperience(locations);
        var packOf = packs.ToLookup(pack => pack.WDLOLocationId);
        var cardsOf = cards.ToLookup(card => card.CollectablePackId);

        var playable = new List<CityConfig>();
        var xpAmount = 0;
        foreach (var (index, location) in locations.Index())
        {
            var city = GetCityConfig(location);
            city.XpAmount = xpAmount;
            xpAmount += location.LocalSteps;
            if (location.LocationId == 0 || packOf[location.Id].LastOrDefault() is not { } pack)
                continue;
            if (string.IsNullOrEmpty(location.CountryName))
                location.CountryName = countryOf[location.LocationId].LastOrDefault();
            LoadCity(city, location, index, Pack(pack, cardsOf[pack.Id], location, city.XpAmount));
            playable.Add(city);
        }
        Progression = new(playable);
    }

    CityConfig GetCityConfig(LocationBackendData location) =>
        ExistingCityConfigs.FirstOrDefault(city => city.StoredCityId == location.LocationId) ?? new() { Name = location.Name ?? "" };
}
