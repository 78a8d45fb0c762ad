/*
 * Checks pools that choose a view's template by the type name of its item. The templates come from
 * a source shared by the tests of one instance, and the container begins with a heading that the
 * pool has to leave in front. Tests mostly compare Shown, which reads the active children in
 * order, so they see what a player would see and not just the pool's own list.
 */
namespace Tests.UiFlow.Lists;

public sealed class MultiTypeItemViewPoolTests : IDisposable
{
    /// <summary>
    /// Both delegates are kept in fields so that "row" and "line" hand out the very same template,
    /// which is what lets these kinds share views.
    /// </summary>
    static readonly Func<Node> Plain = () => new RowView();
    static readonly Func<Node> Golden = () => new GoldenRow();

    readonly GameLoop _loop = new();
    readonly Node _container = Scene.Current.Add(new Node { Children = [new Node { Name = "heading" }] });
    /// <summary>
    /// "wrong" builds a node that is no RowView, and "unknown" is left out on purpose, so both
    /// cases of an unusable template can be tried.
    /// </summary>
    readonly SimplePrefabSource _templates = new() { Prefabs = { ["row"] = Plain, ["line"] = Plain, ["gold"] = Golden, ["wrong"] = () => new Node() } };
    readonly IdentifiableMultiTypeItemViewPool<RowView, RowItem> _pool;

    public MultiTypeItemViewPoolTests() => _pool = new(_container, _templates);

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// The number of an item is its place in the arguments, and its text repeats both: the first of
    /// kind gold is "gold 0".
    /// </summary>
    static RowItem[] Items(params string[] kinds) => [.. kinds.Select((kind, i) => new RowItem(i, $"{kind} {i}", kind))];

    string Shown() => string.Join(", ", _container.Children.Where(view => view.Active).Select(view => (view as RowView)?.GetItem()!.Text ?? view.Name));

    [Fact]
    public void Each_kind_gets_its_view_in_the_order_of_the_items_after_what_stood_there()
    {
        var views = _pool.GetItemViews(Items("gold", "row", "unknown", "wrong", "gold"));
        // Items without a usable template are skipped, but the others keep their numbers: 0, 1 and
        // 4.
        Assert.Equal("heading, gold 0, row 1, gold 4", Shown());
        Assert.Equal([typeof(GoldenRow), typeof(RowView), typeof(GoldenRow)], views.Select(view => view.GetType()));
        Assert.Same(views[1], _pool.GetItemView(1));
        // The argument is a lazy query over the pool's own views, so the pool must read it to its
        // end before it takes those views back.
        _pool.GetItemViews(_pool.GetItemViews().Select(view => view.GetItem()!).Reverse());
        Assert.Equal("heading, gold 4, row 1, gold 0", Shown());
        // The heading and three rows: the reversed list needed no new views, and the skipped items
        // left no node behind.
        Assert.Equal(4, _container.Children.Count);
    }

    [Fact]
    public void A_new_view_comes_last_though_another_kind_has_left()
    {
        var views = _pool.GetItemViews(Items("row", "gold", "row")).ToArray();
        _pool.GiveBack(views[1]);
        // The waiting view is golden and does not suit, so a plain one is made; it must still come
        // after row 2.
        _pool.GetNewItemView(new(3, "row 3", "row"));
        Assert.Equal("heading, row 0, row 2, row 3", Shown());
    }

    [Fact]
    public void Kinds_with_the_same_template_share_their_views()
    {
        var before = _pool.GetItemViews(Items("row", "row", "row")).ToArray();
        Assert.All(_pool.GetItemViews(Items("line", "line")), view => Assert.Contains(view, before));
        Assert.Equal(4, _container.Children.Count);
    }

    [Fact]
    public void Views_wait_until_they_are_destroyed()
    {
        var views = _pool.GetItemViews(Items("row", "row", "row")).ToArray();
        _pool.GiveBack(views[0]);
        // Giving back twice must not list the view twice, or a destroyed one could be handed out
        // below.
        _pool.GiveBack(views[0]);
        views[0].Destroy();
        Assert.True(_pool.GetNewItemView(new(5, "new"))!.Alive);
        _pool.GiveBack(views[1]);
        _pool.HardClear();
        // HardClear destroys the view in use, while the one given back survives and is used again.
        Assert.Equal([true, false], views[1..].Select(view => view.Alive));
        Assert.Same(views[1], _pool.GetNewItemView(new(6, "again")));
    }

    [Fact]
    public void A_view_whose_kind_becomes_known_later_is_taken_over_then()
    {
        var existing = _container.Add(new RowView());
        existing.Init(new(1, "early", "late"));
        var pool = new MultiTypeItemViewPool<RowView, RowItem>(_container);
        pool.Initiate();
        // Without a template source the pool can only hide the view. It is matched by its type
        // name "late" once a source is set.
        Assert.False(existing.Active);
        pool.SetPrefabProvider(_ => Plain);
        Assert.Same(existing, pool.GetNewItemView(new(2, "now", "late")));
    }

    sealed class GoldenRow : RowView;
}
