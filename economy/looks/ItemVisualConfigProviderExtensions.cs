namespace Tallymar;

/// Short ways to the looks of an item type.
public static class ItemVisualConfigProviderExtensions
{
    /// The look for this place, or else the first.
    public static IItemVisualConfig? ForContext(this IReadOnlyList<IItemVisualConfig> looks, string? contextName) =>
        looks.FirstOrDefault(look => look.ContextName == contextName) ?? looks.FirstOrDefault();

    extension(IItemVisualConfigProvider provider)
    {
        /// The usual picture; null as long as it is not loaded.
        public Picture? Icon => provider.ItemVisualConfigs.FirstOrDefault()?.Icon;

        /// The name of a single one.
        public string Name => provider.ItemVisualConfigs.FirstOrDefault()?.GetName(1) ?? "";
    }
}
