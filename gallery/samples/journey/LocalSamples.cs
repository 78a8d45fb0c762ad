/*
 * Shows the people of a city, their help page, and the views for arriving in a city and leaving
 * it. The page samples share Page, which starts a journey, gives each local a number of steps,
 * marks raided ones and lets the real controller fill the view; Everywhere then adds the texts for
 * a finished world. The arrival samples share Introduction, which returns the view together with
 * its city. Anything that animates is wrapped in OnShown, so it starts when the node is shown.
 * Wallet.Economy and WendlowManager are static and are read only after Journey.Begin.
 */
using Tallymar;
using Wendlow;
using City = Wendlow.Content.City;
using GameContent = Wendlow.Content.GameContent;

namespace Gallery.Samples;

/// Those who live in a city, and the ways into it and out of it.
static class LocalSamples
{
    /// Somebody is happy, somebody has been raided, and the others are waiting.
    public static Node2D Locals(City city) => Page(city, (i, local) => Math.Max(0, local.MaxAmount - i), raided: 2);

    /// <summary>
    /// Giving each local the full MaxAmount leaves nobody waiting, and the default for raided marks
    /// nobody.
    /// </summary>
    public static Node2D LocalsCompleted() => Page(Paris, (_, local) => local.MaxAmount);

    public static Node2D LocalsChooseCity() => Page(Paris, (_, local) => local.MaxAmount, canChoose: true);

    public static Node2D LocalsWorldCompleted() => Everywhere(GameContent.Shipped.Cities[^1]);

    /// She has been everywhere, and looks in on an earlier city.
    public static Node2D LocalsVisitedAgain() => Everywhere(Paris);

    static HelpCityTabView Everywhere(City city)
    {
        var last = GameContent.Shipped.Cities[^1];
        var page = Page(city, (_, local) => local.MaxAmount);
        // The way back is offered only when this isn't the last city, and the same flag picks the
        // completion text: the last city gets WorldHappy, an earlier one EverybodyHappy.
        page.HasWayBack = city != last;
        page.TravelBackText = Terms.Format("HelpCityPerson/TravelBack", last.Name);
        page.CompletionText = Terms.Format(page.HasWayBack ? "HelpCityPerson/EverybodyHappy" : "HelpCityPerson/WorldHappy", "", city.Name);
        // The state is set by hand after Page has run the controller, so that it overrides
        // whatever the controller chose.
        page.AllCompletedStateChanger.SetState(CompletionState.AllCompleted);
        return page;
    }

    /// Two steps of help in a row have each brought a token of the pass.
    public static Node2D LocalsPassTokens()
    {
        // The steps equal the index: the first local has 0, the second 1, the third 2.
        var page = Page(Paris, (i, _) => i);
        return new OnShown(() =>
        {
            page.ShowAddedLocalEventTokens();
            page.ShowAddedLocalEventTokens();
        })
        { Children = [page] };
    }

    public static Node2D LocalInfo()
    {
        // Takes the second person of the sixth city, so the shipped content must have at least six
        // cities and that city two people. One step is added before Fill reads the economy.
        var local = Journey.Begin(GameContent.Shipped.Cities[5]).HelpCityPersonItemConfigs[1];
        Wallet.Economy.AddItem(local.Create(1));
        var view = new PersonInfoView { Title = local.Name };
        view.Fill(Wallet.Economy, local);
        return view;
    }

    public static Node2D LocalsCelebration()
    {
        var view = new LocalsCelebrationView();
        // Arguments are evaluated from left to right, so the journey has begun before
        // WendlowManager.Cities is read.
        view.Init(Journey.Begin(Paris), WendlowManager.Cities[1], fliesOn: true);
        return new Celebration { Children = [view] };
    }

    /// Its words come last.
    sealed class Celebration : Node2D, ILongSample
    {
        /// <summary>
        /// Asks for three seconds, so that the sample lasts until the words appear.
        /// </summary>
        public float Seconds => 3;
    }

    public static Node2D LocalsRoadmap()
    {
        var assets = new Assets();
        Journey.Begin(GameContent.Shipped.Cities[1], assets: assets);
        var view = new CityCompletedView(assets.Items.TravelTicket);
        view.Init(Wallet.Economy, WendlowManager.Cities, 0, isTraveling: false, WendlowManager.StoredImageCache);
        // Init has to come first, since it creates the pooled items. The first one is then forced
        // to Locked, to show that look beside the others.
        view.CityRoadmapItemViewPool.GetItemViews()[0].UnlockStateChanger.SetState(CityRoadmapItemViewState.Locked);
        return view;
    }

