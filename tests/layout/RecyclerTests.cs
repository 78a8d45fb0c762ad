/*
 * Checks that a Recycler with many rows shows the right ones with few nodes while it is dragged,
 * jumped, refilled and resized. The constructor builds and loads a list of 600 by 1000 with 1000
 * rows. The list asks for cells through Fill, which gets them from Reuse and names them after
 * their row, so CheckView can find them and compare their places. Tests that change _count call
 * Reload afterwards.
 */
namespace Tests.Layout;

public sealed class RecyclerTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly Recycler _list;
    int _count = 1000;
    int _made;

    public RecyclerTests()
    {
        _player = new(_loop);
        _list = Scene.Current.Add(new Recycler
        {
            Anchor = Anchor.Center,
            Size = new(600, 1000),
            Padding = new(20),
            Gap = 10,
            Count = () => _count,
            SizeOf = row => row % 10 == 0 ? 190 : 90,
            CellOf = Fill,
        });
        // Fill uses _list, so loading has to wait until the field is assigned.
        _list.Reload();
        _loop.Step();
    }

    public void Dispose() => _loop.Dispose();

    Node2D? Fill(int row)
    {
        // One row always fails. The list has to go on with the others, and CheckView leaves this
        // row out.
        if (row == 13)
            throw new InvalidOperationException("bad luck");
        var cell = _list.Reuse(NewCell);
        cell.Name = row.ToString();
        return cell;
    }

    Node2D NewCell()
    {
        _made++;
        return new Node2D();
    }

    /// Every row that can be seen has its own cell at its place.
    void CheckView()
    {
        for (var row = 0; row < _count; row++)
        {
            // Distance of the row's upper edge from that of the view. The check takes the view to
            // be 600 by 1000, so a test that resizes the list has to restore that size before
            // calling it.
            var top = _list.PositionOf(row) - _list.ScrollPosition;
            var size = row % 10 == 0 ? 190 : 90;
            if (row == 13 || top + size <= 0 || top >= 1000)
                continue;
            var cell = Assert.Single(_list.Cells, cell => cell.Name == row.ToString());
            Assert.True(cell.Shown);
            Assert.Equal(new(560, size), cell.Box.Size);
            // The view's upper edge is at 500 and y grows upward. Row 0, unscrolled, gives 500 -
            // 20 - 95 = 385.
            Assert.Equal(500 - top - size / 2f, cell.Box.Center.Y, 0.01);
        }
    }

    [Fact]
    public void A_fast_fling_leaves_no_empty_row_and_needs_few_cells()
    {
        CheckView();
        for (var i = 0; i < 5; i++)
        {
            _player.Drag(new(0, -450), new(0, 450), frames: 2);
            CheckView();
            _player.Wait(0.3f);
            CheckView();
        }
        var furthest = _list.First;
        _player.Drag(new(0, 450), new(0, -450), frames: 2);
        CheckView();
        Assert.True(furthest > 20 && _list.First < furthest);
        Assert.InRange(_made, 10, 14);
    }

    // After a padding of 20 come rows of 90, each tenth of 190, with gaps of 10.
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, 20)]
    [InlineData(11, 1320)]
    [InlineData(1000, 110_020)]
    [InlineData(5000, 110_020)]
    public void Every_row_has_its_place_also_those_that_do_not_exist(int row, float position) => Assert.Equal(position, _list.PositionOf(row));

    [Fact]
    public void It_jumps_to_any_point_of_a_row()
    {
        _list.JumpTo(500, inView: 0.5f, inCell: 0.5f);
        _loop.Step();
        Assert.Equal(0, _list.Cells.Single(cell => cell.Name == "500").Box.Center.Y, 0.01);
        // Row 1000 is one past the last, so the jump ends with row 999 in view.
        _loop.Run(() => _list.JumpTo(1000, inView: 1, seconds: 0.5f));
        Assert.Equal(999, _list.Last);
        // Without seconds the position is right before any step, and a row below 0 counts as the
        // first.
        _list.JumpTo(-1);
        Assert.Equal((0, 0f), (_list.First, _list.ScrollPosition));
    }

    [Fact]
    public void Filling_again_keeps_the_cells_and_reloading_shows_other_rows()
    {
        _list.ScrollPosition = 300;
        _loop.Step();
        var cells = _list.Cells;
        var made = _made;
        // The changed name shows whether Refresh really fills the cells again, as CheckView looks
        // them up by row number.
        cells[0].Name = "old";
        _list.Refresh();
        Assert.Equal(cells, _list.Cells);
        CheckView();
        _count = 3;
        // Three rows need 430 of the 1000 units in view, so the old position falls back to 0.
        _list.Reload(_list.ScrollPosition);
        Assert.Equal((0, 0, 2, made), (_list.ScrollPosition, _list.First, _list.Last, _made));
        _count = 0;
        _list.Reload();
        Assert.Empty(_list.Cells);
        Assert.DoesNotContain(_list.Content.Children, cell => cell.Active);
    }

    /// The row at the upper edge stays there when the columns change, and the one in the middle when only the height does. The end stays in view in both.
    [Theory]
    [InlineData(600, 1000, 2400, 1000, 600)]
    [InlineData(2400, 1000, 600, 1000, 600)]
    [InlineData(600, 1000, 600, 500, 602)]
    [InlineData(600, 1000, 600, 500, 999)]
    [InlineData(2400, 1000, 600, 1000, 999)]
    public void A_window_of_another_shape_shows_the_same_rows(float width, float height, float newWidth, float newHeight, int row)
    {
        _list.Least = 500;
        _list.Size = new(width, height);
        _loop.Step();
        // Row 999 cannot reach the upper edge, so that case starts at the very end.
        _list.ScrollPosition = _list.PositionOf(row == 999 ? row : 600);
        _loop.Step();
        _list.Size = new(newWidth, newHeight);
        _loop.Step();
        _loop.Step();
        // At half the height, keeping the middle moves the upper edge down by 250, into row 601,
        // which is within one of the expected 602.
        Assert.True(row == 999 ? _list.Last == 999 : Math.Abs(_list.First - row) <= 1, $"{_list.First} to {_list.Last}");
    }

    [Fact]
    public void Who_only_sees_the_last_row_has_not_come_to_the_end()
    {
        (_list.Least, _list.Size) = (500, new(2400, 1000));
        _loop.Step();
        // The position has to be held to the end at once, because float.MaxValue less 50 is still
        // float.MaxValue.
        _list.ScrollPosition = float.MaxValue;
        _list.ScrollPosition -= 50;
        _loop.Step();
        var first = _list.First;
        Assert.Equal(999, _list.Last);
        _list.Size = new(600, 1000);
        _loop.Step();
        _loop.Step();
        Assert.Equal(first, _list.First);
    }

    /// The wide view shows all twelve rows at once, or nearly so.
    [Theory]
    [InlineData(150, 700)]
    [InlineData(150, 400)]
    [InlineData(500, 400)]
    public void A_window_that_is_turned_and_turned_back_shows_the_same_again(float position, float wideHeight)
    {
        (_list.Least, _count) = (500, 12);
        _list.Reload(position);
        _loop.Step();
        // Read back rather than taken from the parameter: twelve rows in one column are 1430 high,
        // so 500 lies beyond the last position of 430.
        var before = _list.ScrollPosition;
        foreach (var size in new Vector2[] { new(700, 900), new(1700, wideHeight), new(2400, wideHeight), new(600, 1000) })
        {
            _list.Size = size;
            _loop.Step();
            _loop.Step();
        }
        Assert.Equal(before, _list.ScrollPosition);
        CheckView();
    }

    [Fact]
    public void A_larger_view_shows_more_rows()
    {
        _list.Size = new(600, 1800);
        _loop.Step();
        // Row 15 covers 1720 to 1810, and row 16 starts at 1820, past the 1800 in view.
        Assert.Equal(15, _list.Last);
    }
}
