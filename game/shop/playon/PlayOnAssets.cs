/*
 * Sets up the two screens that offer to continue a run, one per flow, and the two products sold on
 * them. Screen builds either from the same parts: a stake section from Stake and a section with
 * both products from Offers. The flow type passes through to the stake's view, and names derived
 * from the calling property keep the assets of the flows apart.
 */
using System.Runtime.CompilerServices;

namespace Wendlow;

partial class Assets
{
    public PlayOnAssets PlayOn => field ??= new(_catalogue, this);
}

/// A second chance at a landmark or in a job, for a film or for cash.
public sealed class PlayOnAssets(Catalogue assets, Assets all)
{
    public PlayOnViewController LandmarkPlayOn => Screen(PlayOnFlowType.Landmark);
    public PlayOnViewController JobPlayOn => Screen(PlayOnFlowType.Job);

    // They hold no goods: whoever sells them lets the run go on.
    public ScaledProductBundleItemConfig PlayOnAdProduct => Items.Item<ScaledProductBundleItemConfig>(it => it.Price = new(1, PlayOnAd));
    public ScaledProductBundleItemConfig PlayOnCashProduct => Items.Item<ScaledProductBundleItemConfig>(it => it.Price = new(100, Items.Cash));

    public RewardedAdPlacement PlayOnAd => Items.Item<RewardedAdPlacement>(it => it.Config = new() { DefaultViewsPerDay = 3 });

    EconomyAssets Items => all.Items;

    /// <summary>
    /// The caller's name fills `name`: LandmarkPlayOn leads to LandmarkPlayOnStake and
    /// LandmarkPlayOnOffers. Renaming such a property therefore renames its assets.
    /// </summary>
    PlayOnViewController Screen(PlayOnFlowType flow, [CallerMemberName] string name = "") => assets.Get<PlayOnViewController>(it =>
    {
        it.FlowType = flow;
        it.ViewLoader = ViewLoader.Template(() => new PlayOnView(Items.RowVisuals), destroyAfterUse: true);
        it.TopBarCurrencies = [Items.Cash];
        it.ActiveHUDFragments = [all.Home.CurrencyHUD];
        it.Sections = [Stake(flow, $"{name}Stake"), Offers($"{name}Offers")];
    }, name);

    PlayOnFragmentController Stake(PlayOnFlowType flow, string name) => assets.Get<PlayOnFragmentController>(it =>
    {
        // Both flows give this same Name; only the name handed to Get differs.
        it.Name = PlayOnView.StakeSection;
        it.ViewLoader = new(() => new PlayOnFragmentView(flow, all.Cities.PassportLooks()));
        it.HomeViewController = all.Home.HomeScreen;
        it.HudController = all.Home.HUDHost;
    }, name);

    PlayOnSectionFragmentViewController Offers(string name) => assets.Get<PlayOnSectionFragmentViewController>(it =>
    {
        it.Name = name;
        it.ViewLoader = new(() => new OfferwallSectionView(onPaper: true));
        it.SectionHeight = 210;
        it.Products = [PlayOnAdProduct, PlayOnCashProduct];
        it.VisualsPrefab = () => EntryTemplates.Service(Items.RowVisuals);
    }, name);
}
