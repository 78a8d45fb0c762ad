/*
 * Wires the event contents, the screens and the board card of the far places together. The
 * properties get their objects from the catalogue, and the setups they pass read one another, so
 * asking for one object also brings in those it refers to. Some references run in a ring, from the
 * event content to the result screen and back to the event content. That works only as long as
 * `Get` can hand out an object whose own setup is still running.
 */
namespace Wendlow;

partial class Assets
{
    /// <summary>
    /// Made on first use and then kept, so later reads share one instance.
    /// </summary>
    public DestinationAssets Destinations => field ??= new(_catalogue, this);
}

/// The far places as an event: the way there, the card over their board, and their results.
public sealed class DestinationAssets(Catalogue assets, Assets all)
{
    /// Only flies up after a round. What is kept is a `StarDestinationItemConfig` for each place.
    public LocalCurrencyItemConfig StarDestinationScore => all.Items.Item<LocalCurrencyItemConfig>();

    public ConfirmViewController StarDestinationNotice => assets.Get<ConfirmViewController>();

    /// It needs no schedule: the service says when a place is open.
    public StarDestinationEventContent StarDestinationEventContent => assets.Get<StarDestinationEventContent>(it =>
    {
        Offer(it, nameof(StarDestinationEventContent));
        it.PopupViewController = DestinationsScreen;
        it.CollectViewController = DestinationResultScreen;
    });

    /// Only carries the button; the event of a place is the one above.
    public StarDestinationsEventContent StarDestinationsEventContent => assets.Get<StarDestinationsEventContent>(it =>
    {
        Offer(it, nameof(StarDestinationsEventContent));
        // Part of the setup, so the button comes with the content. It is filed under the type
        // name, which `Offer` has to set first.
        all.Hud.AddButton(HUDSide.Right, it.TypeName,
            () => new StarDestinationsHudButtonItemView(Picture.Shipped("rocket"), Hues.Event) { ViewController = DestinationsScreen });
    });

    /// <summary>
    /// Reading the list asks for both contents, which also brings the button that the second one
    /// adds.
    /// </summary>
    public IReadOnlyList<BaseGameEvent> Contents => [StarDestinationEventContent, StarDestinationsEventContent];

    /// Some place is always open, so the button always runs.
    public DummyFeature Schedule => field ??= new(nameof(StarDestinationsEventContent), isEnabled: true);

    public StarDestinationsPopupViewController DestinationsScreen => assets.Get<StarDestinationsPopupViewController>(it =>
    {
        it.HomeViewController = all.Home.HomeScreen;
        it.StarDestinationCollectViewController = DestinationResultScreen;
    });

    public StarDestinationsNoTeamViewController DestinationNoTeamScreen => assets.Get<StarDestinationsNoTeamViewController>();

    public StarDestinationFragmentViewController DestinationBar => assets.Get<StarDestinationFragmentViewController>(it =>
    {
        // The target of flying points is read inside the function, when the view is made. The
        // score item needs at least one visual config by then.
        it.TopViewLoader = OverBoard(() => new StarDestinationTopView(all.Items.RowVisuals, StarDestinationScore.ItemVisualConfigs[0].MoveTargetHandle));
        it.ToastLoader = OverBoard(() => new EconomyItemToast(all.Items.RowVisuals));
        // The bar's `Init` fills this content with the place, its goals and the score, and the
        // result screen is given the same content.
        it.DestinationEventContent = StarDestinationEventContent;
        it.StarDestinationToplistViewController = DestinationToplistScreen;
        it.StarDestinationRewardsViewController = DestinationRewardsScreen;
    });

    public StarDestinationToplistViewController DestinationToplistScreen =>
        assets.Get<StarDestinationToplistViewController>(it => it.TeamMembersPopupViewController = all.Teams.TeamMembersPopup);

    public StarDestinationRewardsViewController DestinationRewardsScreen => assets.Get<StarDestinationRewardsViewController>(it =>
        it.ViewLoader = ViewLoader.Template(() => new StarDestinationRewardsView(all.Items.RowVisuals)));

    public StarDestinationCollectViewController DestinationResultScreen => assets.Get<StarDestinationCollectViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new StarDestinationCollectView(all.Items.RowVisuals));
        it.EventContent = StarDestinationEventContent;
    });

    /// <summary>
    /// Both contents open with the unlock item of the team events. The name comes from `nameof`, as
    /// it does in `Schedule`, so a renamed class changes both together.
    /// </summary>
    void Offer(BaseGameEvent content, string name)
    {
        content.TypeName = name;
        content.Enabled = true;
        content.UnlockRequirementItemConfig = all.Items.TeamEventsUnlock;
    }

    /// <summary>
    /// The parent is found by a function, not during setup, so the board tab needs its view only
    /// when the loader asks. Without a `HomeTabView` at that moment the lookup throws.
    /// </summary>
    NestedViewLoader OverBoard(Func<Node> make) => new(() => all.Home.BoardTab.ViewLoader.GetView<HomeTabView>()!.StarDestinationTop, make);
}
