namespace Engine;

/// Pages side by side, of which one is in the middle. Turns with the finger, or by `GoTo`.
public sealed class Pager : Node2D
{
    const float FlickSpeed = 500;

    /// So much of a neighbour is a look at it.
    const float Glimpse = 0.1f;

    readonly Strip _content;
    float _at;
    float _dragFrom;

    /// How far this drag has led away from where it began, in pages; less than 0 is back.
    float _farthest;

    float _speed;
    float _pitch = float.NaN;
    float _least;
    int _abreast = 1;
    int _page = -1;
    int _settledPage = -1;
    bool _dragged;
    (float From, float To, double Since, float Seconds)? _turn;

    public Pager()
    {
        Solid = true;
        Mask = true;
        _content = Add(new Strip(this));
    }

    /// How far it gives way to a finger beyond its first and last page, as a part of the finger's way.
    public float Give { get; init; } = 0.3f;

    /// Somebody has begun to turn the page.
    public event Action? Changing;

    public event Action? Grabbed;

    /// Another page is nearest to the middle, or on its way there.
    public event Action<int>? Changed;

    /// The pages slide to this one by themselves: `GoTo` has sent them there, or she has let go of them.
    public event Action<int>? Turning;

    /// The pages have moved, or have been laid out anew.
    public event Action? Scrolled;

    /// A page stands still in the middle.
    public event Action<int>? Settled;

    /// Nothing moves any more, even if the page is the one it was.
    public event Action? Stopped;

    /// The parent of the pages. Whoever adds or removes one there calls `Relayout(fromFirst)`.
    public Node2D Content => _content;

    public IReadOnlyList<Node2D> Pages
    {
        get => _content.Children.OfType<Node2D>().Where(page => page.Active).ToArray();
        set
        {
            foreach (var page in _content.Children.ToArray())
                if (!value.Contains(page))
                    page.Remove();
            foreach (var page in value)
                _content.Add(page);
            Relayout(fromFirst: false);
        }
    }

    /// The page nearest to the middle, or the one that is on its way there; −1 without pages. Of several abreast it is the first.
    public int Page => _page;

    /// Like `Page`, but between two of them while they turn.
    public float Place => _at;

    /// From one page to the next. Less than the width shows the neighbours, more keeps them apart.
    public float Pitch { get => float.IsNaN(_pitch) ? Area.Width / Fitting : _pitch; set => Change(ref _pitch, value); }

    /// So many pages are seen whole, side by side. Fewer begin on the left.
    public int Abreast { get => _abreast; set => Change(ref _abreast, value); }

    /// Where there is more room than on an upright canvas: as many abreast as can be so wide. 0: always `Abreast`.
    public float Least { get => _least; set => Change(ref _least, value); }

    /// How many places it can be turned to: fewer than pages, when several stand abreast.
    public int Stops => Count;

    public bool Enabled { get; set; } = true;

    int Count { get; set; }
    int Fitting => Canvas.Fitting(Area.Width, _least, 0, _abreast);

    /// In a wide window a page reaches to the next one: a narrower one would not be drawn yet when its outer parts come into view.
    float PageWidth => Canvas.Wide ? Pitch : Math.Min(Pitch, Area.Width);

    public void GoTo(int page, float seconds = 0.2f)
    {
        var isThere = _at == page && _turn == null && !_dragged;
        if (isThere || page < 0 || page >= Count)
            return;
        Guard.CallAll(Changing);
        _dragged = false;
        if (seconds <= 0 || !Shown || Pitch <= 0)
            Arrive(page);
        else
            Turn(page, seconds);
    }

    public void Next() => GoTo(_page + 1);

    public void Previous() => GoTo(_page - 1);

    public void Relayout(bool fromFirst)
    {
        Relayout();
        LayoutNow();
        Arrive(fromFirst ? 0 : Math.Clamp(_page, 0, Math.Max(0, Count - 1)));
    }

    protected override void ArrangeChildren()
    {
        var pages = _content.ActiveCount;
        Count = Math.Min(pages, Math.Max(1, pages - Fitting + 1));
        _content.Arrange(new((Area.Width - Fitting * PageWidth) / 2, 0), new(pages * Pitch, Area.Height));
        if (_page < 0 && Count > 0)
        {
            _page = 0;
            _settledPage = 0;
        }
        // Where more pages fit there are fewer places to turn to.
        TurnTo(_dragged || _turn != null ? _at : Math.Clamp(_at, 0, Math.Max(0, Count - 1)));
    }

