namespace Wendlow;

/// Something to bring home. Nobody can have it twice.
public sealed class SouvenirItemConfig : CityItemConfig<SouvenirItemVisuals>, IStandaloneCollectView
{
    /// `index` is its place in the city, from the most common to the rarest.
    public SouvenirItemConfig(SouvenirBackendData data, int index, long cityId, int cityIndex, string? cityName, string? cityNameColor,
        BackgroundImageCache? backgroundImageCache, IReadOnlyList<ItemVisualConfig> visualTemplates)
    {
        TypeName = (SouvenirType)data.SouvenirType == SouvenirType.City ? $"souvenirs_{cityId}_{data.Id}" : $"souvenirs_{data.Id}";
        Id = data.Id;
        CityId = cityId;
        CityIndex = cityIndex;
        Index = index;
        SouvenirCityName = cityName ?? "";
        SouvenirCityNameColor = cityNameColor ?? "";
        ItemSouvenirType = (SouvenirType)data.SouvenirType;
        MaxAmount = 1;
        MakeVisuals(visualTemplates, template => new(data.ImageURL, data.Name, data.Description, backgroundImageCache, template));
    }

    /// Where it comes from. The service sends these numbers.
    public enum SouvenirType
    {
        City = 1,
        Event = 2,
        StarDestination = 3,
        MileStone = 4,
        Seasonal = 5,
    }

    public long Id { get; }
    public long CityId { get; }
    public int CityIndex { get; }
    public int Index { get; }
    public SouvenirType ItemSouvenirType { get; }
    public string SouvenirCityName { get; }
    public string SouvenirCityNameColor { get; }
    public string SouvenirName => Visuals.SingularName;
    public string SouvenirDescription => Visuals.Description;

    /// Null for one that belongs to no city.
    public CityConfig? CityConfig { get; set; }

    public bool IsEquipped => WendlowUserDataManager.IsSouvenirEquipped(TypeName);

    public bool IsFavourite => WendlowUserDataManager.IsSouvenirFavourite(TypeName);

    /// The first of its looks that has a view is the one in which it arrives.
    public Func<Node> CollectView => ItemVisualConfigs.Select(look => look.ItemViewPrefab).OfType<Func<Node>>().First();

    public override Type ItemTransactorType => typeof(SouvenirItemTransactor);

    string SeenKey => TypeName + "Seen";

    /// For texts in the player's language that have come later.
    public void SetInfo(string? name, string? description)
    {
        foreach (var look in ItemVisualConfigs.OfType<SouvenirItemVisuals>())
        {
            look.SetName(name);
            look.SetDescription(description);
        }
    }

    /// What the player does not own is never new.
    public bool Seen(Economy economy) => economy.AmountOf(this) == 0 || Preferences.Player.Has(SeenKey);

    public void SetSeen(Economy economy)
    {
        if (economy.AmountOf(this) != 0)
            Preferences.Player.Set(SeenKey, 1);
    }
}
