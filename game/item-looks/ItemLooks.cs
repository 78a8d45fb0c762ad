namespace Wendlow;

/// Gives item types their looks for the places of the game: how they fly in, come wrapped, leave, and stand to be chosen.
public sealed class ItemLooks(Assets all)
{
    const string UsualSound = "CollectableAppear2";

    readonly Dictionary<IItemFactory, Func<Node>> _cells = [];
    readonly List<(IItemFactory Type, Func<ItemVisualConfig, IItemVisualConfig> Make)> _ownLooks = [];

    /// Points fly to her face, and so does what they unlock.
    readonly MoveTargetHandle _player = new();

    /// One counter shows the shields of both kinds. Some screens have one of their own.
    readonly MoveTargetHandle _shields = new() { ChooseLast = true };

    EconomyAssets Items => all.Items;
    MoveTargetHandle? Album => all.Collectibles.CollectiblesTab.MoveTarget;

    /// The looks of a type that stands in the table of items. The usual one comes first.
    public IReadOnlyList<IItemVisualConfig> Of(ItemLook look, ScriptableObjectItemConfig type)
    {
        var usual = new ItemVisualConfig
        {
            SingularName = all.Content.Translate(look, look.One),
            PluralName = all.Content.Translate(look, look.Many),
            Description = all.Content.Translate(look, look.Text ?? ""),
            Icon = look.Picture == null ? null : Picture.Shipped(look.Picture),
            MoveTargetHandle = type is UpgradeItemConfig || type == Items.Experience ? _player
                : type == Items.ShieldItemConfig || type == Items.NoCapShieldItemConfig ? _shields
                : new(),
            // What opens for good is owned only once, so its amount says nothing.
            MinVisibleAmount = type is UpgradeItemConfig ? 2 : 0,
            OnClickViewController = type is DynamicCurrencyItemConfig ? all.Shop.ChoiceScreen : null,
        };
        var sound = look.Sound ?? UsualSound;
        var templates = type is UpgradeItemConfig
            ? OfSingles(type)
            : Templates(type, () => FlightTemplates.Handful(Items.CollectVisuals, sound, WrittenAmount(type)), sound);
        if (type is CardPackItemConfig)
            templates = [.. templates, (Items.RowVisuals, () => new CardPackEconomyItemView(Items.RowVisuals))];
        if (_cells.TryGetValue(type, out var cell))
            templates = [.. templates, (Items.CellVisuals, cell)];
        var own = _ownLooks.Where(it => it.Type == type).Select(it => it.Make(usual));
        return [usual, .. templates.Select(it => usual with { VisualsHandle = it.Visuals, ItemViewPrefab = it.Template }), .. own];
    }

    /// How the type stands in a shop. A catalogue says it when it makes the type.
    public void SetCell(IItemFactory type, Func<Node> cell) => _cells[type] = cell;

    /// One more look, of a kind of its own, made from the usual one.
    public void AddOwnLook(IItemFactory type, Func<ItemVisualConfig, IItemVisualConfig> make) => _ownLooks.Add((type, make));

    /// What the looks of each card are made from: single cards fly into the album.
    public IReadOnlyList<ItemVisualConfig> OfCards() =>
    [
        new(),
        .. OfSingles(null).Select(it => new ItemVisualConfig { VisualsHandle = it.Visuals, ItemViewPrefab = it.Template, MoveTargetHandle = Album }),
    ];

    /// For things of which every city has its own: the picture flies to whichever view shows the item.
    public ItemVisualConfig Flying(Picture icon) => new()
    {
        VisualsHandle = Items.CollectVisuals,
        Icon = icon,
        MoveTargetHandle = new(),
        ItemViewPrefab = () => FlightTemplates.Single(Items.CollectVisuals, UsualSound),
    };

    /// The further places of a catalogue of cosmetics.
    public IReadOnlyList<CosmeticItemAdditionalVisualConfig> OfCosmetics() =>
    [
        .. OfSingles(null).Select(it => new CosmeticItemAdditionalVisualConfig(
            it.Visuals, it.Visuals == Items.CollectVisuals ? () => new CollectCosmeticItemView() : it.Template, MoveTargetHandle: null)),
    ];

    /// What the looks of each souvenir are made from. It arrives in a show of its own, and never comes wrapped.
    public IReadOnlyList<ItemVisualConfig> OfSouvenirs() =>
    [
        VisualContexts.Template(VisualContexts.Usual),
        .. OfCards().Skip(1).Select(look => look.VisualsHandle == Items.GiftVisuals || look.VisualsHandle == Items.CollectVisuals
            ? look with { ItemViewPrefab = all.Collectibles.SouvenirReveal }
            : look),
    ];

    /// For the sets among these types, which have one look of their own and fly into the album.
    public IEnumerable<IItemVisualConfigProvider> OfPacks(IEnumerable<IItemFactory> types) =>
        from pack in types.OfType<BackendCollectiblePackItemConfig>()
        let placed = OfSingles(pack).Select(it => new PlacedVisualConfig(pack.ItemVisualConfigs[0], it.Visuals, it.Template, Album))
        select new VisualConfigProvider(pack.TypeName, [.. pack.ItemVisualConfigs, .. placed]);

    /// Gives the type a counter over the screens. With a screen the counter has a plus that leads there.
    public void AddCounter<T>(ScriptableObjectItemConfig type, BaseViewController? more = null, Action<T>? configure = null)
        where T : RefreshingEconomyItemView, new()
    {
        var usual = (ItemVisualConfig)type.ItemVisualConfigs[0];
        var counter = usual with
        {
            VisualsHandle = Items.HudVisuals,
            OnClickViewController = more,
            ItemViewPrefab = () =>
            {
                var view = ItemTemplates.Counter<T>(Items.HudVisuals, usual.Icon!, plus: more != null);
                configure?.Invoke(view);
                return view;
            },
        };
        type.ItemVisualConfigs = [.. type.ItemVisualConfigs, counter];
    }

    (ItemVisualsHandle Visuals, Func<Node> Template)[] OfSingles(IItemFactory? type) =>
        Templates(type, () => FlightTemplates.Single(Items.CollectVisuals, UsualSound), UsualSound);

    (ItemVisualsHandle Visuals, Func<Node> Template)[] Templates(IItemFactory? type, Func<Node> flight, string sound)
    {
        var ownShow = type is DynamicCurrencyItemConfig ? () => new CollectDynamicEconomyItemView() : (type as IStandaloneCollectView)?.CollectView;
        var isTime = IsTime(type);
        return
        [
            (Items.CollectVisuals, ownShow ?? flight),
            (Items.GiftVisuals, ownShow ?? (() => FlightTemplates.Gift(Items.GiftVisuals, sound, WrittenAmount(type)))),
            (Items.CostVisuals, () => FlightTemplates.Spending(Items.CostVisuals)),
            (Items.ChoiceVisuals, () => isTime
                ? ItemTemplates.Choice<AdFreeDynamicEconomyItemView>(Items.ChoiceVisuals)
                : ItemTemplates.Choice(Items.ChoiceVisuals)),
            (Items.ContentVisuals, () => isTime ? ItemTemplates.SmallReward<AdfreeEconomyItemView>(Items.ContentVisuals)
                : type is DynamicCurrencyItemConfig ? ItemTemplates.Chosen(Items.RowVisuals)
                : ItemTemplates.SmallReward(Items.ContentVisuals)),
        ];
    }

    bool IsTime(IItemFactory? type) => type == all.Ads.AdFreeSubscription;

    Func<int, string>? WrittenAmount(IItemFactory? type) => IsTime(type) ? AdFreeTime.Gain : null;
}
