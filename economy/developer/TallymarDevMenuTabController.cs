namespace Tallymar;

/// Every balance of the player, for a developer to change. Changes are saved and counted by quests, but not told to the statistics.
public sealed class TallymarDevMenuTabController : DevMenuTabController
{
    readonly List<DevMenuItem> _devMenuItems = [];
    ConfigEconomyInjector? _injector;

    public TallymarDevMenuTabController() => Name = "Economy";

    /// Where the rows find names and pictures.
    public ItemVisualsHandle? VisualsHandle { get; set; }

    /// A balance that is counted anew from others, so that no change to it lasts.
    public IItemFactory? Counted { get; set; }

    /// The rows are made when the tab is first opened: reading a balance creates it, and players would save thousands of empty ones.
    public void Init(ConfigEconomyInjector configEconomyInjector)
    {
        _injector = configEconomyInjector;
        _devMenuItems.Clear();
    }

    public override List<DevMenuItem> CreateContent() => _devMenuItems;

    public override Dictionary<string, Func<Node>> GetPrefabs() => new() { [nameof(DevMenuCurrencyItem)] = () => new DevMenuCurrencyItemView(VisualsHandle) };

    protected override void Opening()
    {
        if (_injector != null && _devMenuItems.Count == 0)
            Fill(_injector);
    }

    static string OwnCategory(IItemFactory type) => (type as IDevMenuCategory)?.DevMenuCategory ?? "";

    void Fill(ConfigEconomyInjector injector)
    {
        var economy = injector.Economy;
        var types = injector.GetStagedItems<IItemFactory>().ToArray();
        var sections = injector.ItemTransactors.Select(transactor => transactor.DevMenuCategory).Concat(types.Select(OwnCategory))
            .Where(title => !string.IsNullOrEmpty(title)).Distinct()
            .Select(title => new DevMenuLayoutItem(DevMenuLayoutItem.LayoutType.Foldout, title)).ToList();

        _devMenuItems.Add(new DevMenuHeaderItem("Currencies"));
        foreach (var type in types)
        {
            if (type == Counted || economy.GetItem(type) is null or IIdentifiableItem or IProductItem)
                continue;
            var category = OwnCategory(type) is { Length: > 0 } own ? own : economy.GetTransactor(type).DevMenuCategory;
            (sections.Find(section => section.Title == category)?.Items ?? _devMenuItems).Add(new DevMenuCurrencyItem(type, economy));
        }
        _devMenuItems.AddRange(sections);
    }
}
