namespace Tallymar;

/// Item types by the names under which they are stored.
public static class WDLOStringExtensions
{
    /// Null for a name that nobody has registered, and as long as there is no economy.
    public static IItemFactory? GetItemFactory(this string? typeName) => EconomyManager.Current?.GetFactory(typeName);

    /// A new item, which the player does not own yet.
    public static IEconomyItem? GetEconomyItem(this string? typeName, int amount) => typeName.GetItemFactory()?.Create(amount);

    /// What the player has.
    public static IEconomyItem? GetEconomyItem(this string? typeName) => EconomyManager.Current?.GetItem(typeName.GetItemFactory());
}
