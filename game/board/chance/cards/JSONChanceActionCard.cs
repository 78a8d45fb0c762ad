namespace Wendlow;

/// A card that is written as JSON.
public sealed class JSONChanceActionCard : IChanceActionCard
{
    /// Word processors put it in place of the hyphen.
    const char MinusSign = '\u2212';

    [JsonProperty("Title")] public string? CardTitle { get; init; }
    [JsonProperty("Text")] public string? CardDescription { get; init; }
    [JsonProperty("Effects")] public string? AttributeEffects { get; init; }
    public JSONChoiceConfig[]? Choices { get; init; }
    public float ChanceWeight { get; set; }

    /// 0 counts as 1. Amounts are rounded up.
    public float EffectMultiplier { get; set; }

    [JsonIgnore] public IEnumerable<IChoiceConfig>? ChoiceConfigs => Choices;

    /// An entry that cannot be read does not spoil the others.
    public List<IEconomyItem> GetEffects(Economy economy)
    {
        List<IEconomyItem> effects = [];
        foreach (var entry in EffectText.Entries(AttributeEffects))
        {
            try
            {
                if (EffectText.Read(entry.Replace(MinusSign, '-'), economy, EffectMultiplier == 0 ? 1 : EffectMultiplier) is { } item)
                    effects.Add(item);
            }
            catch (Exception)
            {
                Log.Error($"Could not parse effect: {entry}, from card: {CardDescription}");
            }
        }
        return effects;
    }
}