    protected override void Update()
    {
        if (_turn is not { } turn)
            return;
        var way = (float)(Game.Time - turn.Since) / turn.Seconds;
        if (way >= 1)
            Arrive((int)turn.To);
        else
            TurnTo(Calc.Mix(turn.From, turn.To, 1 - MathF.Pow(1 - way, 3)));
    }

    protected override void Disappeared()
    {
        if (Count > 0 && (_dragged || _turn != null))
            Arrive(_turn is { } turn ? (int)turn.To : _page);
    }

    protected internal override void DragBegin(PointerEvent e)
    {
        if (!Enabled || Count < 2 || Math.Abs(e.Travel.X) <= Math.Abs(e.Travel.Y))
            return;
        e.Take();
        _turn = null;
        _dragged = true;
        _speed = 0;
        _farthest = 0;
        _dragFrom = _at + e.Travel.X / Pitch;
        Guard.CallAll(Grabbed);
        Guard.CallAll(Changing);
    }

    protected internal override void Drag(PointerEvent e)
    {
        if (!_dragged)
            return;
        var before = _at;
        var wanted = _dragFrom - e.Travel.X / Pitch;
        var inside = Math.Clamp(wanted, 0, Count - 1);
        TurnTo(inside + (wanted - inside) * Give);
        if (Math.Abs(_at - _dragFrom) > Math.Abs(_farthest))
            _farthest = _at - _dragFrom;
        if (Game.RealDelta > 0)
            _speed = Calc.Mix(_speed, (_at - before) * Pitch / Game.RealDelta, Game.RealDelta * 20);
    }

    protected internal override void DragEnd(PointerEvent e)
    {
        if (!_dragged)
            return;
        _dragged = false;
        var flicked = Math.Abs(_speed) > FlickSpeed ? _speed > 0 ? MathF.Ceiling(_at) : MathF.Floor(_at) : MathF.Round(_at);
        // Who looks at one neighbour and pushes it back does not want the other.
        if (_farthest > Glimpse)
            flicked = Math.Max(flicked, MathF.Round(_dragFrom));
        else if (_farthest < -Glimpse)
            flicked = Math.Min(flicked, MathF.Round(_dragFrom));
        Turn((int)Math.Clamp(flicked, 0, Count - 1), 0.25f);
    }

    void Arrive(int page)
    {
        _turn = null;
        if (Count == 0)
        {
            _page = -1;
            _settledPage = -1;
            return;
        }
        page = Math.Min(page, Count - 1);
        TurnTo(page);
        Guard.CallAll(Stopped);
        if (_settledPage == page)
            return;
        _settledPage = page;
        Guard.CallAll(Settled, page);
    }

    /// `Changed` tells only of the page at the end, not of those that are passed on the way.
    void Turn(int page, float seconds)
    {
        _turn = (_at, page, Game.Time, seconds);
        Choose(page);
        Guard.CallAll(Turning, page);
    }

    void TurnTo(float at)
    {
        _at = at;
        _content.ScrolledBy = new(-at * Pitch, 0);
        if (_turn == null)
            Choose(Count == 0 ? -1 : (int)MathF.Round(Math.Clamp(at, 0, Count - 1)));
        Guard.CallAll(Scrolled);
    }

    void Choose(int page)
    {
        if (page == _page)
            return;
        _page = page;
        _settledPage = -1;
        if (page >= 0)
            Guard.CallAll(Changed, page);
    }

    sealed class Strip(Pager pager) : Node2D
    {
        public int ActiveCount
        {
            get
            {
                var count = 0;
                foreach (var node in ChildSpan)
                    count += node is Node2D { Active: true } ? 1 : 0;
                return count;
            }
        }

        protected override void ArrangeChildren()
        {
            var left = 0f;
            foreach (var node in ChildSpan)
                if (node is Node2D { Active: true } page)
                {
                    page.Arrange(new(left, 0), new(pager.PageWidth, Area.Height));
                    left += pager.Pitch;
                }
        }
    }
}
