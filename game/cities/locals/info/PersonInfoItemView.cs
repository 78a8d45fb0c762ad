namespace Wendlow;

/// A local's steps of help, a line each.
public sealed class PersonInfoItemView : RefreshingEconomyItemView
{
    readonly ItemViewPool<PersonInfoSolutionItemView> _lines;

    public PersonInfoItemView() => _lines = new(Add(new Hollow(Gaps.S) { Padding = Gaps.M }), () => new());

    public HelpCityPersonItemConfig Config { get; private set; } = null!;

    /// Call it after the view has been bound to her balance.
    public void Init(HelpCityPersonItemConfig config)
    {
        Config = config;
        SetupProgress(config.Create(Amount));
    }

    public void SetupProgress(IEconomyItem item)
    {
        if (Config.FindVisuals() is not { } visuals)
        {
            _lines.Clear();
            return;
        }
        _lines.SetForEach(Enumerable.Range(0, Config.MaxAmount), (step, line) =>
        {
            line.Set(filled: item.Amount > step, completed: item.Amount >= Config.MaxAmount);
            line.Init(visuals.SolutionInfoTexts?.ElementAtOrDefault(step) ?? "");
        });
    }

    protected override void OnItemUpdated(IEconomyItem item, IItemFactory itemFactory)
    {
        base.OnItemUpdated(item, itemFactory);
        if (Alive && itemFactory == Config)
            SetupProgress(Config.Create(Amount));
    }
}
