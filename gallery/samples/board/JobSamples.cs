/*
 * Shows the search for a job, its card, progress and newspaper, and a mock-up of the board. Apart
 * from the mock-up, the samples start with Begin, which opens the first city and books progress
 * for three jobs in Wallet.Economy. Views are filled first, and steps that play are put in an
 * OnShown node so that they start after layout. Playing wraps the longer ones and tells how many
 * seconds they take.
 */
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

static class JobSamples
{
    public static Node2D JobSearchRinging() => Search(4, spin: false);

    public static Node2D JobSearchChosen() => Search(4, spin: true);

    public static Node2D JobSearchNineJobs() => Search(9, spin: true);

    /// <summary>
    /// The callback runs only after the spin has ended, so the info opens over a finished search.
    /// </summary>
    public static Node2D JobSearchInfo() => Search(4, spin: true, view => view.InfoView.Active = true);

    public static Node2D JobCard()
    {
        var (assets, city) = Begin();
        var card = new JobCardItemView(assets.Items.RowVisuals);
        card.Init(city.JobItemConfigs[0], WendlowManager.StoredImageCache);
        return new() { Children = [card] };
    }

    public static Node2D JobBubble() => Bubble(7, seconds: 1.5f);

    public static Node2D JobDiploma() => Bubble(10, seconds: 3.6f);

    /// Only the steps before the last checkpoint are left.
    public static Node2D JobGivenUp()
    {
        var (_, city) = Begin();
        var bar = new JobItemView { Anchor = Anchor.Center };
        bar.Init(city.JobItemConfigs[0].Create(6));
        bar.SetBossPatience((int)JobItemView.JobBossPatience.Fired, animated: false).Forget();
        // The bar starts at 6 and rolls back to the checkpoint behind it, once it has been laid
        // out.
        return new OnShown(() => bar.SetProgressAmount(JobItemView.CheckpointBehind(6), rollback: true).Forget()) { Children = [bar] };
    }

    /// <summary>
    /// The total is the amount of the job that is handed over, 7 or 10 here, along with 5 dice. The
    /// seconds have to cover the whole animation.
    /// </summary>
    static Node2D Bubble(int total, float seconds)
    {
        var (assets, city) = Begin();
        var bubble = new JobTileInfoItemView(assets);
        var job = city.JobItemConfigs[0];
        bubble.Init(Wallet.Economy);
        var giving = new OnShown(() => bubble.GiveAndAnimateProgress(null, job, job.Create(total), assets.Items.Dice.Create(5), default).Forget());
        return new Playing(seconds) { Children = [bubble, giving] };
    }

    public static Node2D JobsOfTheCity()
    {
        var (assets, city) = Begin();
        var view = new ActiveJobView(assets.Items.RowVisuals);
        // The screen gets its economy, city and job before InitView hands it the view to fill.
        assets.Jobs.ActiveJobScreen.Init(Wallet.Economy, city, city.JobItemConfigs[0]);
        assets.Jobs.ActiveJobScreen.InitView(view);
        return view;
    }

    public static Node2D JobNewspaper()
    {
        var (assets, city) = Begin();
        var view = new ChooseJobView(assets.Items.RowVisuals);
        // The newspaper gets only the ids of the first three jobs, together with the city they
        // belong to.
        view.Init(city, Wallet.Economy, [.. city.JobItemConfigs.Take(3).Select(job => new JobConfigData { Id = job.Id })]);
        return view;
    }

    /// The paper mock-up of the board: a soft picture, a task for coins, and a question.
    public static Node2D MockUp()
    {
        // The parts are wired by hand: swipes turn the camera between city and board, Repair
        // completes the task, and Roll asks the question. The nodes are made first, because the
        // components below take them as references.
        var camera = new FlatCamera();
        var swipes = camera.Add(new SwipeHandler());
        var city = new Image { Anchor = Anchor.Center, Solid = false };
        var roll = new PushButton("Roll", Hues.Play) { Anchor = Anchor.Center, Width = Sizes.ButtonWidth, Offset = new(0, -700) };
        var repair = new PushButton("Repair") { Anchor = Anchor.Center, Width = Sizes.ButtonWidth, Offset = new(0, 700) };
        var dust = new Particles(Bursts.Firework) { Anchor = Anchor.Center, Active = false };
        var swing = new GoCity { GameCamera = camera, CityBackground = city, RollButton = roll, BoardCameraPosition = new(0, -3, 0) };
        var task = new WendlowTask { Dust = dust, Button = repair, ObjectsToDisable = [city] };
        var question = new CityQuestion { Anchor = Anchor.Center, Width = 800 };
        city.Add(new CreateBlurredSprite(city) { Sprite = Icons.Gift, CapturePending = true });
        city.Add(new FixedHeight { MeasureCamera = camera, Factor = 0.5f });
        swipes.OnSwipeUp += swing.RotateToBoard;
        swipes.OnSwipeDown += swing.RotateToCity;
        repair.Clicked += task.Complete;
        roll.Clicked += Ask;
        // Ask runs once when the sample is shown, and again on each click on Roll.
        return new OnShown(Ask) { Children = [camera, city, swing, task, dust, repair, roll, question] };

        // The callback ignores its argument, so the camera turns whatever the answer was.
        void Ask() => question.SetupQuestion(new()
        {
            Question = "Which river flows through Paris?",
            CorrectAlternative = "Seine",
            WrongAlternative1 = "Loire",
            WrongAlternative2 = "Rhône",
            WrongAlternative3 = "Garonne",
        }, _ => swing.ToggleCamera());
    }

    static Node2D Search(int jobs, bool spin, Action<JobSearchView>? then = null)
    {
        var (assets, city) = Begin();
        var view = new JobSearchView(assets.Items, assets.Products);
        // The remainder starts the jobs again from the first when the city has fewer than asked
        // for. With 4 configs, the ninth job would be 8 % 4 = 0, the first one.
        view.Init(city, Wallet.Economy, [.. Enumerable.Range(0, jobs).Select(i => city.JobItemConfigs[i % city.JobItemConfigs.Count])],
            WendlowManager.StoredImageCache);
        return new Playing(spin ? 6.5f : 0.5f) { Children = [view, new OnShown(() => Call().Forget())] };

        // Without the spin it stops after Show and leaves the view ringing. Otherwise the job is
        // chosen before SpinLoop is awaited, and `then` comes last.
        async Task Call()
        {
            await view.Show(default);
            if (!spin)
                return;
            view.ChoseJob();
            await view.SpinLoop();
            then?.Invoke(view);
        }
    }

    /// <summary>
    /// Needs a city with at least three jobs. They get 4, 10 and 7 steps, so the views have
    /// different progress to show.
    /// </summary>
    static (Assets Assets, CityConfig City) Begin()
    {
        var assets = new Assets();
        var city = Journey.Begin(GameContent.Shipped.Cities[0], assets: assets);
        Wallet.Economy.AddItems([city.JobItemConfigs[0].Create(4), city.JobItemConfigs[1].Create(10), city.JobItemConfigs[2].Create(7)]);
        return (assets, city);
    }

    /// <summary>
    /// Does nothing but hold its children and report its length.
    /// </summary>
    sealed class Playing(float seconds) : Node2D, ILongSample
    {
        public float Seconds => seconds;
    }
}
