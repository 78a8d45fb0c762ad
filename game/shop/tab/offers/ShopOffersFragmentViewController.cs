/*
 * Shows up to three carousels, each held as a Group that remembers which contents it was last
 * loaded with. InitView only marks the groups as outdated; the next Activate binds them anew and
 * ShowGroups loads those that are missing, unloaded or changed. While the page is open, AddActions
 * compares the signatures again and calls ShowGroups when they differ. The free rows are loaded
 * once with the page and then follow its activation, deactivation and actions beside the
 * carousels.
 */
namespace Wendlow;

/// The shop's page of carousels. Each is built again only when it would show something else.
public sealed class ShopOffersFragmentViewController : ContainerFragmentViewController<ShopOffersFragmentView>, INotificationProvider
{
    /// <summary>
    /// Holds the groups that have a carousel; it stays empty until the first Activate has bound
    /// them.
    /// </summary>
    Group[] _groups = [];
    bool _initialized;

    public EventFeatureController? OffersFeatureController { get; set; }
    public ShopGroupData BundlesGroup { get; set; } = new("Shop/Dice");
    public ShopGroupData OffersGroup { get; set; } = new("Shop/ShortTime");
    public ShopGroupData PassesGroup { get; set; } = new("Shop/Passes");
    public BundlesHUDController? BundlesHUDController { get; set; }
    public BundlesHUDController? OffersHUDController { get; set; }
    public PassesHUDController? PassesHUDController { get; set; }

    /// Beside or below the bundles. The film among them is there for a newcomer, too.
    public IReadOnlyList<BaseContainerFragmentViewController> FreeRows { get; set; } = [];

    /// Looked at with each visit, since their banner stands among the offers only while some wait.
    public WaitingTeamGifts? TeamGifts { get; set; }

    /// <summary>
    /// One key for each different content, sorted: contents named B, A and A give [A, B]. A missing
    /// list counts as an empty one.
    /// </summary>
    public static List<string> BuildContentSignature(IEnumerable<FeatureContentTuple>? features) =>
        [.. (features ?? []).Select(it => it.FeatureContent).OfType<IFeatureContent>().Select(KeyOf).Distinct().Order(StringComparer.Ordinal)];

    /// <summary>
    /// Equal counts and full containment mean equal sets only if the snapshot has no duplicates,
    /// which BuildContentSignature ensures. {A, B} against [A, C] has equal counts, but C is
    /// missing, so it has changed. A null snapshot equals an empty set.
    /// </summary>
    public static bool HasSignatureChanged(IReadOnlySet<string> existing, IReadOnlyCollection<string>? snapshot) =>
        existing.Count != (snapshot?.Count ?? 0) || snapshot?.All(existing.Contains) == false;

    /// <summary>
    /// A missing container gives null here, which differs from true and so counts as missing too.
    /// </summary>
    public static bool IsSectionViewMissing(Node? container) => container?.Children.Any(child => child.Alive) != true;

    public override async Task Load(FlowStack stack, CancellationToken token)
    {
        // Comes first, because the rows are put into the view right after it.
        await base.Load(stack, token);
        foreach (var row in FreeRows)
        {
            row.SetContainer(View.FreeRows);
            await row.Load(stack, token);
        }
    }

    /// Prices grow with the journey, so after a round the next visit fills the cells anew. Until then nothing is done.
    public override void InitView(ShopOffersFragmentView view) => _initialized = false;

    public override async Task Activate(CancellationToken token)
    {
        if (!View.IsAlive())
            return;
        if (!_initialized)
            BindGroups();
        // Not awaited, so the page need not wait for the gifts; AddActions waits for their change
        // instead.
        TeamGifts?.Refresh().Forget();
        foreach (var row in FreeRows)
            await row.Activate(token);
        await ShowGroups(token);
    }

    public override async Task Deactivate(CancellationToken token)
    {
        if (View.IsAlive())
            View.Active = false;
        // The parts are deactivated even if the view is gone already.
        foreach (var part in _groups.Select(group => group.Carousel).Concat(FreeRows))
            await part.Deactivate(token);
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        // A popup over the page may have sold the last of something.
        if (HasChanged())
            ShowGroups(token).Forget();
        foreach (var part in _groups.Select(group => group.Carousel).Concat(FreeRows))
            part.AddActions(stack, containingController, actions, token);
        // The reaction is empty because the reloading stands at the head of this method.
        if (TeamGifts is { } gifts)
            actions.Add(new FlowAction(gifts.WaitForChange, () => { }));
        actions.Add(NowAndThen.Look(HasChanged, () => { }));
        UpdateVisibility();

        // A group that has not loaded yet does not count as changed; loading it is left to
        // ShowGroups, so a failed one is not tried again by each look.
        bool HasChanged() => View is { Alive: true, Active: true } && _groups.Any(group => group.IsLoaded && group.HasChanged);
    }

