namespace Vistrel;

/// Pages to leaf through, and below them a dot for each place to turn to. Where all pages are seen at once there is none.
public sealed class Carousel : Column
{
    readonly ItemViewPool<Dot> _dots;
    readonly Row _row = new(Gaps.XS) { Justify = Align.Center };

    public Carousel() : base(Gaps.XS)
    {
        Children = [Pager, Pagination];
        Pagination.Add(_row);
        _dots = new(_row, () => new Dot(OnPaper ? Hues.Board : SKColors.White.Fade(0.6f)));
        Pager.Changed += Mark;
        Pager.Turning += _ => SlabButton.LetRest(Pager);
        // It may turn by itself, and then she has to read first what has come.
        Pager.Stopped += () => SlabButton.LetRest(Pager);
    }

    /// With the dot's page.
    public event Action<int>? DotClicked;

    /// White dots would not be seen there.
    public bool OnPaper { get; set; }

    /// Off: whoever listens to the dots turns the page.
    public bool DotsTurnPages { get; set; } = true;

    public Pager Pager { get; } = new() { Grow = 1 };

    /// The strip with the dots.
    public Node2D Pagination { get; } = new() { Height = 56 };

    public IReadOnlyList<Node2D> Pages
    {
        get => Pager.Pages;
        set
        {
            Pager.Pages = value;
            ShowDots();
        }
    }

    /// Pages have come or gone, or were hidden.
    public void Relayout(bool fromFirst)
    {
        Pager.Relayout(fromFirst);
        ShowDots();
    }

    public void ShowDots()
    {
        var count = Pager.Stops;
        foreach (var (page, dot) in _dots.GetItemViews(count > 1 ? count : 0).Index())
            dot.Chosen = () => Choose(page);
        Mark(Pager.Page);
    }

    void Choose(int page)
    {
        if (DotsTurnPages)
            Pager.GoTo(page);
        Guard.CallAll(DotClicked, page);
    }

    void Mark(int page)
    {
        foreach (var (place, dot) in _dots.GetItemViews().Index())
            dot.Selected = place == page;
    }

    sealed class Dot : VistrelButton
    {
        readonly SKColor _tone;

        public Dot(SKColor tone)
        {
            _tone = tone;
            Size = new(56);
            Clicked += () => Chosen?.Invoke();
        }

        public Action? Chosen { get; set; }

        protected override void StateChanged(ButtonState state, bool instant) => Redraw();

        protected override void Draw(SKCanvas canvas)
        {
            if (Selected)
                canvas.Disc(Area.MidX, Area.MidY, 17, SKColors.White);
            canvas.Disc(Area.MidX, Area.MidY, Selected ? 13 : 11, Selected ? Hues.Gold : _tone);
        }
    }
}
