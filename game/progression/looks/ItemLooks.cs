namespace Wendlow;

/// Gives item types their looks for the places of the game: how they fly in, come wrapped, leave, and stand to be chosen.
public sealed class ItemLooks(Assets all)
{
    const string UsualSound = "CollectableAppear2";

    EconomyAssets Places => all.Items;

    /// For a type of the table of items. The usual look comes first.
    public IReadOnlyList<IItemVisualConfig> Of(ItemLook look, ScriptableObjectItemConfig type)
    {
        var usual = new ItemVisualConfig
        {
            SingularName = look.One,
            PluralName = look.Many,
            Description = look.Text ?? "",
            Icon = look.Picture == null ? null : Picture.Shipped(look.Picture),
            MoveTargetHandle = new(),
            // There is only one of what opens for good.
            MinVisibleAmount = type is UpgradeItemConfig ? 2 : 0,
        };
        var sound = look.Sound ?? UsualSound;
        var templates = Templates(type, () => FlightTemplates.Handful(Places.CollectVisuals, sound), sound);
        return [usual, .. templates.Select(it => usual with { VisualsHandle = it.Place, ItemViewPrefab = it.Template })];
    }

    /// For the cards, sets and souvenirs among these types, which bring a picture from their city and fly into the album.
    public IEnumerable<IItemVisualConfigProvider> OfCollectibles(IEnumerable<IItemFactory> types)
    {
        foreach (var type in types.OfType<ScriptableObjectItemConfig>())
            if (type is BackendCollectibleItemConfig or BackendCollectiblePackItemConfig or SouvenirItemConfig && type.ItemVisualConfigs is [var usual, ..])
            {
                var album = all.Collectibles.CollectiblesTab.MoveTarget;
                var placed = Templates(type, () => FlightTemplates.Single(Places.CollectVisuals, UsualSound), UsualSound)
                    .Select(it => new PlacedVisualConfig(usual, it.Place, it.Template, album));
                yield return new VisualConfigProvider(type.TypeName, [.. type.ItemVisualConfigs, .. placed]);
            }
    }

    /// Gives the type a counter over the screens. With a screen the counter has a plus that leads there.
    public void AddCounter<T>(ScriptableObjectItemConfig type, BaseViewController? more = null) where T : RefreshingEconomyItemView, new()
    {
        var usual = (ItemVisualConfig)type.ItemVisualConfigs[0];
        var counter = usual with
        {
            VisualsHandle = Places.HudVisuals,
            OnClickViewController = more,
            ItemViewPrefab = () => ItemTemplates.Counter<T>(Places.HudVisuals, usual.Icon!, plus: more != null),
        };
        type.ItemVisualConfigs = [.. type.ItemVisualConfigs, counter];
    }

    (ItemVisualsHandle Place, Func<Node> Template)[] Templates(IItemFactory type, Func<Node> flight, string sound)
    {
        var ownShow = (type as IStandaloneCollectView)?.CollectView;
        return
        [
            (Places.CollectVisuals, ownShow ?? flight),
            (Places.GiftVisuals, ownShow ?? (() => FlightTemplates.Gift(Places.GiftVisuals, sound))),
            (Places.CostVisuals, () => FlightTemplates.Spending(Places.CostVisuals)),
            (Places.ChoiceVisuals, () => ItemTemplates.Choice(Places.ChoiceVisuals)),
        ];
    }
}
