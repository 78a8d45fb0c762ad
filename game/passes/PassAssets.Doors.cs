namespace Wendlow;

/// The ways to the passes: their list, with its button at the board's edge, and their banners in the shop.
partial class PassAssets
{
    /// A pass that has a look here has a banner.
    public ItemVisualsHandle PassListVisuals => assets.Place("PassList");

    /// Only carries the button to the list.
    public PassesEventContent PassesEventContent => assets.Get<PassesEventContent>(it =>
    {
        Open(it, nameof(PassesEventContent), ExplorerPassUnlock);
        all.Hud.AddButton(HUDSide.Right, it.TypeName, () => new PassesHUDButtonItemView
        {
            ViewController = PassesScreen,
            EventFeatureController = all.Events.EventFeatureController,
            ListItemViewVisuals = PassListVisuals,
            MoveTargetHandle = PassListVisuals.GetVisualConfig(ExplorerPass)?.MoveTargetHandle,
            BadgeItems = [TravelPass, ExplorerPass, .. TravelPass.TrackItems],
        });
    });

    public PassesViewController PassesScreen => assets.Get<PassesViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new PassesView());
        it.EventFeatureController = all.Events.EventFeatureController;
        it.ListItemViewVisuals = PassListVisuals;
    });

    public PassesHUDController PassesCarousel => assets.Get<PassesHUDController>(it =>
    {
        it.ViewLoader = new(() => new PassesHUDView(PassListVisuals));
        it.EventFeatureController = all.Events.EventFeatureController;
        it.ListItemViewVisuals = PassListVisuals;
    });

    void AddBanner(SeasonPass pass, string title, BaseViewController screen, Func<Node> banner) => all.Items.Looks.AddOwnLook(pass, usual => usual with
    {
        VisualsHandle = PassListVisuals,
        SingularName = title,
        PluralName = title,
        OnClickViewController = screen,
        ItemViewPrefab = banner,
    });
}
