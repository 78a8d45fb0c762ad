namespace Wendlow;

/// Something to bring home. Nobody can have it twice.
public sealed class SouvenirItemConfig : ScriptableObjectItemConfig, ICappedItemConfig
{
    const int OfCity = 1;

    /// `index` is its place in the city, from the most common to the rarest.
    public SouvenirItemConfig(SouvenirBackendData data, int cityId, int index)
    {
        TypeName = data.SouvenirType == OfCity ? $"souvenirs_{cityId}_{data.Id}" : $"souvenirs_{data.Id}";
        Id = data.Id;
        CityId = cityId;
        Index = index;
        ItemVisualConfigs = [new ItemVisualURLConfig { Name = data.Name ?? "", Description = data.Description ?? "", ImageURL = data.ImageURL }];
    }

    public long Id { get; }
    public int CityId { get; }
    public int Index { get; }

    public int MaxAmount => 1;
    public int MinAmount => 0;

    public override Type ItemTransactorType => typeof(SouvenirItemTransactor);

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);
}
