/*
 * Shows the city's jobs, runs a light to the one that was drawn and offers what can be done with
 * it. `Init` comes first and binds the jobs to rows; `Show` resets the last call and rings;
 * `SpinLoop` answers, moves the light to the row that `ChoseJob` drew, and ends in
 * `ShowChosenJob`, which opens the panel over the telephone. `HideChosenJob` shuts it again.
 * `SpawnedJobs` and `_jobConfigs` share their indexes, and the light depends on that. `RefreshUI`
 * brings the film buttons up to date after a film.
 */
namespace Wendlow;

/// The city's jobs above a telephone. The job that was drawn comes to lie over the telephone, with all that she can do then.
public sealed partial class JobSearchView : AnimationView
{
    /// With more shields than this, no film brings another.
    const int FewShields = 2;

    const float PanelFade = 0.2f;

    readonly JobSearchPhone _phone = new() { Anchor = Anchor.Center };
    readonly Label _cityNameText = new() { Style = Fonts.Heading, Grow = 1 };
    readonly JobSearchItemView[] _jobsPool;
    readonly JobList _list;
    readonly JobSearchItemView _selectedJob;
    readonly FilmButton _shieldsFilm = new(Terms.Get("Jobs/GetShield")), _callAgainFilm = new(Terms.Get("Jobs/CallAgain"));
    readonly HUDItemsEconomyItemView _shieldsEconomyItemView;
    readonly BoolStateChanger _shieldsFull;
    readonly EconomyAssets _items;
    readonly ProductAssets _products;
    Economy _economy = null!;
    IReadOnlyList<JobItemConfig> _jobConfigs = [];
    BackgroundImageCache _imageCache = null!;

    public JobSearchView(EconomyAssets items, ProductAssets products)
    {
        _items = items;
        _products = products;
        _jobsPool = [.. Enumerable.Range(0, JobSearchViewController.JobsOnOffer).Select(_ => new JobSearchItemView(items.RowVisuals))];
        _list = new() { Children = _jobsPool };
        _selectedJob = new(items.RowVisuals, large: true);
        _shieldsEconomyItemView = ItemTemplates.Counter<HUDItemsEconomyItemView>(items.HudVisuals, Icons.Shield);
        _shieldsEconomyItemView.NoCapItemConfig = items.NoCapShieldItemConfig;
        _shieldsEconomyItemView.Size = new(156, Sizes.Pill);
        var full = _shieldsFilm.Add(new Chip
        {
            Text = Terms.Get("Jobs/ShieldsFull"),
            Tone = Hues.Go,
            Anchor = Anchor.Bottom,
            Active = false,
        });
        _shieldsFull = new(new SetEnabledStateSwitcher(full, false, true));
        SelectedJobCG = new Hollow(Gaps.M) { Children = [_selectedJob, new Row(Gaps.M) { Children = [_shieldsFilm, _callAgainFilm] }, StartJobButton] };
        InfoView = new Card
        {
            Tone = Hues.Night,
            Anchor = Anchor.FillTop,
            Height = Sizes.Pill + Gaps.M + JobSearchItemView.RowHeight + Gaps.XS,
            Justify = Align.Center,
            Solid = true,
            Children = [new Label { Text = Terms.Get("Jobs/Info"), Style = Fonts.Body.In(SKColors.White), Align = Align.Center, Wrap = true }],
        };
        // Telephone and panel share one place; at alpha 0 and without touch the panel leaves the
        // telephone to be seen.
        var call = new Node2D { Height = 500, Children = [_phone, SelectedJobCG] };
        var head = new Row(Gaps.M) { Children = [_cityNameText, _shieldsEconomyItemView] };
        var jobs = new Node2D { Children = [new Column(Gaps.M) { Children = [head, _list] }, InfoView] };
        var page = new Sides(Gaps.M, 0.55f) { Justify = Align.Center, Right = [call], Children = [jobs, call] };
        var popup = AddPopup(new(Terms.Get("Jobs/Search")) { Broad = Sizes.BroadPopup, Children = [page] });
        popup.Close.Active = false;
        popup.Card.Add(InfoButton);
        WaitForAnimations = true;
    }

    public VistrelButton InfoButton { get; } = new MarkButton(Mark.Help) { Anchor = Anchor.TopRight, Pivot = new(0.5f), Offset = new(-28, -24) };
    public Node2D InfoView { get; }
    public Node2D SelectedJobCG { get; }
    /// <summary>
    /// Row i shows job i; the light counts on that, so the slice has to keep the pool's order.
    /// </summary>
    public IReadOnlyList<JobSearchItemView> SpawnedJobs { get; private set; } = [];
    public Button StartJobButton { get; } = new PushButton(Terms.Get("Jobs/Start"), Hues.Play) { Rests = true };
    public Button AdShieldButton => _shieldsFilm.Watch;
    public Button AdCallAgainButton => _callAgainFilm.Watch;
    public Button CallButton => _phone.CallButton;
    public Voice RingingSource => _phone.Ringing;
    public Voice AnswerSource => _phone.Answering;
    public Node TelephoneAnimation => _phone;
    public Node2D Highlight => _phone.Halo;

    public void Init(CityConfig cityConfig, Economy economy, IReadOnlyList<JobItemConfig> jobs, BackgroundImageCache imageCache)
    {
        _economy = economy;
        _jobConfigs = jobs;
        _imageCache = imageCache;
        // The rows are made once, so `jobs` may not be longer than the pool; the slice would
        // throw. With 6 jobs in a pool of 8, the last two rows are only switched off.
        SpawnedJobs = _jobsPool[..jobs.Count];
        _list.MakeRoom(jobs.Count);
        foreach (var (i, row) in _jobsPool.Index())
        {
            row.Active = i < jobs.Count;
            if (!row.Active)
                continue;
            Bind(row, jobs[i]);
            row.SetDebugIndex(i);
        }
        InfoView.Active = false;
        _cityNameText.Text = cityConfig.CityName;
        _shieldsEconomyItemView.Init(economy, _items.ShieldItemConfig);
        RefreshUI(economy);
    }

