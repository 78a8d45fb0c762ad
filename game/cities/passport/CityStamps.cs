namespace Wendlow;

/// All that the passport asks for in a city, as stamps: its landmarks, the goals of its knowledge, its jobs.
public sealed class CityStamps : Grid
{
    /// Below each stamp, for a line of its name.
    const float Line = 36;

    const float SideOnWidePage = 236;

    /// Stuck in by hand: how far they are turned, in turn.
    static readonly float[] Tilts = [-2.5f, 1.5f, -1, 2.5f, -1.5f];

    readonly Label _landmarksText = Header(), _jobsText = Header();
    readonly Grid _jobs = Stamps();
    readonly Grid[] _groups;
    readonly float _sideInOneLine;

    /// The stamps can be larger where all groups stand side by side.
    public CityStamps(PassportLooks looks, float sideInOneLine = SideOnWidePage)
    {
        _sideInOneLine = sideInOneLine;
        Gap = new(Gaps.M, Gaps.S);
        Least = 680;
        var landmarks = Stamps();
        var knowledge = Stamps();
        _groups = [landmarks, knowledge, _jobs];
        LandmarksItemViewPool = new(landmarks, () => new(looks.Icons, looks.Backgrounds));
        KnowledgeLevelsItemViewPool = new(knowledge, () => new());
        JobsItemViewPool = new(_jobs, () => new(looks.Backgrounds));
        Children =
        [
            Group(_landmarksText, landmarks),
            Group(Header(Terms.Get("Passport/KnowledgeHeader")), knowledge),
            Group(_jobsText, _jobs, JobsLockedContainer),
        ];
    }

    public ItemViewPool<PassportLandmarkItemView> LandmarksItemViewPool { get; }
    public ItemViewPool<PassportCityKnowLedgeItemView> KnowledgeLevelsItemViewPool { get; }
    public ItemViewPool<PassportCityJobItemView> JobsItemViewPool { get; }

    public Hollow JobsLockedContainer { get; } = new()
    {
        Padding = Gaps.L,
        Children = [new Label { Text = Terms.Get("Passport/NoJobs"), Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center }],
    };

    public void Fill(CityConfig city, Economy economy, BackgroundImageCache images)
    {
        var knowledge = city.CityKnowledgeConfig;
        LandmarksItemViewPool.SetForEach(city.SightItems, (sight, stamp) => stamp.Init(economy, sight));
        KnowledgeLevelsItemViewPool.SetForEach(knowledge.TierGoals, (goal, stamp) =>
        {
            stamp.Init(economy, knowledge);
            stamp.Init(knowledge, goal);
        });
        JobsItemViewPool.SetForEach(city.JobItemConfigs, (job, stamp) =>
        {
            stamp.Init(economy, job);
            stamp.Init(images);
        });

        Node2D[] stamps = [.. LandmarksItemViewPool.GetItemViews(), .. KnowledgeLevelsItemViewPool.GetItemViews(), .. JobsItemViewPool.GetItemViews()];
        foreach (var (i, stamp) in stamps.Index())
            stamp.Angle = Tilts[i % Tilts.Length];
        _landmarksText.Text = Count("Passport/LandmarksHeader", city.GetCompletedLandmarks(economy), city.SightItems.Count);
        _jobsText.Text = Count("Passport/JobsHeader", city.GetCompletedJobs(economy), city.JobItemConfigs.Count);
        _jobs.Active = city.JobItemConfigs.Count > 0;
        JobsLockedContainer.Active = !_jobs.Active;
    }

    /// A wide page has room for larger ones, two by two.
    protected override void FitWindow()
    {
        var side = !Canvas.Wide ? PassportStamp.Side
            : Canvas.Fitting(Canvas.Page.X, Least, Gap.X, 1) < _groups.Length ? SideOnWidePage : _sideInOneLine;
        foreach (var stamps in _groups)
        {
            stamps.Columns = Canvas.Wide ? 2 : 3;
            stamps.Cell = new(side);
            // The names of jobs are the longest: on small stamps they need a third line.
            var lines = stamps == _jobs && !Canvas.Wide ? 3 : 2;
            stamps.Gap = Canvas.Wide ? new(40, lines * Line + 14) : new(20, lines * Line);
            stamps.Padding = new(0, 0, 0, lines * Line);
        }
    }

    /// Called before the pictures are given back.
    public void Unload()
    {
        foreach (var stamp in LandmarksItemViewPool.GetItemViews())
            stamp.Unload();
        foreach (var stamp in JobsItemViewPool.GetItemViews())
            stamp.Unload();
    }

    static string Count(string term, int done, int all) => $"{Terms.Get(term)} {done}/{all}";

    static Column Group(params IReadOnlyList<Node> parts) => new(Gaps.S) { Align = Align.Center, Children = parts };

    static Label Header(string text = "") => new() { Text = text, Style = Fonts.Heading };

    static Grid Stamps() => new() { Even = true };
}
