using static Wendlow.SouvenirItemConfig;

namespace Wendlow;

/// All souvenirs: those of the cities, and under tabs of their own the special ones.
public sealed class SelectSouvenirView : DOTweenViewPopupAnimation
{
    readonly Tabs _tabs = new();
    readonly Pane _pages = new(1100, lowHeight: 800);
    List<Node2D> _offered = [];

    public SelectSouvenirView()
    {
        foreach (var list in (Recycler[])[ScrollerViewPool, .. SpecialLists])
            _pages.Add(list);
        var hint = new Label { Text = Terms.Get("Profile/TreasuresHint"), Style = Fonts.Body.In(Hues.Quiet), Grow = 1 };
        _tabs.Tapped += ShowPage;
        Popup = new(Terms.Get("Profile/Treasures"))
        {
            Broad = Sizes.BroadPopup,
            Children = [new Row(Gaps.M) { Children = [hint, AmountText] }, _tabs, _pages, ConfirmButton],
        };
        OfferLists();
    }

    public Button CloseButton => Popup.Close;
    public Button ConfirmButton { get; } = new PushButton(Terms.Get("Okay"));
    public Label AmountText { get; } = new() { Style = Fonts.Heading };
    public TrailmoorSouvenirScrollerViewPool ScrollerViewPool { get; } = new();
    public TrailmoorSpecialSouvenirScrollerViewPool StarDestinationScrollerViewPool { get; } = new();
    public TrailmoorSpecialSouvenirScrollerViewPool MileStonesScrollerViewPool { get; } = new();
    public TrailmoorSpecialSouvenirScrollerViewPool EventsScrollerViewPool { get; } = new();
    public TrailmoorSpecialSouvenirScrollerViewPool SeasonalScrollerViewPool { get; } = new();

    public IReadOnlyList<TrailmoorSpecialSouvenirScrollerViewPool> SpecialLists =>
        [StarDestinationScrollerViewPool, MileStonesScrollerViewPool, EventsScrollerViewPool, SeasonalScrollerViewPool];

    /// Those that have a row now, in any of the lists.
    public IEnumerable<SouvenirItemView> SouvenirItems => ScrollerViewPool.CellViews.SelectMany(row => row.SouvenirItems)
        .Concat(SpecialLists.SelectMany(list => list.CellViews).Select(cell => cell.SouvenirItemView));

    /// Shows the cities. A list with nothing in it gets no tab.
    public void OfferLists()
    {
        var special = SpecialLists.Where(list => list.DataList.Count > 0).ToList();
        _offered = [ScrollerViewPool, .. special];
        _tabs.SetNames([NameOf(SouvenirType.City), .. special.Select(list => NameOf(list.DataList[0].ItemSouvenirType))]);
        _tabs.Active = special.Count > 0;
        ShowPage(0);
    }

    static string NameOf(SouvenirType type) => Terms.Get($"Profile/Souvenirs/{type}");

    void ShowPage(int tab)
    {
        _tabs.Chosen = tab;
        foreach (var page in _pages.Children)
            page.Active = page == _offered[tab];
    }
}
