namespace Tallymar;

/// Item types by their names, as contents, services and code write them. Without an economy there is nothing to find.
public static class WDLOStringExtensions
{
    public static IItemFactory? GetItemFactory(this string? typeName) => EconomyManager.Instance.EconomyIfAny?.GetFactory(typeName);

    /// A new item.
    public static IEconomyItem? GetEconomyItem(this string? typeName, int amount) => typeName.GetItemFactory()?.Create(amount);

    /// What the player has.
    public static IEconomyItem? GetEconomyItem(this string? typeName) => EconomyManager.Instance.EconomyIfAny?.GetItem(typeName.GetItemFactory());
}
