namespace Wendlow;

/// One step on the way of a box or a crate from the common to the legendary.
public abstract record LootTier
{
    /// From 0 to 1: how likely one try lifts it from here to the next tier.
    public float UpgradeChance { get; init; }

    public Rarity Rarity { get; init; }

    /// The colour of the light in which the box stands.
    public SKColor Color { get; init; }

    public SliderConfig SliderConfig { get => field ?? new(Hues.Night, Color); init; }
    public required BoxDrawing Drawing { get; init; }

    public Picture Icon => Drawing.Closed;

    public string Name { get => field ?? $"{Rarity}"; init; }

    /// The term of its title.
    public string I2String { get; init; } = "";
}

/// The colours of a bar that shows a tier. `BagDropSliderItemView` has colours of its own.
public sealed record SliderConfig(SKColor BackgroundColor, SKColor FillColor);
