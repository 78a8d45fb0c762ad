namespace Vistrel;

/// Tabs at the top of a page; the chosen one is a raised card that slides to its place.
public sealed class Tabs : Node2D
{
    readonly Row _row = new(Gaps.XS) { Padding = Gaps.XS, Align = Align.Stretch };
    readonly Slab _slab = new();
    int _chosen = -1;

    public Tabs(params string[] names)
    {
        Height = 92;
        Children = [_slab, _row];
        foreach (var (i, name) in names.Index())
        {
            var tab = _row.Add(new Tab(name));
            tab.Clicked += () => Choose(i, fromPlayer: true);
        }
        Choose(0, fromPlayer: false);
    }

    /// The player has chosen another tab.
    public event Action<int>? Changed;

    public int Chosen { get => _chosen; set => Choose(value, fromPlayer: false); }

    protected override void Draw(SKCanvas canvas) => canvas.Box(Area, Area.Height * 0.36f, Hues.Night.Fade(0.55f));

    protected override void Resized() => Choose(_chosen, fromPlayer: false);

    void Choose(int tab, bool fromPlayer)
    {
        if (tab < 0 || tab >= _row.Children.Count || fromPlayer && tab == _chosen)
            return;
        _chosen = tab;
        foreach (var (i, node) in _row.Children.Index())
            ((Tab)node).Mark(i == tab);
        _slab.GoTo(tab, _row.Children.Count, fromPlayer && Shown ? 0.2f : 0);
        if (fromPlayer)
            Guard.CallAll(Changed, tab);
    }

    sealed class Tab : Button
    {
        readonly Label _label;

        public Tab(string name)
        {
            Grow = 1;
            Children = [_label = new Label { Text = name, Align = Align.Center, Margins = new(12, 0, 12, 7) }];
        }

        public void Mark(bool chosen) => _label.Style = Fonts.Label.In(chosen ? Hues.Ink : SKColors.White);
    }

    sealed class Slab : Node2D
    {
        float _place;
        int _count = 1;
        Tween? _sliding;

        public void GoTo(int tab, int count, float seconds)
        {
            _count = count;
            _sliding?.Stop();
            _sliding = new Tween(this, _place, tab, seconds, place => { _place = place; Redraw(); }, Ease.OutBack);
        }

        protected override void Draw(SKCanvas canvas)
        {
            var width = (Area.Width - Gaps.XS * (_count + 1)) / _count;
            var area = SKRect.Create(Gaps.XS + _place * (width + Gaps.XS), Gaps.XS, width, Area.Height - 2 * Gaps.XS);
            Surface.Slab(Hues.Gold, area.Height * 0.34f, 7).Draw(canvas, area);
        }
    }
}
