namespace Wendlow;

/// Makes the cities of the journey from what the service tells of them, with everything that can be owned there.
public sealed class CityConfigBuilder(WendlowDataManager content, IReadOnlyDictionary<string, IItemFactory> itemTypes)
{
    readonly CityEconomyConfig _table = EconomySettings.Read<CityEconomyConfig>("CityEconomy");
    readonly List<KnowledgeTierGoals> _goals = FirebaseManager.GetRemoteConfigValue<List<KnowledgeTierGoals>>("KnowledgeTierGoals") ?? [];

    /// In the order of the journey. A city without cards is not ready yet and stays out, but counts on the way to those behind it.
    public async Task<IReadOnlyList<CityConfig>> LoadLocations()
    {
        var (locations, packs) = (content.GetBackendLocations(), content.GetCollectablePacks());
        var packOf = (await packs).ToLookup(pack => pack.WDLOLocationId);
        var cards = (await content.GetCollectableCards([.. (await packs).Select(pack => pack.Id)])).ToLookup(card => card.CollectablePackId);

        var (cities, xpAmount) = (new List<CityConfig>(), 0);
        foreach (var (index, location) in (await locations).OrderBy(location => location.CityOrder).Index())
        {
            if (location.LocationId != 0 && packOf[location.Id].LastOrDefault() is { } pack)
                cities.Add(LoadCity(location, index, xpAmount, pack, cards[pack.Id]));
            xpAmount += location.LocalSteps;
        }
        return cities.Count > 0 ? cities : throw new InvalidDataException("There is no city to travel to.");
    }

    CityConfig LoadCity(LocationBackendData data, int index, int xpAmount, CollectablePackBackendData pack, IEnumerable<CollectableCardBackendData> cards)
    {
        var (cityId, first) = ((int)data.LocationId, index == 0);
        var helpSteps = (first ? _table.OnboardingHelpCityCosts : _table.HelpCityCosts).Count;
        return new(data)
        {
            Table = _table,
            IsOnboarding = first,
            XpAmount = xpAmount,
            SightItems = [.. (data.Landmarks ?? []).Select(landmark => new SightsItemConfig(landmark))],
            HelpCityPersonItemConfigs = [.. (data.Locals ?? []).Select((local, i) => new HelpCityPersonItemConfig(local, cityId, i + 1, helpSteps))],
            SouvenirItemConfigs = [.. (data.Souvenirs ?? []).Select((souvenir, i) => new SouvenirItemConfig(souvenir, cityId, i))],
            JobItemConfigs = [.. (data.Jobs ?? []).Select(job => new JobItemConfig(job))],
            CityKnowledgeConfig = new(data.LocationId, GoalsOf(index)),
            CityCollectibles = new(pack.Id)
            {
                ItemVisualConfigs = [new ItemVisualURLConfig { Name = pack.Name ?? "", ImageURL = pack.PackImageURL }],
                Rewards = itemTypes.TryGetValue(pack.RewardType ?? "", out var reward) ? [new(reward, (int)pack.RewardAmount)] : [],
                IncludedItems = [.. cards.Select(Card)],
            },
        };
    }

    /// The last goals serve for all cities behind them.
    IReadOnlyList<int> GoalsOf(int index) => _goals.Count == 0 ? [1000, 2000, 4000] : _goals[Math.Min(index, _goals.Count - 1)].All;

    static BackendCollectibleItemConfig Card(CollectableCardBackendData card) => new(card.Id)
    {
        Rarity = card.Rarity,
        DropWeight = card.DropWeight,
        PercentOwned = card.OwnRate,
        ItemVisualConfigs = [new ItemVisualURLConfig { Name = card.Name ?? "", Description = card.Description ?? "", ImageURL = card.CardImageURL }],
    };

    sealed record KnowledgeTierGoals(int TierGoal1, int TierGoal2, int TierGoal3)
    {
        public IReadOnlyList<int> All => [TierGoal1, TierGoal2, TierGoal3];
    }
}