    public (string? Text, bool Shown) GetNotificationAlert() =>
        OffersHUDController != null && OffersFeatureController?.HasNewOffers(OffersHUDController.GetShopOffers()) == true
            ? (Terms.Get("Home/New"), true)
            : ("", false);

    /// <summary>
    /// The page calls by its word alone and adds nothing to the shop's sum.
    /// </summary>
    public int GetNotificationCount() => 0;

    /// <summary>
    /// Without a type name the class and the id make the key, such as Some.Type:7. Contents of one
    /// class with neither name nor id share the key ending in Unnamed and count as one.
    /// </summary>
    static string KeyOf(IFeatureContent content) => content.TypeName is { Length: > 0 } name
        ? name
        : $"{content.GetType().FullName}:{(string.IsNullOrEmpty(content.ContentId) ? "Unnamed" : content.ContentId)}";

    void BindGroups()
    {
        _initialized = true;
        // New groups have an empty signature and are not loaded, so ShowGroups loads them all.
        // Those without a carousel drop out, but their headings have been hidden by Bind.
        Group?[] groups =
        [
            Bind(View.ShopBundlesGroup, BundlesGroup, BundlesHUDController, it => it.GetShopOffers()),
            Bind(View.ShopOffersGroup, OffersGroup, OffersHUDController, it => it.GetContents()),
            Bind(View.ShopPassesGroup, PassesGroup, PassesHUDController, it => it.CollectRelevantPasses()),
        ];
        _groups = [.. groups.OfType<Group>()];
    }

    static Group? Bind<T>(ShopGroupItemView view, ShopGroupData data, T? carousel, Func<T, List<FeatureContentTuple>> contents)
        where T : BaseContainerFragmentViewController, IShopCarousel
    {
        view.Init(data);
        view.Active = false;
        carousel?.SetContainer(view.Container);
        // The carousel goes in twice, once as the fragment to load and once as the strip to ask;
        // both are the same object.
        return carousel == null ? null : new(view, carousel, carousel, () => contents(carousel));
    }

    async Task ShowGroups(CancellationToken token)
    {
        // ToArray starts the loads now and side by side. Left lazy, they would begin only in
        // WhenAll, after the check of what stands already.
        var loads = _groups.Where(group => IsSectionViewMissing(group.View.Container) || !group.IsLoaded || group.HasChanged)
            .Select(group => group.Load(Stack, token)).ToArray();
        // What stands already can be seen while the others load.
        if (_groups.Any(group => !IsSectionViewMissing(group.View.Container)))
            View.Active = true;
        await Task.WhenAll(loads);
        View.Active = true;
        UpdateVisibility();
        // Follows UpdateVisibility, so that each carousel is made ready when its group has been
        // shown or hidden.
        foreach (var group in _groups.Where(group => group.IsLoaded))
            group.Strip.EnsureCarouselReady();
        BundlesHUDController?.Refresh();
        OffersHUDController?.Refresh();
    }

    void UpdateVisibility()
    {
        // A heading without offers below it would be left over, so an empty group is hidden whole.
        foreach (var group in _groups.Where(group => group.View.Alive))
            group.View.Active = group.IsLoaded && !group.Strip.IsEmpty();
    }

    sealed record Group(ShopGroupItemView View, BaseFragmentViewController Carousel, IShopCarousel Strip, Func<List<FeatureContentTuple>> Contents)
    {
        HashSet<string> _signature = [];

        public bool IsLoaded { get; private set; }
        public bool HasChanged => HasSignatureChanged(_signature, BuildContentSignature(Contents()));

        /// After a failure all stays as it was, and the next visit tries again.
        public async Task Load(FlowStack stack, CancellationToken token)
        {
            // Taken before the wait: what changes during the load then differs from the signature
            // and brings another load.
            var snapshot = BuildContentSignature(Contents());
            await Carousel.Load(stack, token);
            _signature = [.. snapshot];
            IsLoaded = true;
        }
    }
}
