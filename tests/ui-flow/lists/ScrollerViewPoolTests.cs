/*
 * Checks scrolling lists that keep views only for the rows in sight, including a pinned row, taps,
 * and rows that arrive in batches. Show puts a list of 600 by 1000 in the centre, so ten rows of
 * 100 fit and y runs from 500 at the top to -500. Ranking plays a slow source: it waits in game
 * time, can fail at one batch and records what it was asked for. Steps and waits of the loop move
 * that time on, so the order of calls in a test decides which batches have arrived.
 */
namespace Tests.UiFlow.Lists;

public sealed class ScrollerViewPoolTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    static IEnumerable<string> Texts(int from, int count) => Enumerable.Range(from, count).Select(i => $"row {i}");

    T Show<T>(T pool) where T : Node2D
    {
        pool.Anchor = Anchor.Center;
        pool.Size = new(600, 1000);
        Scene.Current.Add(pool);
        // The list needs one frame in the scene before tests rely on its size.
        _loop.Step();
        return pool;
    }

    void Wait(float seconds) => _loop.Run(() => Game.Seconds(seconds));

    /// <summary>
    /// Row 19 has its middle at 1950. Scrolled to 1500, that is 450 below the top edge, so y is 50.
    /// At 0 and 5000 the row is out of sight and its pinned copy stops at 400 from the centre: 500
    /// less half a row and the 50 of the bounds.
    /// </summary>
    [Theory]
    [InlineData(0, -400)]
    [InlineData(1500, 50)]
    [InlineData(5000, 400)]
    public void The_pinned_row_covers_its_own_and_stops_at_the_edges(float scrolled, float middle)
    {
        var pool = Show(new ScrollerViewPool<Row, string>(() => new Row()) { StickyCellBounds = new(0, 50) });
        pool.SetData([.. Texts(0, 100)]);
        pool.SetStickyCell(19, "mine");
        pool.ScrollPosition = scrolled;
        _loop.Step();
        Assert.Equal(("19 mine", new Vector2(600, 100)), (pool.StickyCellView!.Text, pool.StickyCellView.Box.Size));
        Assert.Equal(middle, pool.StickyCellView.Box.Center.Y);
    }

    [Fact]
    public void A_row_that_was_filled_often_reports_one_tap()
    {
        var pool = Show(new ClickableScrollerViewPool<Row, string>(() => new Row()));
        var tapped = new List<string>();
        // OnClickAction returns a reference to the handler field, which is why += works on a call.
        pool.OnClickAction() += row => tapped.Add(row.Text);
        pool.SetData([.. Texts(0, 100)]);
        pool.ScrollPosition = 3000;
        // Fills the visible rows again, which would add a second handler if the pool did not first
        // remove the old one.
        pool.Refresh();
        pool.CellViews.First().Tap();
        Assert.Equal(["30 row 30"], tapped);
        var texts = Texts(0, 3).ToList();
        pool.SetData(texts);
        pool.Clear();
        Assert.Empty(pool.CellViews);
        // The list works on the caller's own collection, so clearing it empties that too.
        Assert.Empty(texts);
    }

    [Fact]
    public void Rows_in_view_are_fetched_first_wherever_the_player_flings_to()
    {
        var list = Show(new Ranking(337));
        _loop.Run(() => list.Init(default));
        Assert.Equal(["0 row 0", "1 row 1"], list.CellViews.Take(2).Select(row => row.Text));
        // Row 330 is in sight for a frame, then row 240, before either batch can arrive.
        list.ScrollPosition = 33_000;
        _loop.Step();
        list.ScrollPosition = 24_000;
        Assert.Empty(list.CellViews);
        // Cells hold the places of rows still to come, while CellViews holds only those with data.
        Assert.NotEmpty(list.Cells);
        // Leaves time for two loads of 0.5 seconds in a row, but not for three.
        Wait(1.2f);
        Assert.Equal("240 row 240", list.CellViews.First().Text);
        list.ScrollPosition = 100_000;
        Wait(1.2f);
        Assert.Equal("336 row 336", list.CellViews.Last().Text);
        Assert.Equal(337, list.GetData().Count);
        // No batch is asked for twice. The one from 300 brings only 37 rows, which marks the end,
        // so 400 is not requested.
        Assert.Equal(list.Asked.Distinct(), list.Asked);
        Assert.DoesNotContain(400, list.Asked);
    }

    [Fact]
    public void Late_rows_of_another_list_are_dropped_and_a_new_one_need_not_wait()
    {
        var list = Show(new Ranking(500) { Seconds = 1.5f });
        var weekly = list.Init(default);
        // The first load needs 1.5 seconds and is cut off from its list after 0.3; the second is
        // done at about 0.8, while the first still runs.
        Wait(0.3f);
        list.Clear();
        list.Prefix = "monthly";
        list.Seconds = 0.5f;
        _loop.Run(() => list.Init(default));
        Assert.False(weekly.IsCompleted);
        Wait(1);
        Assert.True(weekly.IsCompletedSuccessfully);
        Assert.All(list.CellViews, row => Assert.Contains("monthly", row.Text));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(100, 100)]
    public void Rows_that_cannot_be_loaded_end_the_list_until_it_is_opened_again(int failing, int length)
    {
        var list = Show(new Ranking(500) { Failing = failing });
        _loop.Run(() => list.Init(default));
        // Brings row 100 into sight, the first one of the second batch.
        list.ScrollPosition = 9000;
        Wait(1);
        Assert.Equal(length, list.GetData().Count);
        list.Failing = -1;
        _loop.Run(() => list.Init(default));
        // Until its end is found, a list has room for ten batches of 100.
        Assert.Equal(1000, list.GetData().Count);
    }

    [Fact]
    public void A_cancelled_wait_shows_empty_rows_that_fill_themselves()
    {
        var list = Show(new Ranking(500));
        using var source = new CancellationTokenSource();
        var init = list.Init(source.Token);
        source.Cancel();
        _loop.Step();
        // Cancelling ends the wait without an error, but the load goes on: the ten cells get their
        // views after 0.5 seconds.
        Assert.True(init.IsCompletedSuccessfully);
        Assert.Equal((10, 0), (list.Cells.Count, list.CellViews.Count()));
        Wait(0.6f);
        Assert.Equal(10, list.CellViews.Count());
    }

    sealed class Row : ScrollerCellView<string>, IClickableItemView
    {
        Action<IClickableItemView>? _tapped;

        public Row() => Height = 100;

        public string Text { get; private set; } = "";

        public override void Init(string data, int index) => Text = $"{index} {data}";

        public void RegisterCallback(Action<IClickableItemView> action) => _tapped += action;

        public void UnregisterCallback() => _tapped = null;

        public void Tap() => _tapped?.Invoke(this);
    }

    /// A list that takes its time for each batch.
    sealed class Ranking(int length) : ScrollerViewPoolBatched<Row, string>(() => new Row())
    {
        public string Prefix { get; set; } = "row";
        public float Seconds { get; set; } = 0.5f;
        public int Failing { get; set; } = -1;
        public List<int> Asked { get; } = [];

        protected override async Task LoadBatchData(ScrollerBatch<string> batch)
        {
            // Noted before the wait, so batches that fail or arrive too late are counted too.
            Asked.Add(batch.StartIndex);
            // Read before the wait, so a late batch still carries the name of the list it was
            // requested for.
            var prefix = Prefix;
            await Game.Seconds(Seconds);
            if (batch.StartIndex == Failing)
                throw new InvalidOperationException("no answer");
            // Past the end the difference is negative, and Enumerable.Range would throw; clamped
            // to 0 it gives an empty batch. From 300 with a length of 337 it gives 37 rows.
            batch.CellsData = [.. Enumerable.Range(batch.StartIndex, Math.Clamp(length - batch.StartIndex, 0, batch.BatchSize)).Select(i => $"{prefix} {i}")];
        }
    }
}
