namespace Wendlow;

/// Something of a city whose balance stays between 0 and a cap, with a look of its own kind for each place.
public abstract class CityItemConfig<TVisuals> : ScriptableObjectItemConfig, ICappedItemConfig where TVisuals : TemplatedVisuals
{
    public int MaxAmount { get; protected init; }
    public int MinAmount => 0;

    /// The look whose pictures are loaded with the city.
    public virtual TVisuals Visuals => VisualsFor(VisualContexts.Usual);

    /// The first where the place has none of its own. There is always one.
    public TVisuals VisualsFor(string? contextName) => (TVisuals)GetItemVisualConfig(contextName)!;

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);

    protected void MakeVisuals(IReadOnlyList<ItemVisualConfig> templates, Func<ItemVisualConfig, TVisuals> make) =>
        ItemVisualConfigs = [.. templates.DefaultIfEmpty(new()).Select(make)];
}
