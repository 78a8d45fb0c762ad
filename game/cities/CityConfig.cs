namespace Wendlow;

/// A city of the journey, as the service tells of it: how it is called, who lives there, what stands there and what there is to find.
/// It is an item type too: who has filled its page of the passport owns it.
public partial class CityConfig : ScriptableObjectItemConfig, ICollectibleItemConfig, IProgressionStep
{
    /// Of longitude and latitude, in `WorldMapPosition`. The units of the map itself are smaller: see `MapPlan`.
    const float DegreesPerUnit = 60;

    public CityConfig() => DevMenuCategory = "City Configs";

    /// For logs and developers. Players read `CityName`.
    public string Name { get; set; } = "";

    /// The city for which this one was prepared by hand; 0 for all others.
    public long StoredCityId { get; init; }

    /// By which the player's records name it.
    public int CityId { get; private set; }

    /// By which the service names it.
    public long LocationId
    {
        get;
        protected set
        {
            field = value;
            TypeName = $"city_completed_{value}";
        }
    }

    public string CityName { get; protected set; } = "";
    public string CountryName { get; private set; } = "";
    public string CountryCode { get; private set; } = "";
    public SKColor CityColorScheme { get; private set; } = SKColors.White;
    public DestinationDifficultyState Difficulty { get; private set; } = DestinationDifficultyState.Easy;

    /// The question categories: easy, medium, hard.
    public IReadOnlyList<long> DifficultyCategories { get; private set; } = [];

    /// The questions that a newcomer gets first; 0 for none.
    public long OnboardingCategory { get; init; }

    /// Takes the place of the usual order of difficulties, even when it is empty.
    public IReadOnlyList<QuestionDifficultyMappingItem>? OverrideQuestionDifficultyMappings { get; init; }

    /// All steps of help in the cities before it. The road of the journey shows them at a locked city.
    public int XpAmount { get; set; }

    /// In the order in which they stand on the board.
    public IReadOnlyList<SightsItemConfig> SightItems { get; private set; } = [];

    /// In the order of their tiles on the board.
    public IReadOnlyList<HelpCityPersonItemConfig> HelpCityPersonItemConfigs { get; private set; } = [];

    /// From the most common to the rarest.
    public IReadOnlyList<SouvenirItemConfig> SouvenirItemConfigs { get; protected set; } = [];
    public IReadOnlyList<JobItemConfig> JobItemConfigs { get; private set; } = [];

    /// A special destination has neither knowledge nor cards.
    public CityKnowledgeConfig CityKnowledgeConfig { get; private set; } = null!;
    public BackendCollectiblePackItemConfig CityCollectibles { get; private set; } = null!;

    /// Everything that can be owned here, and the city itself.
    public IEnumerable<IItemFactory> ItemConfigs =>
        [.. CityCollectibles.IncludedItems, CityCollectibles, .. JobItemConfigs, .. HelpCityPersonItemConfigs, .. SouvenirItemConfigs,
            .. SightItems, CityKnowledgeConfig, this];

    public long Id => LocationId;

    /// These five are for cards, which are drawn and shown by them. For a city they play no part.
    public long MigrateFromId => -1;
    public long ConnectedId => -1;
    public Rarity Rarity => Rarity.Common;
    public float DropWeight => 0;
    public float PercentOwned => 0.4f;

    public override Type ItemTransactorType => typeof(CityCollectibleTransactor);

    public override IEconomyItem Create(int amount) => new CollectibleCurrencyItem(amount, TypeName, LocationId);

    public SightsItemConfig GetSightsItemConfigFromIndex(int index) => SightItems[index];

    public void Init(LocationBackendData data, IReadOnlyList<SightsItemConfig> sights, IReadOnlyList<HelpCityPersonItemConfig> helpCityPersons,
        IReadOnlyList<SouvenirItemConfig> souvenirs, CityKnowledgeConfig cityKnowledgeConfig, IReadOnlyList<JobItemConfig> jobs,
        BackendCollectiblePackItemConfig collectiblePack, CityEconomyConfig economyConfig)
    {
        // In the service's record, `Id` is its own number of the city, and `LocationId` the one that the player's records use.
        CityId = (int)data.LocationId;
        LocationId = data.Id;
        CityName = data.Name ?? "";
        SightItems = sights;
        HelpCityPersonItemConfigs = helpCityPersons;
        SouvenirItemConfigs = souvenirs;
        JobItemConfigs = jobs;
        CityKnowledgeConfig = cityKnowledgeConfig;
        CityCollectibles = collectiblePack;
        _table = economyConfig;
        BackgroundImageReference = data.BoardImageUrl;
        ListImageReference = data.ListImageUrl;
        FlagImageURL = data.FlagImageUrl;
        DifficultyCategories = [data.EasyCategoryId, data.MediumCategoryId, data.HardCategoryId];
        Backdrops = data.Backdrops;
        CountryName = data.CountryName ?? "";
        CountryCode = data.CountryCode ?? "";
        Difficulty = data.Difficulty switch
        {
            3 => DestinationDifficultyState.Hard,
            4 => DestinationDifficultyState.SuperHard,
            _ => DestinationDifficultyState.Easy,
        };
        if (WorldMapPosition == default)
            WorldMapPosition = new Vector3(data.Longitude, 0, data.Latitude) / DegreesPerUnit;
        ForgetOptions();
        SetOptions(data.Options, allOptions: true);
        SceneName = data.SceneName;
        CityColorScheme = data.CityColor.ToColor(Hues.Info);
    }
}
