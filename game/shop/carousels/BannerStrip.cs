namespace Wendlow;

/// Banners to leaf through, which turn by themselves while the player leaves them alone. A pool fills `Content`.
public sealed class BannerStrip : Node2D
{
    const float FadeSeconds = 0.2f, SlideSeconds = 0.35f;
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    readonly Carousel _carousel = new();
    DateTime _lastActionTimeStamp;
    Routine? _autoScrollRoutine;
    int _stops;
    bool _initialized, _carouselPending, _pointedAt;

    public BannerStrip()
    {
        Children = [_carousel];
        Pager.Grabbed += LeaveItToThePlayer;
    }

    public bool Rotates { get; set; } = true;

    public bool ShowsDots { get; set; } = true;

    /// A reset also clears the banners away that rest in their pool.
    public bool DestroysUnused { get; init; } = true;

    public float SecondsBeforeTurn { get; init; } = 2;
    public float SecondsAfterTurn { get; init; } = 2;
    public bool DotsTurnPages { get => _carousel.DotsTurnPages; init => _carousel.DotsTurnPages = value; }
    public bool OnPaper { get => _carousel.OnPaper; set => _carousel.OnPaper = value; }
    public Pager Pager => _carousel.Pager;
    public Node2D Content => Pager.Content;
    public Node2D Pagination => _carousel.Pagination;

    public int PageCount { get; private set; }

    public Task<int> OnDotClickedAsync(CancellationToken token) =>
        Tasks.Next<int>(listener => _carousel.DotClicked += listener, listener => _carousel.DotClicked -= listener, token);

    /// New banners are coming: the dots stay out of sight until `PrepareCarouselAfterContent`.
    public void AwaitContent()
    {
        Pagination.Alpha = 0;
        StopTurning();
        _carouselPending = true;
    }

    public void PrepareCarouselAfterContent()
    {
        if (!_carouselPending)
            return;
        _carouselPending = false;
        ShowCarousel(true);
    }

    public void ShowCarousel(bool state)
    {
        Pagination.DOFadeCanvasGroupEnabled(state, Shown ? FadeSeconds : 0);
        Pager.Enabled = state;
        if (!state)
            return;
        UpdateCarousel(reset: true);
        if (_initialized)
            return;
        _initialized = true;
        Pager.Changing += () => Pagination.Interactive = false;
        Pager.Stopped += () => Pagination.Interactive = true;
        Content.ChildListChanged += () =>
        {
            if (Alive)
                UpdateCarousel(reset: false);
        };
    }

    /// A reset turns back to the first page.
    public void UpdateCarousel(bool reset)
    {
        if (reset && DestroysUnused)
            foreach (var unused in Content.Children.Where(child => !child.Active).ToArray())
                unused.Destroy();
        Pager.Relayout(fromFirst: reset);
        UpdatePagination();
    }

    /// Where all banners can be seen there are no dots, and no room is left for them.
    public void UpdatePagination()
    {
        PageCount = Pager.Pages.Count;
        _stops = Pager.Stops;
        Pagination.Active = ShowsDots && _stops > 1;
        _carousel.ShowDots();
    }

    public async Task AutoScrollBanners(CancellationToken token)
    {
        while (true)
        {
            await Game.Seconds(SecondsBeforeTurn, token);
            // One click buys, so the price must not change under her hand.
            if (_pointedAt)
                continue;
            Pager.GoTo(Pager.Page + 1 < Pager.Stops ? Pager.Page + 1 : 0, SlideSeconds);
            await Game.Seconds(SecondsAfterTurn, token);
        }
    }

    /// Nobody has touched it yet, so it may turn at once.
    protected override void Appeared() => _lastActionTimeStamp = OlvixApi.AssumedBackendTime.AddDays(-1);

    protected override void Disappeared() => _autoScrollRoutine = null;

    protected override void PointerEnter(PointerEvent e) => _pointedAt = true;

    protected override void PointerExit(PointerEvent e) => _pointedAt = false;

    protected override void Update()
    {
        // The window may have been given another shape.
        if (_stops != Pager.Stops)
            UpdatePagination();
        if (Rotates && _autoScrollRoutine == null && OlvixApi.AssumedBackendTime > _lastActionTimeStamp + Patience)
            _autoScrollRoutine = Run(AutoScrollBanners);
    }

    void LeaveItToThePlayer()
    {
        _lastActionTimeStamp = OlvixApi.AssumedBackendTime;
        StopTurning();
    }

    void StopTurning()
    {
        _autoScrollRoutine?.Stop();
        _autoScrollRoutine = null;
    }
}
