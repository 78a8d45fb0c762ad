/*
 * Checks the life of pooled views: made or taken over from the container, listed while in use,
 * kept inactive while waiting, and destroyed or released at last. TellingPool writes a word into a
 * shared list from each of the pool's hooks, so tests can compare the order of events. Most checks
 * look at the pool's lists and the container's children side by side, because the two must agree
 * on order and number.
 */
namespace Tests.UiFlow.Lists;

public sealed class ItemViewPoolTests : IDisposable
{
    /// <summary>
    /// Initialisers run from top to bottom, so the loop exists before Scene.Current is read for the
    /// container.
    /// </summary>
    readonly GameLoop _loop = new();
    readonly List<string> _said = [];
    readonly Node _container = Scene.Current.Add(new Node());
    readonly TellingPool _pool;

    public ItemViewPoolTests() => _pool = new(_container, _said);

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Views_are_made_once_and_wait_for_their_next_use()
    {
        _pool.GetItemViews(3);
        // The missing views are made first, and only then put into use one by one.
        Assert.Equal(["made", "made", "made", "in", "in", "in"], _said);
        _said.Clear();
        var views = _pool.GetItemViews(1);
        // A new count does not trim the list: it takes all three views out and puts one back in.
        Assert.Equal(["out", "out", "out", "in"], _said);
        Assert.Equal((1, 3), (views.Count, _pool.GetItemViewInstances().Count));
        Assert.Equal([true, false, false], _container.Children.Select(view => view.Active));
        _pool.SetForEach(["a", "b"], (text, view) => view.Init(new(0, text)));
        Assert.Equal(["a", "b"], _pool.GetItemViews().Select(view => view.GetItem()!.Text));
        Assert.Equal(3, _container.Children.Count);
    }

    [Fact]
    public void What_stands_in_the_container_is_taken_over()
    {
        // The pool already exists at this point, so it must look into the container at its first
        // use, not in its constructor.
        _container.Add(new RowView());
        _container.Add(new RowView { Active = false });
        _container.Add(new Node());
        // The active row counts as in use and the inactive one as waiting. The plain node is
        // ignored, which is why only two are reported as made.
        Assert.Single(_pool.GetItemViews());
        Assert.Equal(["made", "made"], _said);
        _pool.GetItemViews(2);
        // The second view is the waiting row, so the container still has just the three nodes
        // added above.
        Assert.Equal(3, _container.Children.Count);
    }

    [Fact]
    public void A_view_given_back_before_the_first_use_is_listed_once()
    {
        var view = _container.Add(new RowView());
        // This is the pool's first call, so it takes over the container's view and gives it back
        // in one go; the view must not be listed twice.
        _pool.GiveBack(view);
        Assert.Equal([view], _pool.GetItemViewInstances());
        Assert.Empty(_pool.GetItemViews());
    }

    [Fact]
    public void A_view_given_back_becomes_the_last_and_is_used_again()
    {
        var first = _pool.GetItemViews(3)[0];
        _pool.GiveBack(first);
        // The view moves behind the two that are still in use, so its index is 2 and it becomes
        // the last again when reused.
        Assert.Equal((2, false, 2), (_pool.GetItemViews().Count, first.Active, first.Index));
        Assert.Same(first, _pool.GetNewItemView());
        Assert.Same(first, _pool.GetItemViews()[2]);
        _pool.GiveBack(first, hard: true);
        Assert.False(first.Alive);
        var second = _pool.GetItemViews()[0];
        _pool.RemoveFromPool(second);
        // Removal leaves the view shown and alive; it merely stops belonging to the pool. Of three
        // instances one was destroyed and one removed, so one is left.
        Assert.True(second.Shown);
        Assert.Equal("gone", _said[^1]);
        Assert.Single(_pool.GetItemViewInstances());
    }

    [Fact]
    public void A_view_that_somebody_else_destroyed_leaves_no_gap()
    {
        _pool.GetItemViews(2)[0].Destroy();
        Assert.All(_pool.GetItemViews(2), view => Assert.True(view.Alive));
    }

    [Fact]
    public void Hard_clearing_forgets_all_views()
    {
        _pool.GetItemViews(3);
        _pool.GetItemViews(1);
        _pool.Clear(hard: true);
        _loop.Step();
        // One view was in use and two were waiting. Two nodes remain in the container, yet the
        // pool lists none of them.
        Assert.Equal(2, _container.Children.Count);
        Assert.Empty(_pool.GetItemViewInstances());
    }

    [Fact]
    public void Shuffling_with_a_seed_repeats_itself_and_keeps_unused_views_behind()
    {
        string Order(int seed)
        {
            // Filling the list anew restores the order a to e, without which the same seed would
            // shuffle an already shuffled list.
            _pool.SetForEach(["a", "b", "c", "d", "e"], (text, view) => view.Init(new(0, text)));
            _pool.ShuffleActive(seed: seed);
            // Holds for the two unused views as well: instances and children must stand in the
            // same order.
            Assert.Equal(_pool.GetItemViewInstances(), _container.Children.OfType<RowView>());
            return string.Concat(_pool.GetItemViews().Select(view => view.GetItem()!.Text));
        }
        // Seven views for five items leave two unused ones.
        _pool.GetItemViews(7);
        var first = Order(4);
        Assert.Equal(first, Order(4));
        Assert.NotEqual("abcde", first);
        // This Order is the LINQ method that sorts the letters, not the local function. It proves
        // that no item was lost or doubled.
        Assert.Equal("abcde", string.Concat(first.Order()));
        _pool.ReverseOrder();
        Assert.Equal(first, string.Concat(_pool.GetItemViews().Reverse().Select(view => view.GetItem()!.Text)));
    }

    [Fact]
    public void Views_are_found_by_the_number_of_their_item()
    {
        var pool = new IdentifiableItemViewPool<RowItem, RowView>(_container, () => new());
        var first = pool.GetNewItemView(new(7, "a"));
        var second = pool.GetNewItemView(new(9, "b"));
        Assert.Equal((first, second), (pool.GetItemView(7), pool.GetItemView(9)));
        pool.GiveBack(first);
        // A waiting view is no longer found by its old number, though it may still hold the old
        // item.
        Assert.Null(pool.GetItemView(7));
        Assert.Same(first, pool.GetNewItemView(new(8, "c")));
        Assert.Same(first, pool.GetItemView(8));
    }

    /// <summary>
    /// The hooks write into the list of the test itself, which is passed on and not copied, so
    /// clearing it there starts a new record.
    /// </summary>
    sealed class TellingPool(Node container, List<string> said) : ItemViewPool<RowView>(container, () => new())
    {
        protected override void OnInstanceAdded(RowView view) => said.Add("made");
        protected override void OnInstanceRemoved(RowView view) => said.Add("gone");
        protected override void OnItemAdded(RowView view) => said.Add("in");
        protected override void OnItemRemoved(RowView view) => said.Add("out");
    }
}
