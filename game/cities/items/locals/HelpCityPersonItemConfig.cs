namespace Wendlow;

/// Somebody who lives in a city. The balance counts how often the player has helped.
public sealed class HelpCityPersonItemConfig : CityItemConfig<HelpCityPersonItemVisuals>
{
    /// `maxAmount` steps of help leave nothing to do. `personIndex` counts from 1, in the order of the board.
    public HelpCityPersonItemConfig(LocalBackendData data, string assetNamePrefix, int maxAmount, long cityId,
        IReadOnlyList<ItemVisualConfig> visualTemplates, int cityIndex, int personIndex, BackgroundImageCache localsImageCache)
    {
        TypeName = $"person_{cityId}_{personIndex}";
        LocalId = data.Id;
        Id = personIndex;
        CityId = cityId;
        CityIndex = cityIndex;
        MaxAmount = maxAmount;
        MakeVisuals(visualTemplates, template => new(assetNamePrefix, personIndex.ToString(), data, template, localsImageCache));
    }

    /// By which the service names her.
    public long LocalId { get; }

    /// Her place in the city.
    public long Id { get; }
    public long CityId { get; }
    public int CityIndex { get; }

    public bool IsAttacked => WendlowUserDataManager.IsAttacked(TypeName);

    public override Type ItemTransactorType => typeof(HelpPersonItemTransactor);

    public void SetAttacked(bool attacked) => WendlowUserDataManager.SetAttacked(TypeName, attacked);
}
