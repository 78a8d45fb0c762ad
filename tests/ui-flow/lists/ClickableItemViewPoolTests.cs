/*
 * Checks how pools of clickable views pass taps on, both to tasks that wait for a tap and to
 * handlers wired to the views. RowView stands in for a real row: Tap calls its handlers directly,
 * and Taps counts the handlers that are registered.
 */
namespace Tests.UiFlow.Lists;

public sealed class ClickableItemViewPoolTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Node _container = Scene.Current.Add(new Node());

    public void Dispose() => _loop.Dispose();

    [Fact]
    public async Task One_tap_ends_every_wait_for_it_and_no_other()
    {
        var pool = new ClickableItemViewPool<RowView>(_container, () => new());
        pool.SetForEach(["a", "b"], (text, view) => view.Init(new(0, text)));
        var first = pool.GetItemViews()[0];
        var second = pool.GetItemViews()[1];
        using var other = new CancellationTokenSource();
        // Nobody waits yet, so this tap must not end the waits that start below.
        first.Tap();
        var waits = new[] { pool.OnItemClickedAsync(default), pool.OnItemClickedAsync(default), pool.OnItemClickedAsync(other.Token) };
        // This wait returns the view together with what its GetClickedButtonType says, here the
        // text with an exclamation mark.
        var button = pool.OnItemClickedAsync<RowView, string>(default);
        other.Cancel();
        second.Tap();
        // The waits have ended with the tap before, so their results must stay the second view.
        first.Tap();
        Assert.Equal([second, second], await Task.WhenAll(waits[..2]));
        Assert.True(waits[2].IsCanceled);
        Assert.Equal((second, "b!"), await button);
        // Finished and cancelled waits must leave no handler behind.
        Assert.Null(pool.OnClickAction());
    }

    [Fact]
    public void A_view_is_wired_once_as_long_as_it_belongs_to_the_list()
    {
        var pool = new ClickableMultiTypeItemViewPool<RowView, RowItem>(_container);
        pool.SetPrefabProvider(_ => () => new RowView());
        var view = pool.GetNewItemView(new(1, "a"))!;
        pool.GiveBack(view);
        Assert.Same(view, pool.GetNewItemView(new(2, "b")));
        // Giving a view back keeps its handler, and taking it again adds no other. Only removal
        // from the pool unwires it.
        Assert.Equal(1, view.Taps);
        pool.RemoveFromPool(view);
        Assert.Equal(0, view.Taps);
    }
}
