namespace Tallymar;

/// Gives items their looks to take along.
public static class EconomyVisualsExtensions
{
    public static EconomyItemConfigPair GetItemVisualsPair(this IEconomyVisuals visuals, IEconomyItem item) => new(item, visuals.GetVisualConfig(item));

    public static List<EconomyItemConfigPair> GetItemVisualsPairs(this IEconomyVisuals visuals, IEnumerable<IEconomyItem> items) =>
        [.. items.Select(visuals.GetItemVisualsPair)];
}
