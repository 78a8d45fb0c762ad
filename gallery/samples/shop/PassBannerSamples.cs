/*
 * Shows the passes as banners, a carousel, buttons and small popups. Samples that need game data
 * call Begin, which opens a game and gives the player passes and points, and then most take their
 * passes from Seasons, which pairs each activated schedule with its content. PassOnboarding and
 * PassEnded need no game and only build a view.
 */
using Wendlow;

namespace Gallery.Samples;

/// The banners and buttons of the passes, and the small popups round them.
static class PassBannerSamples
{
    public static Node2D PassList() => List(upcoming: false);

    public static Node2D PassListUpcoming() => List(upcoming: true);

    public static Node2D PassCarousel()
    {
        var assets = Begin();
        var view = new PassesHUDView(assets.Passes.PassListVisuals) { Anchor = Anchor.Center, Width = 1000 };
        // Reverse reads the whole sequence before it yields anything, so each season has its start
        // time before the view gets the last one first.
        view.Init(Seasons(assets).Reverse());
        // Follows Init, which brings the content that the carousel is prepared for.
        view.PrepareCarouselAfterContent();
        return new Node2D { Children = [view] };
    }

    public static Node2D PassButtons()
    {
        var assets = Begin();
        var travel = new PassHUDButtonItemView(assets.Passes.PassListVisuals);
        // Seasons is lazy, so First activates only the first schedule and leaves the others as
        // they are.
        travel.Init(Seasons(assets).First());
        travel.Init(Wallet.Economy);
        return new Row(Gaps.L) { Anchor = Anchor.Center, Children = [travel, new PassesHUDButtonItemView()] };
    }

    public static Node2D PassContent()
    {
        var assets = Begin();
        var view = new BasePassContentView(assets.Items.RowVisuals);
        view.Init(assets.Passes.ExplorerPass.AllPassContent);
        return view;
    }

    public static Node2D PassInfo()
    {
        var assets = Begin();
        var view = new PassInfoView(assets.Items.RowVisuals);
        // The screen needs the tiers before InitView, which fills the view made here.
        assets.Passes.PassInfoScreen.Init(assets.Passes.TravelPass.Tiers);
        assets.Passes.PassInfoScreen.InitView(view);
        return view;
    }

    public static Node2D PassOnboarding() => new PassOnboardingView();

    public static Node2D PassEnded()
    {
        var view = new PassExpireView(Terms.Get("Passes/Travel"), Icons.TravelPass);
        view.Init(7);
        return view;
    }

    static Assets Begin()
    {
        var assets = ShopSamples.Open();
        WendlowManager.RefreshCaches();
        Wallet.Economy.AddItemsParams(assets.Passes.TravelPass.Create(33), assets.Passes.ExplorerPass.Create(50), assets.Items.GoldPass.Create(1));
        assets.Passes.ExplorerPass.UnlockGroup("Explorer");
        return assets;
    }

    /// <summary>
    /// Nothing runs until the sequence is read, and each reading sets the start times again. A
    /// season whose Id matches no pass's TypeName makes First throw.
    /// </summary>
    static IEnumerable<FeatureContentTuple> Seasons(Assets assets) => assets.Passes.Schedules.OfType<ActivatedFeatureSchedule>().Select(season =>
    {
        // Counted back from the assumed backend time, not from the real clock, so the time shown
        // doesn't depend on the day of the run.
        season.SetActivatedTime(_ => (OlvixApi.AssumedBackendTime.AddDays(-3.4), 1));
        return new FeatureContentTuple(season, assets.Passes.Contents.First(pass => pass.TypeName == season.Id));
    });

    static PassesView List(bool upcoming)
    {
        var assets = Begin();
        var view = new PassesView();
        var pool = upcoming ? view.UpcomingPassItemViewPool : view.PassItemViewPool;
        // The pool must know how to make a banner before GetItemViews asks it for one per season.
        pool.SetPrefabProvider(assets.Passes.PassListVisuals.GetPrefab);
        foreach (var banner in pool.GetItemViews(Seasons(assets)))
            banner.SetUpcomingState(upcoming);
        view.SetActivePassesState(!upcoming);
        return view;
    }
}
