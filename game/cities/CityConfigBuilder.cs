namespace Wendlow;

/// Makes the cities of the journey from what the service tells of them, with everything that can be owned there.
public sealed class CityConfigBuilder(CityEconomyConfig table, IReadOnlyList<KnowledgeTierGoals> goals, IReadOnlyDictionary<string, IItemFactory> itemTypes)
{
    static readonly KnowledgeTierGoals UsualGoals = new(1000, 2000, 4000);

    /// How cards are shown in their places, the usual one first.
    public IReadOnlyList<ItemVisualConfig> CollectibleVisualTemplates { get; init; } = [new()];

    public static async Task<IReadOnlyList<CityConfig>> LoadLocations(
        WendlowDataManager content, IReadOnlyDictionary<string, IItemFactory> itemTypes, IReadOnlyList<ItemVisualConfig> cardTemplates)
    {
        var builder = new CityConfigBuilder(EconomySettings.Read<CityEconomyConfig>("CityEconomy"),
            FirebaseManager.GetRemoteConfigValue<List<KnowledgeTierGoals>>("KnowledgeTierGoals") ?? [], itemTypes)
        {
            CollectibleVisualTemplates = cardTemplates,
        };
        var locations = content.GetBackendLocations();
        var packs = await content.GetCollectablePacks();
        var cards = content.GetCollectableCards([.. packs.Select(pack => pack.Id)]);
        var cities = builder.Build(await locations, packs, await cards);
        return cities.Count > 0 ? cities : throw new InvalidDataException("There is no city to travel to.");
    }

    /// In the order of the journey. A city without cards is not ready yet and stays out, but counts on the way to those behind it.
    public IReadOnlyList<CityConfig> Build(
        IEnumerable<LocationBackendData> locations, IEnumerable<CollectablePackBackendData> packs, IEnumerable<CollectableCardBackendData> cards)
    {
        var packOf = packs.ToLookup(pack => pack.WDLOLocationId);
        var cardsOf = cards.ToLookup(card => card.CollectablePackId);
        var cities = new List<CityConfig>();
        var xpAmount = 0;
        foreach (var (index, location) in locations.OrderBy(location => location.CityOrder).Index())
        {
            if (location.LocationId != 0 && packOf[location.Id].LastOrDefault() is { } pack)
                cities.Add(City(location, index, xpAmount, Pack(pack, cardsOf[pack.Id], location, xpAmount)));
            xpAmount += location.LocalSteps;
        }
        return cities;
    }

    CityConfig City(LocationBackendData data, int index, int xpAmount, BackendCollectiblePackItemConfig pack)
    {
        var cityId = (int)data.LocationId;
        var first = index == 0;
        var helpSteps = (first ? table.OnboardingHelpCityCosts : table.HelpCityCosts).Count;
        return new(data)
        {
            Table = table,
            IsOnboarding = first,
            XpAmount = xpAmount,
            SightItems = [.. (data.Landmarks ?? []).Select(landmark => new SightsItemConfig(landmark))],
            HelpCityPersonItemConfigs = [.. (data.Locals ?? []).Select((local, i) => new HelpCityPersonItemConfig(local, cityId, i + 1, helpSteps))],
            SouvenirItemConfigs = [.. (data.Souvenirs ?? []).Select((souvenir, i) => new SouvenirItemConfig(souvenir, cityId, i))],
            JobItemConfigs = [.. (data.Jobs ?? []).Select(job => new JobItemConfig(job))],
            // The last goals serve for all cities behind them.
            CityKnowledgeConfig = new(data.LocationId, (goals.ElementAtOrDefault(index) ?? goals.LastOrDefault(UsualGoals)).All),
            CityCollectibles = pack,
        };
    }

    BackendCollectiblePackItemConfig Pack(CollectablePackBackendData pack, IEnumerable<CollectableCardBackendData> cards, LocationBackendData city, int xp) =>
        new(migrationName: "", pack.Id, contentId: city.LocationId, pack.Name ?? "", pack.PackImageURL, city.CityColor.ToColor(Hues.Info),
            rewards: itemTypes.TryGetValue(pack.RewardType ?? "", out var reward) ? [new((int)pack.RewardAmount, reward)] : [],
            includedItems: [.. cards.Select(card => Card(card, pack, city.LocationId))],
            templateVisuals: [new()], WendlowManager.StoredImageCache, unlockRequirement: null, intUnlockRequirement: xp);

    /// Before the service numbered them, cards were stored by their names.
    BackendCollectibleItemConfig Card(CollectableCardBackendData card, CollectablePackBackendData pack, long cityId) =>
        new(card.Name ?? "", pack.Name ?? "", card.CardImageURL, card.DropWeight, card.OwnRate, card.Rarity, card.Description ?? "", card.Id,
            connectedId: cityId, migrationId: (uint)CollectibleItemConfig.IdOf(card.CardName ?? ""), CollectibleVisualTemplates,
            WendlowManager.StoredImageCache);
}

/// What has to be known about a city to become its friend, its guide, its expert.
public sealed record KnowledgeTierGoals(int TierGoal1, int TierGoal2, int TierGoal3)
{
    public IReadOnlyList<int> All => [TierGoal1, TierGoal2, TierGoal3];
}