    public void RefreshUI(Economy economy)
    {
        // Full from the third shield on: the film is then refused and the chip shown, although
        // films may be left.
        var full = economy.AmountOf(_items.ShieldItemConfig) > FewShields;
        _shieldsFilm.Offer(economy, _products.ShieldAd, wanted: !full);
        _callAgainFilm.Offer(economy, _products.CallAgainAd, wanted: true);
        _shieldsFull.SetState(full);
    }

    /// The explanation covers a job, so any press takes it away. Its own button does that by itself.
    protected override void Update()
    {
        if (Pointer.WentDown && !Pointer.IsOver(InfoButton))
            InfoView.Active = false;
    }

    public override Task Show(CancellationToken token)
    {
        // The light starts from the first row again, and the panel is shut before the view
        // appears, so the job of the last call cannot be started.
        _jobIndex = 0;
        SelectedJobCG.Alpha = 0;
        OpenPanel(false);
        // Not awaited yet, so that rows are reset and the telephone rings while the view comes in.
        var coming = base.Show(token);
        foreach (var row in SpawnedJobs)
        {
            // The last spin leaves its row lit, and perhaps still swollen.
            row.Scale = Vector2.One;
            row.RemoveHighlight();
        }
        _phone.SetAnswered(false);
        // Ends when both the entrance and one round of ringing are over; the token breaks off the
        // wait, not the clip.
        return Task.WhenAll(coming, _phone.Play(_phone.Ring).Ended.WaitAsync(token));
    }

    public Task HideChosenJob(CancellationToken token)
    {
        // Shut before the fade, or the fading buttons could still be pressed.
        OpenPanel(false);
        return SelectedJobCG.FadeTo(0, PanelFade).Ended.WaitAsync(token);
    }

    /// For a film that brings no goods to show, only another call: it needs no `PurchaseFlow`.
    public async Task TryWatchAd(ProductBundleItemConfig itemConfig, Action<bool>? onComplete, CancellationToken token)
    {
        var product = (IProductItem)itemConfig.Create(1);
        // `Purchase` is tried only when the economy allows it; otherwise `watched` is false, and
        // the callback hears that too. The callback runs before the refresh, so the buttons take
        // in what it changes in the economy.
        var watched = _economy.CanPurchase(product) && await _economy.Purchase(product, token);
        onComplete?.Invoke(watched);
        RefreshUI(_economy);
    }

    public async Task TryWatchShieldAd(CancellationToken token)
    {
        await WendlowManager.WatchFilm(_products.ShieldAdProduct, this, "Job shield", token);
        // Shields and films left may both have changed.
        RefreshUI(_economy);
    }

    public Task TryWatchCallAgainAd(Action<bool>? onComplete, CancellationToken token) => TryWatchAd(_products.CallAgainAdProduct, onComplete, token);

    async Task ShowChosenJob(JobItemConfig job, CancellationToken token)
    {
        // The panel is filled while still unseen, then faded in, and opened to touch only at the
        // end.
        Bind(_selectedJob, job);
        _selectedJob.Highlight(withBorder: false);
        await SelectedJobCG.FadeTo(1, PanelFade).Ended.WaitAsync(token);
        OpenPanel(true);
    }

    /// <summary>
    /// Switches input only; alpha is left to the callers, which set or fade it themselves.
    /// </summary>
    void OpenPanel(bool open)
    {
        SelectedJobCG.Interactive = open;
        SelectedJobCG.Touchable = open;
        SlabButton.LetRest(SelectedJobCG);
    }

    void Bind(JobSearchItemView row, JobItemConfig job)
    {
        // The picture is looked up by the row's item, so the job has to go in first.
        row.Init(_economy, job);
        row.Init(_imageCache);
    }

    /// What a film buys, and how many films are left today.
    sealed class FilmButton : PriceItemView
    {
        readonly Row _filmsLeft;

        public FilmButton(string text)
        {
            var watch = new Label { Style = Fonts.Small };
            var left = new Label { Style = Fonts.Small };
            Grow = 1;
            Height = 150;
            Watch = new(text, Hues.Info) { Anchor = Anchor.FillTop, Height = Sizes.SmallButton, Rests = true };
            AmountText = watch;
            RewardedVideoAmountText = left;
            FreeTerm = "Jobs/ForAFilm";
            UnavailableTerm = "Jobs/NoFilms";
            var film = new Image(Icons.Film) { Size = new(Sizes.InlineIcon), Solid = false };
            _filmsLeft = new(Gaps.XS) { Anchor = Anchor.FillBottom, Justify = Align.Center, Children = [film, watch, left] };
            Children = [Watch, _filmsLeft];
        }

        public PushButton Watch { get; }

        public void Offer(Economy economy, RewardedAdPlacement placement, bool wanted)
        {
            Init(economy, placement);
            Init(placement.Create(0));
            // Only a wanted film with showings left can be pressed. With three shields the shield
            // film stays off even if 5 are left.
            Watch.Enabled = wanted && economy.AmountOf(placement) > 0;
            SetAvailable(Watch.Enabled);
            // An unwanted film loses its count but keeps its room, since only alpha changes; one
            // that is merely used up still shows the row.
            _filmsLeft.Alpha = wanted ? 1 : 0;
        }
    }
}
