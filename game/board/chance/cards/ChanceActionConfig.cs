/*
 * Holds cards, choices and their outcomes as typed data, so that effects become items without any
 * text being parsed. A card leads to its choices, and each choice to its price and its possible
 * outcomes.
 */
namespace Wendlow;

/// A card that is written in a catalogue. Its amounts hold as they stand, whatever its multiplier.
public sealed class ChanceActionConfig : TileActionConfig, IChanceActionCard
{
    public string? CardTitle { get; init; }
    public string? CardDescription { get; init; }
    public IReadOnlyList<BundleLineItem> AttributeEffects { get; init; } = [];
    public IReadOnlyList<ChoiceConfig> Choices { get; init; } = [];
    /// <summary>
    /// It is 0 until someone sets it, as ChanceCardBalancer does.
    /// </summary>
    public float ChanceWeight { get; set; }
    public float EffectMultiplier { get; set; }

    public IEnumerable<IChoiceConfig> ChoiceConfigs => Choices;

    public override List<IEconomyItem> GetEffects(Economy economy) => AttributeEffects.CreateItems();
}

public sealed record ChoiceConfig(string? ChoiceText, BundleLineItem Cost, IReadOnlyList<ChoiceActionConfig> ChoiceActionConfigs) : IChoiceConfig
{
    public IEnumerable<IChoiceActionConfig> ChoiceActions => ChoiceActionConfigs;

    /// <summary>
    /// A cost line without an item type means that the choice is free.
    /// </summary>
    public IEconomyItem? GetCost(Economy economy) => Cost.ItemType?.Create(Cost.Amount);
}

public sealed record ChoiceActionConfig(string? CardTitle, string? CardDescription, IReadOnlyList<BundleLineItem> AttributeEffects) : IChoiceActionConfig
{
    /// <summary>
    /// Lines with an amount of 0 are left out, so an outcome may give an empty list.
    /// </summary>
    public List<IEconomyItem> GetEffects(Economy economy) => AttributeEffects.Where(line => line.Amount != 0).CreateItems();
}
