namespace Wendlow;

/// Somebody who lives in a city. The balance counts how often the player has helped.
public sealed class HelpCityPersonItemConfig : ScriptableObjectItemConfig, ICappedItemConfig
{
    /// `position` counts from 1, in the order of the board.
    public HelpCityPersonItemConfig(LocalBackendData data, int cityId, int position, int maxAmount)
    {
        TypeName = $"person_{cityId}_{position}";
        Data = data;
        CityId = cityId;
        MaxAmount = maxAmount;
        ItemVisualConfigs = [new ItemVisualURLConfig { Name = data.Name ?? "", Description = data.Name ?? "", ImageURL = data.CharacterImageUrl }];
    }

    public LocalBackendData Data { get; }
    public int CityId { get; }

    /// Steps of help until there is nothing left to do.
    public int MaxAmount { get; }
    public int MinAmount => 0;

    public SKColor Color => Data.Color.ToColor(Hues.Gold);

    /// Somebody has been here and broken things.
    public bool IsAttacked => WendlowUserDataManager.IsAttacked(TypeName);

    public override Type ItemTransactorType => typeof(HelpPersonItemTransactor);

    /// What there is to say: troubles until the first step of help, then thanks, the newest first.
    public IReadOnlyList<string> TextsAfter(int steps) => steps == 0 ? Data.InfoTexts ?? [] : [.. (Data.SolutionTexts ?? []).Take(steps).Reverse()];

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);
}
