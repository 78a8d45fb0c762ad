/*
 * Shows a button for each name in a row, and a golden slab that slides behind them to the chosen
 * one. A tap only raises `Tapped` with the tab's index; the owner answers by setting `Chosen`,
 * which moves the slab and recolours the labels. `SetNames` ends by setting `Chosen` too, so that
 * slab and labels fit the new tabs.
 */
namespace Vistrel;

/// Tabs at the top of a page. A tap alone chooses none: the page may be busy, and then it does not turn.
public sealed class Tabs : Node2D
{
    readonly Row _row = new(Gaps.XS) { Padding = Gaps.XS, Align = Align.Stretch };
    readonly Slab _slab = new();
    readonly ItemViewPool<Tab> _tabs;
    int _chosen;

    public Tabs(params IReadOnlyList<string> names) : this(() => new(), names)
    {
    }

    /// With badges of another kind.
    public Tabs(Func<NotificationItem> badge, params IReadOnlyList<string> names)
    {
        Height = 92;
        Children = [_slab, _row];
        // `Tapped` is read at the tap, so handlers added after construction are heard as well.
        _tabs = new(_row, () => new(badge(), tab => Guard.CallAll(Tapped, tab)));
        SetNames(names);
    }

    /// For pages that turn at any time.
    public event Action<int>? Tapped;

    /// <summary>
    /// Setting it does not raise `Tapped`. The value is not checked, so pass the index of an
    /// existing tab.
    /// </summary>
    public int Chosen
    {
        get => _chosen;
        set
        {
            _chosen = value;
            _slab.GoTo(value, _tabs.GetItemViews().Count, Shown ? 0.2f : 0);
            foreach (var (place, tab) in _tabs.GetItemViews().Index())
                tab.Label.Style = Fonts.Label.In(place == value ? Hues.Ink : SKColors.White);
        }
    }

    /// The chosen place stays chosen, if there still is a tab.
    public void SetNames(IReadOnlyList<string> names)
    {
        _tabs.SetForEach(names, (name, tab) => tab.Label.Text = name);
        // Without names the count is 0, and the slab divides its width by that, so it is switched
        // off.
        _slab.Active = names.Count > 0;
        // Set even if it stays the same, as the count may have changed. Place 2 stays with three
        // names and becomes 0 with two.
        Chosen = _chosen < names.Count ? _chosen : 0;
    }

    public Button ButtonForTab(int tabIndex) => _tabs.GetItemViews()[tabIndex];

    public NotificationItem NotificationForTab(int tabIndex) => _tabs.GetItemViews()[tabIndex].Badge;

    protected override void Draw(SKCanvas canvas) => canvas.Box(Area, Area.Height * 0.36f, Hues.Night.Fade(0.55f));

    sealed class Tab : VistrelButton
    {
        public Tab(NotificationItem badge, Action<int> tapped)
        {
            Clicked += () => tapped(Index);
            Badge = badge;
            Badge.Anchor = Anchor.TopRight;
            Badge.Pivot = new(0.8f, 0.55f);
            Badge.Free = true;
            Grow = 1;
            OnClickTriggerEffect = PlayAudioTriggerEffect.Click;
            Children = [Label, Badge];
        }

        /// <summary>
        /// The 7 at the bottom matches the slab's lip, so the text is centred on its face.
        /// </summary>
        public Label Label { get; } = new() { Align = Align.Center, Margins = new(12, 0, 12, 7) };

        public NotificationItem Badge { get; }
    }

    sealed class Slab : Node2D
    {
        float _place;
        int _count = 1;
        Tween? _sliding;

        public void GoTo(int tab, int count, float seconds)
        {
            Paint(ref _count, count);
            // The new slide starts from wherever the old one was stopped, so the slab does not
            // jump.
            _sliding?.Stop();
            _sliding = new Tween(this, _place, tab, seconds, place => Paint(ref _place, place), Ease.OutBack);
        }

        protected override void Draw(SKCanvas canvas)
        {
            // With gaps of 8, a width of 416 and three tabs, each is 128 wide and place 1 starts
            // at 8 + 136 = 144. During a slide `_place` is a fraction.
            var width = (Area.Width - Gaps.XS * (_count + 1)) / _count;
            var area = SKRect.Create(Gaps.XS + _place * (width + Gaps.XS), Gaps.XS, width, Area.Height - 2 * Gaps.XS);
            Surface.Slab(Hues.Gold, area.Height * 0.34f, 7).Draw(canvas, area);
        }
    }
}
