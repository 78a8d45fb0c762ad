namespace Tallymar;

public static class ItemVisualConfigProviderExtensions
{
    public static IItemVisualConfig? ForContext(this IReadOnlyList<IItemVisualConfig> looks, string? contextName) =>
        looks.FirstOrDefault(look => look.ContextName == contextName) ?? looks.FirstOrDefault();

    extension(IItemVisualConfigProvider provider)
    {
        /// Null as long as it is not loaded.
        public Picture? Icon => provider.ItemVisualConfigs.FirstOrDefault()?.Icon;

        public string Name => provider.ItemVisualConfigs.FirstOrDefault()?.GetName(1) ?? "";
    }
}
