/*
 * Fills the popup with the running and the upcoming passes and answers its buttons. InitView puts
 * each group into its own pool. InternalPush then handles closing, the tabs and clicks on running
 * banners, and calls InitView again when the list has gone stale. A chosen banner leads through
 * ScreenOf to a screen, to which this popup gives way.
 */
namespace Wendlow;

/// Lists the passes. The one that she chooses takes the list's place.
public sealed class PassesViewController : ManagedViewController<PassesView>
{
    public EventFeatureController EventFeatureController { get; set; } = null!;
    public ItemVisualsHandle ListItemViewVisuals { get; set; } = null!;

    /// <summary>
    /// Read afresh at each use, so the check in InternalPush compares the banners with the passes
    /// that run at that moment.
    /// </summary>
    List<FeatureContentTuple> Running => PassBanners.Among(EventFeatureController.GetActiveFeatures(), ListItemViewVisuals);

    public override void InitView(PassesView view)
    {
        // One moment serves both the filter and the order, so time passing between them cannot
        // change the result.
        var now = OlvixApi.AssumedBackendTime;
        var active = Running;
        // A pass without a period or a next start gives null, and null > now is false, so it is
        // dropped. The others stand with the soonest first.
        var upcoming = PassBanners.Among(EventFeatureController.GetUnlockedFeatures(), ListItemViewVisuals)
            .Where(pass => NextStart(pass) > now).OrderBy(NextStart).ToList();
        Log.Info($"Found {active.Count} active passes and {upcoming.Count} upcoming passes.");
        // The providers come before GetItemViews, which needs them to make the banners.
        view.PassItemViewPool.SetPrefabProvider(ListItemViewVisuals.GetPrefab);
        view.UpcomingPassItemViewPool.SetPrefabProvider(ListItemViewVisuals.GetPrefab);
        foreach (var banner in view.PassItemViewPool.GetItemViews(active))
            banner.SetUpcomingState(false);
        foreach (var banner in view.UpcomingPassItemViewPool.GetItemViews(upcoming))
            banner.SetUpcomingState(true);
        // This comes last because it counts the banners. It also means that a refresh goes back to
        // the first tab.
        view.SetActivePassesState(true);

        DateTime? NextStart(FeatureContentTuple pass) => (pass.Feature as IPeriodConfig)?.GetNextStartTime(now);
    }

    public override Task InternalPush(FlowStack stack, PassesView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        // The count catches a pass that was added or has ended, and IsOutdated catches one that
        // runs on into a new season.
        actions.Add(NowAndThen.Look(() => Running.Count != view.PassItemViewPool.GetItemViews().Count
            || view.PassItemViewPool.GetItemViews().Any(banner => banner.IsOutdated), () => InitView(view)));
        actions.Add("ActiveTab", view.ActivePassesButton.OnClickAsync, () => view.SetActivePassesState(true));
        actions.Add("UpcomingTab", view.UpcomingPassesButton.OnClickAsync, () => view.SetActivePassesState(false));
        actions.Add<PassBannerItemView>(view.PassItemViewPool.OnItemClickedAsync, banner => Open(stack, view, banner, token));
    });

    async Task Open(FlowStack stack, PassesView view, PassBannerItemView banner, CancellationToken token)
    {
        if (PassBanners.ScreenOf(banner.GetItem(), ListItemViewVisuals) is { } screen)
            await this.GiveWayTo(screen, view, stack, token);
    }
}
