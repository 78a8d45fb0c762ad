namespace Olvix;

/// Where the popups stand that come by themselves: one blurred background below the topmost, and pages for those that come together.
public sealed class PopupView : ViewHost
{
    const float FadeSeconds = 0.2f;

    readonly Dictionary<Node, Guest> _guests = [];
    readonly Cover _background = new();
    readonly Carousel _carousel = new() { Anchor = Anchor.FillDown, Padding = new(0, 0, 0, Gaps.L) };
    bool _leafing;
    bool? _dims;

    public PopupView()
    {
        Children = [Content];
        Content.Add(_background);
        _background.SetCanvasGroupEnabled(false);
        _carousel.Pagination.SetCanvasGroupEnabled(false);
        Pager.Enabled = false;
        Content.ChildListChanged += PlaceBackground;
        Pages.ChildListChanged += FollowPages;
        Pager.Changing += () => _carousel.Pagination.Interactive = false;
        Pager.Stopped += () => _carousel.Pagination.Interactive = _leafing;
    }

    /// The parent of popups that lie one over the other. They need no cover of their own.
    public Node2D Content { get; } = new();

    /// The parent of popups that stand side by side.
    public Node2D Pages => Pager.Content;

    Pager Pager => _carousel.Pager;

    /// A popup's own cover stays clear while it is here: the common background dims for all.
    protected override bool Take(Node view)
    {
        if (view is not View { IsPopup: true, Parent: { } home } || view.Find<Cover>() is not { } cover)
            return false;
        _guests[view] = new(home, cover, cover.IsClear);
        cover.IsClear = true;
        Content.Add(view);
        return true;
    }

    protected override void GiveBack(Node view)
    {
        if (!_guests.Remove(view, out var guest) || !view.Alive)
            return;
        guest.Cover.IsClear = guest.WasClear;
        guest.Home.Add(view);
    }

    /// Off: the page in the middle stays, and there are no dots.
    public void ShowCarousel(bool state)
    {
        _leafing = Pager.Enabled = state;
        _carousel.Pagination.DOFadeCanvasGroupEnabled(state, FadeSeconds);
        if (state)
            UpdateCarousel(reset: true);
    }

    /// Pages have come, gone or were hidden; `reset` goes back to the first.
    public void UpdateCarousel(bool reset)
    {
        Pager.Relayout(reset);
        UpdatePagination();
    }

    public void UpdatePagination()
    {
        _carousel.ShowDots();
        _carousel.Pagination.DOFadeCanvasGroupEnabled(_leafing && Pager.Pages.Count > 1, FadeSeconds);
    }

    /// For a page that opens over the popups. The background still keeps taps from what lies below.
    public void ForceHideBlur() => new CanvasGroupTriggerEffect(_background, 0, 0.3f).Trigger();

    /// The pages count as one popup, for as long as there are any.
    void FollowPages()
    {
        if (Pages.Children.Count == 0)
            _carousel.Remove();
        else if (_carousel.Parent == null)
            Content.Add(_carousel);
        UpdateCarousel(reset: false);
    }

    void PlaceBackground()
    {
        _dims = null;
        Dim();
        _background.MoveToIndex(Content.Children.Count - 2);
    }

    /// A popup can be out of sight long before its screen ends, which still pays what was won. So this looks for itself.
    protected override void LateUpdate()
    {
        foreach (var (view, guest) in _guests)
            if (guest.IsSeen != view.Shown && (view.Shown || guest.IsSeen != null))
            {
                guest.IsSeen = view.Shown;
                Dim();
            }
    }

    /// Darkens what lies below while there is a popup, or one is about to come.
    void Dim()
    {
        var dims = Content.Children.Any(it => it != _background && _guests.GetValueOrDefault(it) is not { IsSeen: false });
        if (dims == _dims)
            return;
        _dims = dims;
        _background.DOFadeCanvasGroupEnabled(dims, FadeSeconds);
    }

    /// In a wide window popups are larger, and would be cut at the edges of the canvas.
    protected override void FitWindow() => _carousel.Width = Canvas.PageWidth;

    sealed record Guest(Node Home, Cover Cover, bool WasClear)
    {
        /// Null until the popup has come into sight.
        public bool? IsSeen { get; set; }
    }
}
