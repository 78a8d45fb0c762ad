namespace Wendlow;

/// A card of a city, as the service draws it: a text and one effect. `EffectMultiplier` plays no part here.
public sealed class BackendChanceActionCard(CityCardBackendData backendData) : IChanceActionCard
{
    public string? CardTitle => null;
    public string CardDescription => backendData.CardText ?? "";
    public IEnumerable<IChoiceConfig>? ChoiceConfigs => null;
    public float ChanceWeight { get; set; } = 1;
    public float EffectMultiplier { get; set; } = 1;

    public List<IEconomyItem> GetEffects(Economy economy)
    {
        try
        {
            return economy.GetFactory(backendData.RewardType) is { } type ? [type.Create(backendData.RewardAmount)] : [];
        }
        catch (Exception)
        {
            Log.Error($"Could not parse effect {backendData.RewardAmount} {backendData.RewardType}, from card: {backendData.CardText}");
            return [];
        }
    }
}
