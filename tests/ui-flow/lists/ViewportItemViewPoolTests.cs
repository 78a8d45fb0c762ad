/*
 * Checks lists that compute which items lie in a window and give views to those only. Tests either
 * pass the window's edges to SetViewport or let it read them from a ScrollView, and then compare
 * the views, their positions and the height of the content. Cells are 100 high unless a template
 * says otherwise, so item n starts at n × 100 when there is no padding. Init must hand over the
 * items before a window is set.
 */
namespace Tests.UiFlow.Lists;

public sealed class ViewportItemViewPoolTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly ScrollView _list = Scene.Current.Add(new ScrollView { Anchor = Anchor.Center, Size = new(300, 250) });
    readonly Item[] _items = [.. Enumerable.Range(0, 100).Select(number => new Item(number, number % 2 == 0 ? "plain" : "gold"))];

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// The end of the window is exclusive: 0 to 300 shows rows 0 to 2, as row 3 only starts at 300.
    /// Rows cut by an edge count, so 5050 to 5250 shows 50 to 52.
    /// </summary>
    [Theory]
    [InlineData(0, 300, 0, 2)]
    [InlineData(5050, 5250, 50, 52)]
    [InlineData(9900, 20000, 99, 99)]
    public void Only_items_in_the_window_have_views_wherever_it_comes_from(float min, float max, int first, int last)
    {
        var rows = Rows();
        // Coming from 3000 and from 8000 reaches the middle window from both directions.
        foreach (var before in new[] { 3000, 8000 })
        {
            rows.SetViewport(before, before + 200);
            rows.SetViewport(min, max);
            Assert.Equal(_items[first..(last + 1)], rows.GetVisibleItemViews().Select(view => view.GetItem()));
            Assert.Equal(first, rows.GetItemView(first)!.Number);
            Assert.Null(rows.GetItemView(last + 1));
        }
        // Views are reused: however far the window jumps, the container holds at most four.
        Assert.InRange(_list.Content.Children.Count, 1, 4);
        rows.SetViewport(20000, 20200);
        Assert.Empty(rows.GetVisibleItemViews());
    }

    /// <summary>
    /// The window is 250 high, so its edges are at 125 and -125. With Inverse the first row hangs
    /// from the top, its middle at 125 - 50 = 75; without it the list begins at the bottom, at -75.
    /// </summary>
    [Theory]
    [InlineData(true, 1, 75)]
    [InlineData(false, 0, -75)]
    public void A_list_begins_at_its_own_end_and_a_row_is_tapped_once(bool inverse, float position, float firstMiddle)
    {
        var rows = new ClickableViewportItemViewPool<Cell, Item>(_list.Content, () => new()) { ScrollRect = _list, Inverse = inverse };
        var tapped = new List<int>();
        rows.ItemViewPool.OnClickAction() += view => tapped.Add(view.Number);
        rows.Init(_items);
        // Shows rows 2 to 4 first, so that row 0 gets its view after a change of window and a
        // doubled handler would show as two taps.
        rows.SetViewport(200, 450);
        _list.Position = new(0, position);
        // Without arguments the window is taken from ScrollRect, so the position has to be set
        // before.
        rows.SetViewport();
        _loop.Step();
        Assert.Equal(new(0, firstMiddle), rows.GetItemView(0)!.Box.Center);
        new Player(_loop).Tap(rows.GetItemView(0)!);
        Assert.Equal([0], tapped);
    }

    [Fact]
    public void Paddings_count_for_the_length_and_for_places_beyond_the_ends()
    {
        // An index below 0 gives the start of the first row, 10. One past the last gives its end,
        // 10 + 100 × 100 = 10010.
        var rows = Rows(new(10, 20));
        // 100 rows of 100, with paddings of 10 and 20.
        Assert.Equal([10030, 10, 310, 10010], [_list.Content.Height, rows.GetItemPosition(-1), rows.GetItemPosition(3), rows.GetItemPosition(100)]);
        rows.Init([]);
        rows.SetViewport(0, 500);
        // Without rows the paddings alone remain: 10 + 20.
        Assert.Equal((30, 0), (_list.Content.Height, rows.GetVisibleItemViews().Count));
    }

    [Fact]
    public void The_list_stays_its_owners_who_may_add_and_remove()
    {
        List<Item> items = [.. _items[..2]];
        var rows = Rows();
        rows.Init(items);
        rows.SetViewport(0, 300);
        // The pool keeps the caller's list instead of a copy, so a change shows at the next
        // SetViewport without another Init.
        items.Add(_items[2]);
        rows.SetViewport(0, 300);
        Assert.Equal((3, 300), (rows.GetVisibleItemViews().Count, _list.Content.Height));
        items.RemoveRange(1, 2);
        rows.SetViewport(0, 300);
        Assert.Equal((1, 100), (rows.GetVisibleItemViews().Count, _list.Content.Height));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_progressive_list_grows_as_far_as_it_is_scrolled(bool inverse)
    {
        var rows = new ViewportItemViewPool<Cell, Item>(_list.Content, () => new()) { ScrollRect = _list, Inverse = inverse, ProgressiveContentSize = true };
        rows.Init(_items);
        // The content must settle: the window touches three rows, and after ten frames the height
        // is still just four.
        for (var frame = 0; frame < 10; frame++)
        {
            rows.SetViewport();
            _loop.Step();
        }
        Assert.Equal((400, 0), (_list.Content.Height, rows.GetVisibleItemViews()[0].Number));
        rows.SetViewport(9900, 10150);
        // Looking at the end brings the content to its full length, 100 rows of 100.
        Assert.Equal(10000, _list.Content.Height);
    }

    [Fact]
    public void Each_kind_gets_its_own_view_and_one_without_a_template_takes_no_room()
    {
        var templates = new PrefabConfig { ["plain"] = () => new Cell(), ["gold"] = () => new Cell { Length = 50 } };
        var rows = new MultiTypeViewportItemViewPool<Cell, Item>(_list.Content);
        rows.SetPrefabProvider(templates.GetPrefab);
        rows.Init([_items[0], new(7, "unknown"), _items[1], _items[2]]);
        rows.SetViewport(0, 250);
        Assert.Equal([100, 50, 100], rows.GetVisibleItemViews().Select(view => view.Height));
        // The unknown item has no height, so row 3 starts at 100 + 0 + 50 = 150, but it still uses
        // up index 1.
        Assert.Equal((150, 3), (rows.GetItemPosition(3), rows.GetItemView(3)!.Number));
    }

    /// <summary>
    /// Sets no ScrollRect, so tests that use it pass the window's edges themselves.
    /// </summary>
    ViewportItemViewPool<Cell, Item> Rows(Vector2 padding = default)
    {
        var rows = new ViewportItemViewPool<Cell, Item>(_list.Content, () => new()) { Padding = padding };
        rows.Init(_items);
        return rows;
    }

    sealed record Item(int Number, string TypeName) : ITypedObject;

    sealed class Cell : Button, IItemView<Item>, ITypedItemView<Item>, IViewportItemView<Item>, IClickableItemView
    {
        Item? _item;
        Action<IClickableItemView>? _tapped;

        /// <summary>
        /// Looks up the handlers at the time of the click, so one subscription in the constructor
        /// is enough for later changes.
        /// </summary>
        public Cell() => Clicked += () => _tapped?.Invoke(this);

        public float Length { get; init; } = 100;
        public int Number { get; private set; }
        public string TypeName => _item?.TypeName ?? "";

        public Item? GetItem() => _item;

        /// <summary>
        /// Ignores the item: the height belongs to the template, which is how gold rows become 50
        /// high.
        /// </summary>
        public float GetHeight(Item item, int index) => Length;

        public void Init(Item item) => _item = item;

        /// <summary>
        /// Receives the place in the list, which can differ from the Number of the item itself.
        /// </summary>
        public void Init(int index) => Number = index;

        public void RegisterCallback(Action<IClickableItemView> action) => _tapped += action;

        public void UnregisterCallback() => _tapped = null;
    }
}
