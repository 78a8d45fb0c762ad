namespace Vistrel;

/// One line of tab buttons, with a mark below the chosen one.
public sealed class DevMenuTabLine : DevMenuItemView
{
    readonly ClickableItemViewPool<DevMenuTabButton> _tabPool;
    readonly int _places;
    readonly Sketch _selectedTabHighlight = new((canvas, area) =>
        canvas.Shape(Hues.Gold.Deep(), new(0, 0), new(area.Width, 0), new(area.MidX, area.Height)))
    { Pivot = new(0.5f, 1), Size = new(48, 18), Free = true, Active = false };

    public DevMenuTabLine(int places)
    {
        _places = places;
        _tabPool = new(Add(new Grid { Columns = places, Gap = new(Gaps.S) }), () => new());
        Add(_selectedTabHighlight);
    }

    public void Init(IEnumerable<DevMenuTabData> tabData) => _tabPool.SetForEach(tabData, (tab, button) => button.Init(tab));

    /// Below 0: none of this line.
    public void SetActiveTab(int index)
    {
        var buttons = _tabPool.GetItemViews();
        for (var i = 0; i < buttons.Count; i++)
            buttons[i].SetSelected(i == index);
        _selectedTabHighlight.Active = index >= 0;
        _selectedTabHighlight.Anchor = Anchor.At((index + 0.5f) / _places, 0);
    }

    /// The action is told the button, not the line.
    public override void RegisterCallback(Action<IClickableItemView> action) => _tabPool.OnClickAction() += button => action(button);

    public override void UnregisterCallback() => _tabPool.OnClickAction() = null;
}
