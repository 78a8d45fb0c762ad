namespace Tallymar;

/// Finds the look of an item type for a place.
public static class ItemVisualConfigProviderExtensions
{
    /// The usual look where there is none of its own; null when there is none at all.
    public static IItemVisualConfig? GetItemVisualConfig(this IItemVisualConfigProvider provider, string contextName) =>
        provider.ItemVisualConfigs.FirstOrDefault(look => look.ContextName == contextName) ?? provider.ItemVisualConfigs.FirstOrDefault();

    /// Whether there is a look of its own.
    public static bool HasItemVisualConfig(this IItemVisualConfigProvider provider, string contextName) =>
        provider.ItemVisualConfigs.Any(look => look.ContextName == contextName);
}