    public static Node2D LocalsFirstWelcome()
    {
        var view = Introduction(out var city);
        view.CityNameText = city.CityName;
        // The welcome hangs on a child node, so it begins when the view is shown and not while it
        // is being built.
        view.Add(new OnShown(() => view.DoFirstWelcome().Forget()));
        return view;
    }

    /// What an arrival presents, all at once.
    public static Node2D LocalsIntroduction()
    {
        var view = Introduction(out var city);
        // At most three locals and three jobs are shown, but the sights are not limited. A local
        // needs both Init calls, for its balance and its cost chain, before InitIntro.
        view.LocalsViewPool.SetForEach(city.HelpCityPersonItemConfigs.Take(3), (local, item) =>
        {
            item.Init(Wallet.Economy, local);
            item.Init(local, city.HelpCityCostChain);
            item.InitIntro();
        });
        view.LandmarkViewPool.SetForEach(city.SightItems, (sight, item) => item.InitIntro(sight.Create(1)));
        view.CityJobsViewPool.SetForEach(city.JobItemConfigs.Take(3), (job, item) => item.InitIntro(job.Create(1), WendlowManager.StoredImageCache));
        // In play the groups come one after another; here they are laid out together. The shifts
        // are 500, 0 and -500 for groups 0, 1 and 2, so they don't lie on top of each other. Items
        // get their group's AppearScale directly, without the animation.
        foreach (var (i, group) in view.Groups.Index())
        {
            group.LayOut();
            group.Shift = new(0, 500 - 500 * i);
            foreach (var item in group.Items)
                item.Scale = new(group.AppearScale);
        }
        return view;
    }

    public static Node2D LocalsCityIntro()
    {
        var city = Journey.Begin(Paris);
        var view = new CityIntroView { HideClip = new("Stay", 1000) };
        view.Add(new OnShown(() => view.ShowCityIntro(default, city).Forget()));
        return view;
    }

    public static Node2D LocalsSmallViews()
    {
        var assets = new Assets();
        var city = Journey.Begin(Paris, assets: assets);
        var sight = new SightProgressItemView(assets.Cities.IconVisuals);
        sight.Init(Wallet.Economy, city.SightItems[0]);
        var fact = new DialogueTextLine { Text = { Text = "It was meant to stand for twenty years only, and was the highest tower in the world for forty." } };
        fact.IsFactNote.SetState(true);
        var words = new Card { Children = [new DialogueTextLine { Text = { Text = "Welcome!" } }, fact] };
        var newArea = new Node2D { Height = 120 };
        // The info button is one shared instance, so it is moved into this sample instead of being
        // created. It has to be made active after the move to be seen.
        var button = NewAreaInfoButton.Instance.InfoButton;
        button.MoveTo(newArea);
        button.Active = true;
        return new Column(Gaps.M) { Anchor = Anchor.Center, Width = 1000, Children = [sight, words, new PadlockView(), newArea] };
    }

    /// <summary>
    /// Looked up afresh on each use, as the first shipped city.
    /// </summary>
    static City Paris => GameContent.Shipped.Cities[0];

    /// <summary>
    /// Hands back the city as well, because callers need the configuration that belongs to the
    /// journey started here. The background is made opaque at once, since no fade runs before the
    /// samples.
    /// </summary>
    static LocalsIntroductionView Introduction(out CityConfig city)
    {
        var assets = new Assets();
        city = Journey.Begin(Paris, assets: assets);
        return new(assets.Cities.IconVisuals, assets.Cities.BackgroundVisuals, new()) { BackgroundCanvasGroup = { Alpha = 1 } };
    }

    /// <summary>
    /// The steps function gets a local's index and configuration and returns how much help she has
    /// had. In Locals it is MaxAmount minus the index, but not below 0: with a MaxAmount of 3 the
    /// locals get 3, 2, 1, 0 and 0. The default raided of -1 matches no index.
    /// </summary>
    static HelpCityTabView Page(City city, Func<int, HelpCityPersonItemConfig, int> steps, int raided = -1, bool canChoose = false)
    {
        var assets = new Assets();
        var config = Journey.Begin(city, 200, assets);
        foreach (var (i, local) in config.HelpCityPersonItemConfigs.Index())
            Wallet.Economy.AddItem(local.Create(steps(i, local)));
        // The whole list is replaced, so a raid left by an earlier sample is cleared when nobody
        // is raided. It is set, like the balances, before the controller starts.
        WendlowUserDataManager.Data.AttackedLocals = [.. config.HelpCityPersonItemConfigs.Where((_, i) => i == raided).Select(local => local.TypeName)];
        var controller = new HelpCityTabViewController { Home = new() { Assets = assets } };
        var view = new HelpCityTabView();
        // The controller gets its economy and city first, and only then a view to fill from them.
        controller.Init(Wallet.Economy, config, canChoose);
        controller.InitView(view);
        return view;
    }
}
