namespace Vistrel;

/// Tabs at the top of a page; the chosen one is a raised card that slides to its place.
public sealed class Tabs : Node2D
{
    readonly Row _row = new(Gaps.XS) { Padding = Gaps.XS, Align = Align.Stretch };
    readonly Slab _slab = new();
    readonly SelectableItemViewGroup _group = new();
    readonly ItemViewPool<Tab> _tabs;
    int _chosen = -1;

    public Tabs(params IReadOnlyList<string> names) : this(() => new(), names)
    {
    }

    /// With badges of another kind.
    public Tabs(Func<NotificationItem> badge, params IReadOnlyList<string> names)
    {
        Height = 92;
        Children = [_slab, _row, _group];
        _tabs = new(_row, () => new(badge()));
        _group.OnSelectedChanged += Follow;
        SetNames(names);
    }

    /// The player has chosen another tab.
    public event Action<int>? Changed;

    public int Chosen
    {
        get => _chosen;
        set
        {
            if (_tabs.GetItemViews().ElementAtOrDefault(value) is not { } tab)
                return;
            _chosen = value;
            _slab.GoTo(value, _tabs.GetItemViews().Count, 0);
            _group.SetSelected(tab);
        }
    }

    /// The chosen place stays chosen, if there still is a tab.
    public void SetNames(IReadOnlyList<string> names)
    {
        _tabs.SetForEach(names, (name, tab) => tab.Label.Text = name);
        _group.SetSelectables(_tabs.GetItemViews());
        _slab.Active = names.Count > 0;
        Chosen = _chosen > 0 && _chosen < names.Count ? _chosen : 0;
    }

    public Button ButtonForTab(int tabIndex) => _tabs.GetItemViews()[tabIndex];

    public NotificationItem NotificationForTab(int tabIndex) => _tabs.GetItemViews()[tabIndex].Badge;

    protected override void Draw(SKCanvas canvas) => canvas.Box(Area, Area.Height * 0.36f, Hues.Night.Fade(0.55f));

    void Follow(Button tab)
    {
        if (tab.Index == _chosen)
            return;
        _chosen = tab.Index;
        _slab.GoTo(_chosen, _tabs.GetItemViews().Count, 0.2f);
        Guard.CallAll(Changed, _chosen);
    }

    sealed class Tab : VistrelButtonSelectable
    {
        public Tab(NotificationItem badge)
        {
            Badge = badge;
            Badge.Anchor = Anchor.TopRight;
            Badge.Pivot = new(0.8f, 0.55f);
            Badge.Free = true;
            Grow = 1;
            OnClickTriggerEffect = PlayAudioTriggerEffect.Click;
            Children = [Label, Badge];
        }

        public Label Label { get; } = new() { Align = Align.Center, Margins = new(12, 0, 12, 7) };

        public NotificationItem Badge { get; }

        public override void SetSelected(bool selected) => Label.Style = Fonts.Label.In(selected ? Hues.Ink : SKColors.White);
    }

    sealed class Slab : Node2D
    {
        float _place;
        int _count = 1;
        Tween? _sliding;

        public void GoTo(int tab, int count, float seconds)
        {
            Paint(ref _count, count);
            _sliding?.Stop();
            _sliding = new Tween(this, _place, tab, seconds, place => Paint(ref _place, place), Ease.OutBack);
        }

        protected override void Draw(SKCanvas canvas)
        {
            var width = (Area.Width - Gaps.XS * (_count + 1)) / _count;
            var area = SKRect.Create(Gaps.XS + _place * (width + Gaps.XS), Gaps.XS, width, Area.Height - 2 * Gaps.XS);
            Surface.Slab(Hues.Gold, area.Height * 0.34f, 7).Draw(canvas, area);
        }
    }
}
