namespace Tallymar;

/// Finds the look of an item type for a place.
public static class ItemVisualConfigProviderExtensions
{
    /// The usual look where there is none of its own; null when there is none at all.
    public static IItemVisualConfig? GetItemVisualConfig(this IItemVisualConfigProvider provider, string contextName) =>
        provider.ItemVisualConfigs.FirstOrDefault(look => look.ContextName == contextName) ?? provider.ItemVisualConfigs.FirstOrDefault();

    extension(IItemVisualConfigProvider provider)
    {
        /// The usual picture; null as long as it is not loaded.
        public Picture? Icon => provider.ItemVisualConfigs.FirstOrDefault()?.Icon;

        /// Of a single one.
        public string Name => provider.ItemVisualConfigs.FirstOrDefault()?.GetName(1) ?? "";
    }

    /// Whether there is a look of its own.
    public static bool HasItemVisualConfig(this IItemVisualConfigProvider provider, string contextName) =>
        provider.ItemVisualConfigs.Any(look => look.ContextName == contextName);
}
