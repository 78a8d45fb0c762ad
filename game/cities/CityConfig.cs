namespace Wendlow;

/// A city of the journey: how it is called, who lives there, what stands there and what there is to find. Who has done everything there owns it.
public sealed partial class CityConfig : ScriptableObjectItemConfig, ICollectibleItemConfig, IEconomyDependentTransactor
{
    Economy _economy = null!;

    public CityConfig(LocationBackendData data)
    {
        LocationId = data.Id;
        CityId = (int)data.LocationId;
        TypeName = $"city_completed_{data.Id}";
        CityName = data.Name ?? "";
        CountryName = data.CountryName ?? "";
        CountryCode = data.CountryCode ?? "";
        FlagImageURL = data.FlagImageUrl;
        BackgroundImageReference = data.BoardImageUrl;
        ItemVisualConfigs = [new ItemVisualURLConfig { Name = CityName, ImageURL = data.ListImageUrl }];
        WorldMapPosition = new Vector3(data.Longitude, 0, data.Latitude) / 60;
        CityColorScheme = data.CityColor.ToColor(Hues.Info);
        DifficultyCategories = [data.EasyCategoryId, data.MediumCategoryId, data.HardCategoryId];
    }

    /// By which the player's records name it.
    public int CityId { get; }

    /// By which the service names it.
    public long LocationId { get; }

    public string CityName { get; }
    public string CountryName { get; init; }
    public string CountryCode { get; }
    public SKColor CityColorScheme { get; }

    public string? FlagImageURL { get; }
    public string? BackgroundImageReference { get; }

    /// The question categories: easy, medium, hard.
    public IReadOnlyList<long> DifficultyCategories { get; }

    /// The experience at which its cards can be found.
    public int XpAmount { get; init; }

    public IReadOnlyList<SightsItemConfig> SightItems { get; init; } = [];

    /// In the order of their tiles on the board.
    public IReadOnlyList<HelpCityPersonItemConfig> HelpCityPersonItemConfigs { get; init; } = [];

    /// From the most common to the rarest.
    public IReadOnlyList<SouvenirItemConfig> SouvenirItemConfigs { get; init; } = [];
    public IReadOnlyList<JobItemConfig> JobItemConfigs { get; init; } = [];
    public required CityKnowledgeConfig CityKnowledgeConfig { get; init; }
    public required BackendCollectiblePackItemConfig CityCollectibles { get; init; }

    /// Everything that can be owned here, and the city itself.
    public IEnumerable<IItemFactory> ItemConfigs =>
        [.. CityCollectibles.IncludedItems, CityCollectibles, .. JobItemConfigs, .. HelpCityPersonItemConfigs, .. SouvenirItemConfigs,
            .. SightItems, CityKnowledgeConfig, this];

    long ICollectibleItemConfig.Id => LocationId;
    long ICollectibleItemConfig.MigrateFromId => -1;
    long ICollectibleItemConfig.ConnectedId => -1;
    Rarity ICollectibleItemConfig.Rarity => Rarity.Common;
    float ICollectibleItemConfig.DropWeight => 0;
    float ICollectibleItemConfig.PercentOwned => 0.4f;

    public override Type ItemTransactorType => typeof(CityCollectibleTransactor);

    public override IEconomyItem Create(int amount) => new CollectibleCurrencyItem(amount, TypeName, LocationId);

    public void Init(Economy economy) => _economy = economy;
}
