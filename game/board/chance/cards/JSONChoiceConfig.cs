/*
 * Reads a choice and its outcomes from JSON, where price and effects are plain text that
 * EffectText turns into items at each call.
 */
namespace Wendlow;

/// A choice on a card that is written as JSON.
public sealed class JSONChoiceConfig : IChoiceConfig
{
    [JsonProperty("Text")] public string? ChoiceText { get; init; }
    public string? Cost { get; init; }
    [JsonProperty("Actions")] public JSONChoiceActionConfig[]? ChoiceActionConfigs { get; init; }

    [JsonIgnore] public IEnumerable<IChoiceActionConfig>? ChoiceActions => ChoiceActionConfigs;

    /// <summary>
    /// "100 Cash" gives an item of 100; no text, or one that is not two words, gives null.
    /// </summary>
    public IEconomyItem? GetCost(Economy economy) => EffectText.Read(Cost, economy);
}

public sealed class JSONChoiceActionConfig : IChoiceActionConfig
{
    [JsonProperty("Title")] public string? CardTitle { get; init; }
    [JsonProperty("Text")] public string? CardDescription { get; init; }
    [JsonProperty("Effects")] public string? AttributeEffects { get; init; }

    /// <summary>
    /// Entries that Read answers with null are dropped by OfType, and amounts stay unstretched,
    /// since no multiplier is passed.
    /// </summary>
    public List<IEconomyItem> GetEffects(Economy economy) =>
        [.. EffectText.Entries(AttributeEffects).Select(entry => EffectText.Read(entry, economy)).OfType<IEconomyItem>()];
}
