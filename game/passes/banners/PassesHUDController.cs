/*
 * Runs the carousel of pass banners. InitView collects the passes, fills the view and registers
 * listeners with the economy, so that new points refresh one banner and a bought track refreshes
 * them all. AddActions handles clicks on banners and dots and looks now and then for a season that
 * has turned. EnsureCarouselReady brings the strip's pages in line with the banners. Listeners and
 * awaited steps can outlive the view, so the methods they lead to check that it is alive before
 * they use it.
 */
namespace Wendlow;

/// The carousel of passes in the shop. Each badge follows the points of its pass.
public sealed class PassesHUDController : ContainerFragmentViewController<PassesHUDView>, IShopCarousel
{
    const int Attempts = 3;

    /// <summary>
    /// Keyed by type name. The type and the callback are kept together because the same pair is
    /// handed back when the listener is removed.
    /// </summary>
    readonly Dictionary<string, (IItemFactory Type, Action<IEconomyItem, IItemFactory> Callback)> _passNotificationListeners = [];
    bool _empty;

    public EventFeatureController? EventFeatureController { get; set; }
    public ItemVisualsHandle ListItemViewVisuals { get; set; } = null!;

    public bool IsEmpty() => _empty;

    /// <summary>
    /// Without a controller the list is empty, and after InitView IsEmpty then says true.
    /// </summary>
    public List<FeatureContentTuple> CollectRelevantPasses() => PassBanners.Among(EventFeatureController?.GetActiveFeatures() ?? [], ListItemViewVisuals);

    public override void InitView(PassesHUDView view)
    {
        var passes = CollectRelevantPasses();
        _empty = passes.Count == 0;
        Log.Info($"Found {passes.Count} active passes");
        view.Init(passes);
        RegisterPassNotificationListeners(passes);
    }

    public override Task Activate(CancellationToken token) => Game.NextFrame(token);

    public override Task Deactivate(CancellationToken token) => Game.NextFrame(token);

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        if (!View.IsAlive())
            return;
        actions.Add<PassBannerItemView>(View.PassItemCells.OnItemClickedAsync, Open);
        actions.Add<int>(View.Strip.OnDotClickedAsync, page => View.Strip.Pager.GoTo(page));
        // Setup stores the new end of the period, after which IsOutdated is false again and the
        // refresh does not repeat.
        actions.Add(NowAndThen.Look(() => View.PassItemCells.GetItemViews().Any(banner => banner.IsOutdated), RefreshBanners));
    }

    /// One listener for each of these passes and for each track that they sell, and none for any other.
    public void RegisterPassNotificationListeners(List<FeatureContentTuple> activePasses)
    {
        // The listeners of the last call go before new ones come, so that filling the view again
        // does not make one change run several handlers.
        var economy = EconomyManager.Current;
        foreach (var (type, callback) in _passNotificationListeners.Values)
            economy?.UnregisterTypedItemUpdatedCallback(type, callback);
        _passNotificationListeners.Clear();
        if (economy == null)
            return;
        foreach (var type in activePasses.Select(pass => pass.FeatureContent).OfType<IItemFactory>())
            Listen(type, CreateNotificationHandler(type.TypeName));
        // A bought track changes the premium chip, which UpdateNotification does not draw, so
        // these listeners run the whole Setup.
        foreach (var track in activePasses.Select(pass => pass.FeatureContent).OfType<TravelPassEventContent>().SelectMany(pass => pass.TrackItems))
            Listen(track, (_, _) => RefreshBanners());

        void Listen(IItemFactory type, Action<IEconomyItem, IItemFactory> callback)
        {
            // TryAdd refuses a name that is already there, so a type is registered once. Passes
            // come before tracks, so a pass keeps its own handler if a track has the same name.
            // Types with an empty name are skipped.
            if (type.TypeName != "" && _passNotificationListeners.TryAdd(type.TypeName, (type, callback)))
                economy.RegisterTypedItemUpdatedCallback(type, callback);
        }
    }

    public Action<IEconomyItem, IItemFactory> CreateNotificationHandler(string passTypeName) => (_, type) =>
    {
        if (type.TypeName == passTypeName)
            RefreshPassNotification(passTypeName);
    };

    public void RefreshPassNotification(string passTypeName)
    {
        // If no banner shows this pass, nothing happens.
        if (View.IsAlive())
            View.PassItemCells.GetItemViews().FirstOrDefault(banner => banner.GetItem().TypeName == passTypeName)?.UpdateNotification();
    }

    public void EnsureCarouselReady() => EnsureCarouselReadyAsync().Forget();

    public async Task EnsureCarouselReadyAsync()
    {
        // Attempts count from 0 to 3, so there are at most four looks with a frame between them.
        // The loop also ends when the view is gone.
        for (var attempt = 0; View.IsAlive(); attempt++)
        {
            View.PrepareCarouselAfterContent();
            var banners = View.PassItemCells.GetItemViews().Count;
            // Three banners on three pages need no reset, so the strip is left as it is. Three
            // banners on two pages are laid out anew. The last attempt resets in any case, even
            // with no banners, since nothing will look again.
            if (attempt == Attempts || banners > 0 && banners != View.Strip.PageCount)
                View.UpdateCarousel(reset: true);
            if (attempt == Attempts || banners > 0)
                return;
            await Game.NextFrame(Game.RunToken);
        }
    }

    void RefreshBanners()
    {
        if (!View.IsAlive())
            return;
        foreach (var banner in View.PassItemCells.GetItemViews())
            banner.Setup();
    }

    async Task Open(PassBannerItemView banner)
    {
        // ScreenOf has already logged the reason when there is no screen.
        if (PassBanners.ScreenOf(banner.GetItem(), ListItemViewVisuals) is not { } screen)
            return;
        await Stack.Push(screen);
        // She may have bought a track on that screen.
        if (banner.Alive)
            banner.Setup();
    }
}
