namespace Wendlow;

/// What the player draws on a chance tile, wherever it was written.
public interface IChanceActionCard
{
    string? CardTitle { get; }
    string? CardDescription { get; }
    IEnumerable<IChoiceConfig>? ChoiceConfigs { get; }

    /// New items each time, neither scaled for the city nor multiplied for the throw. Negative amounts are losses.
    List<IEconomyItem> GetEffects(Economy economy);

    /// How often it should be drawn, compared with the others: a figure for whoever writes cards. In play the service draws.
    float ChanceWeight { get; set; }
    /// By how much its amounts are stretched. Only cards that are written as JSON heed it.
    float EffectMultiplier { get; set; }
}

/// Something that a card lets her choose, perhaps at a price.
public interface IChoiceConfig
{
    string? ChoiceText { get; }
    IEnumerable<IChoiceActionConfig>? ChoiceActions { get; }

    IEconomyItem? GetCost(Economy economy);
}

/// What may come of a choice.
public interface IChoiceActionConfig
{
    string? CardTitle { get; }
    string? CardDescription { get; }

    List<IEconomyItem> GetEffects(Economy economy);
}
