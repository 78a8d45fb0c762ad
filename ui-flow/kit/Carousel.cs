/*
 * Keeps a Pager and a row of dots in step. Setting Pages or calling Relayout passes the change to
 * the Pager first and then fits the dots to its count. A tapped dot calls Pager.GoTo, and
 * Pager.Changed leads to Mark, which selects the dot of the page it is given. Dots are counted
 * nowhere else, so pages changed on the Pager itself need a Relayout.
 */
namespace Vistrel;

/// Pages to leaf through, with a dot for each below them. A single page has none.
public sealed class Carousel : Column
{
    readonly ItemViewPool<Dot> _dots;
    readonly Row _row = new(Gaps.XS) { Height = 56, Justify = Align.Center };

    public Carousel() : base(Gaps.XS)
    {
        Children = [Pager, _row];
        _dots = new(_row, () => new Dot());
        Pager.Changed += Mark;
    }

    public Pager Pager { get; } = new() { Grow = 1 };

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

    void ShowDots()
    {
        var count = Pager.Pages.Count;
        _row.Alpha = count > 1 ? 1 : 0;
        // Chosen is replaced, not added to, so a dot used again leads to its new page only.
        foreach (var (page, dot) in _dots.GetItemViews(count > 1 ? count : 0).Index())
            dot.Chosen = () => Pager.GoTo(page);
        Mark(Pager.Page);
    }

    void Mark(int page)
    {
        foreach (var (i, dot) in _dots.GetItemViews().Index())
            dot.Selected = i == page;
    }

    sealed class Dot : Button
    {
        public Dot()
        {
            Size = new(56);
            Clicked += () => Chosen?.Invoke();
        }

        public Action? Chosen { get; set; }

        protected override void StateChanged(ButtonState state, bool instant) => Redraw();

        protected override void Draw(SKCanvas canvas)
        {
            // Drawn first, so that 4 units of white show around the gold disc.
            if (Selected)
                canvas.Disc(Area.MidX, Area.MidY, 17, SKColors.White);
            canvas.Disc(Area.MidX, Area.MidY, Selected ? 13 : 11, Selected ? Hues.Gold : SKColors.White.Fade(0.6f));
        }
    }
}
