namespace Wendlow;

/// The item types of one city. Each gets a look for each template of its kind; the first is the usual one.
partial class CityConfigBuilder
{
    static readonly KnowledgeTierGoal UsualGoals = new(1000, 2000, 4000);

    /// For jobs.
    public IReadOnlyList<ItemVisualConfig> VisualTemplates { get; set; } = [];

    /// For landmarks and locals.
    public IReadOnlyList<ItemVisualConfig> SightsVisualTemplates { get; set; } = [];

    public IReadOnlyList<ItemVisualConfig> SouvenirsVisualTemplates { get; set; } = [];
    public IReadOnlyList<ItemVisualConfig> CollectiblePackVisualTemplates { get; set; } = [];
    public IReadOnlyList<ItemVisualConfig> CollectibleVisualTemplates { get; set; } = [];
    public IReadOnlyList<ItemVisualConfig> KnowledgeVisualTemplates { get; set; } = [];

    /// One for each number of goals reached, from none to all.
    public IReadOnlyList<ItemVisualConfig> KnowledgeTierTemplates { get; set; } = [];
    public IReadOnlyList<ItemVisualConfig> KnowledgeBackgroundTemplates { get; set; } = [];
    public ItemVisualsHandle KnowledgeTierVisualHandle { get; set; } = new();

    /// By the city's place in the list; the last ones serve for all behind it.
    public IReadOnlyList<KnowledgeTierGoal>? KnowledgeTierGoals { get; private set; }

    /// The first says where a job ends.
    public IReadOnlyList<int> LevelXPAmount { get; set; } = [JobItemView.Steps];

    public IReadOnlyList<CollectablePackMigrationInfo> CollectablePackMigrationInfo { get; set; } = [];

    void LoadCity(CityConfig city, LocationBackendData data, int cityIndex, BackendCollectiblePackItemConfig pack)
    {
        city.Init(data, AddSightsConfig(data), AddHelpCityPersonConfig(data, city, cityIndex), AddSouvenirConfig(data, cityIndex),
            AddCityKnowledgeConfig(data, cityIndex), AddCityJobConfig(data), pack, CityEconomyConfig);
        city.InitEconomy();
        foreach (var souvenir in city.SouvenirItemConfigs)
            souvenir.CityConfig = city;
        _stagedItems.AddRange(city.ItemConfigs);
    }

    JobItemConfig[] AddCityJobConfig(LocationBackendData data) =>
        [.. (data.Jobs ?? []).Select(job => new JobItemConfig(job, LevelXPAmount[0], VisualTemplates))];

    SightsItemConfig[] AddSightsConfig(LocationBackendData data) =>
        [.. (data.Landmarks ?? []).Select((landmark, i) => new SightsItemConfig(landmark, i, data.LocationId, SightsVisualTemplates))];

    SouvenirItemConfig[] AddSouvenirConfig(LocationBackendData data, int cityIndex) =>
    [
        .. (data.Souvenirs ?? []).Select((souvenir, i) =>
            new SouvenirItemConfig(souvenir, i, data.LocationId, cityIndex, data.Name, data.CityColor, _souvenirsImageCache, SouvenirsVisualTemplates)),
    ];

    HelpCityPersonItemConfig[] AddHelpCityPersonConfig(LocationBackendData data, CityConfig city, int cityIndex)
    {
        var steps = (cityIndex <= 0 ? CityEconomyConfig.OnboardingHelpCityCostChain : CityEconomyConfig.HelpCityCostChain).EconomyItems.Count;
        return
        [
            .. (data.Locals ?? []).Select((local, i) => new HelpCityPersonItemConfig(
                local, city.Name.ToLowerInvariant(), steps, data.LocationId, SightsVisualTemplates, cityIndex, i + 1, _localsImageCache)),
        ];
    }

    CityKnowledgeConfig AddCityKnowledgeConfig(LocationBackendData data, int cityIndex)
    {
        var goals = KnowledgeTierGoals is { Count: > 0 } served ? Nearest(served, cityIndex) : UsualGoals;
        return new(data, [goals.TierGoal1, goals.TierGoal2, goals.TierGoal3],
            KnowledgeVisualTemplates, KnowledgeTierVisualHandle, KnowledgeBackgroundTemplates, KnowledgeTierTemplates);
    }

    BackendCollectiblePackItemConfig Pack(CollectablePackBackendData pack, IEnumerable<CollectableCardBackendData> cards, LocationBackendData city, int xp) =>
        new(GetMigrationName(city.LocationId), pack.Id, contentId: city.LocationId, pack.Name ?? "", pack.PackImageURL, city.CityColor.ToColor(Hues.Info),
            rewards: PossibleRewardItems.GetItem(pack.RewardType) is { } reward ? [new((int)pack.RewardAmount, reward)] : [],
            includedItems: [.. cards.Select(card => Card(card, pack, city.LocationId))],
            CollectiblePackVisualTemplates, _collectibleImageCache, unlockRequirement: null, intUnlockRequirement: xp);

    /// Before the service numbered them, cards were stored by their names.
    BackendCollectibleItemConfig Card(CollectableCardBackendData card, CollectablePackBackendData pack, long cityId) =>
        new(card.Name ?? "", pack.Name ?? "", card.CardImageURL, card.DropWeight, card.OwnRate, card.Rarity, card.Description ?? "", card.Id,
            connectedId: cityId, migrationId: (uint)CollectibleItemConfig.IdOf(card.CardName ?? ""), CollectibleVisualTemplates, _collectibleImageCache);

    string GetMigrationName(long cityId) => CollectablePackMigrationInfo.FirstOrDefault(old => old.LocationId == cityId).OldName ?? "";
}

/// How much has to be known about a city for each of the three ranks that can be earned there.
public readonly record struct KnowledgeTierGoal(int TierGoal1, int TierGoal2, int TierGoal3);

/// The name under which a city's set of cards was once stored.
public readonly record struct CollectablePackMigrationInfo(long LocationId, string OldName);
