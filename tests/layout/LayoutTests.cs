/*
 * Checks where layout puts nodes and how large they get, with numbers worked out on a canvas whose
 * middle is 0 and whose y grows upward. Show adds a node and steps one frame, after which Area and
 * Box can be read. A later change is settled by another step or at once by LayoutNow, and
 * _loop.Interface.Fit sets the size of the window. The last test counts drawings with Painter
 * instead.
 */
namespace Tests.Layout;

public sealed class LayoutTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_row_gives_what_is_left_to_whoever_grows()
    {
        var fixedOne = new Node2D { Size = new(100, 40) };
        var growing = new Node2D { Grow = 1, Height = 20 };
        var big = new Node2D { Grow = 3 };
        // 520 less the fixed 100 and two gaps of 10 leaves 400, which is shared 1 to 3.
        Show(new Row(10) { Anchor = Anchor.TopLeft, Size = new(520, 100), Children = [fixedOne, growing, big] });
        Assert.Equal([100, 100, 300], new[] { fixedOne, growing, big }.Select(node => node.Area.Width));
        // The canvas is 1080 wide and 1920 high, and 0 is its middle.
        Assert.Equal(-540 + 100 + 10, growing.Box.X, 3);
        // The row reaches from 960 down to 860, and a child lower than the row sits at half its
        // height.
        Assert.Equal(960 - 50, growing.Box.Center.Y, 3);
    }

    [Fact]
    public void A_column_is_as_high_as_its_content_and_follows_it()
    {
        var row = new Node2D { Height = 50 };
        var column = new Column(8) { Anchor = Anchor.FillTop, Padding = 20, Children = [row, new Node2D { Height = 30 }] };
        Show(column);
        // Twice the padding of 20, children of 50 and 30 and one gap of 8 make 128.
        Assert.Equal((1080, 128), (column.Area.Width, column.Area.Height));
        row.Height = 100;
        _loop.Step();
        Assert.Equal(178, column.Area.Height);
        // An inactive child gives up its gap as well as its height: 20 + 30 + 20 = 70.
        row.Active = false;
        column.LayoutNow();
        Assert.Equal(70, column.Area.Height);
    }

    [Fact]
    public void A_hidden_node_can_be_settled_at_once()
    {
        var inner = new Column { Anchor = Anchor.FillTop, Children = [new Node2D { Height = 70 }], Active = false };
        Show(new Node2D { Children = [inner] });
        inner.LayoutNow();
        Assert.Equal(70, inner.Area.Height);
    }

    [Theory]
    [InlineData(1080, 1920, 0, 1920)]
    [InlineData(540, 1200, 0, 2400)]
    [InlineData(1920, 960, 690, 1920)]
    public void The_canvas_fits_every_window(float width, float height, float left, float canvasHeight)
    {
        _loop.Interface.Fit(new(width, height));
        // An empty window has to leave the last fit in force, since the checks below still expect
        // it. At 1920 by 960 the scale is 960 / 1920 = 0.5, so the canvas point -540 lies at 960 -
        // 270 = 690 on the screen.
        _loop.Interface.Fit(new(0, 0));
        Assert.Equal(canvasHeight, Canvas.Size.Y);
        Assert.Equal(left, Canvas.ToScreen(new(-540, 0)).X, 3);
        Assert.Equal(new(12, 34), Canvas.FromScreen(Canvas.ToScreen(new(12, 34))));
    }

    [Fact]
    public void A_page_fills_each_shape_of_window_and_sets_beside_each_other_what_fits()
    {
        var cards = Enumerable.Range(0, 5).Select(_ => new Node2D { Height = 100 }).ToArray();
        var page = new Spread { Children = [new Grid { Anchor = Anchor.FillTop, Least = 700, Children = cards }] };
        Show(page);
        Assert.Equal((1080, 1), (page.Box.Width, Beside()));
        // The page follows the window also when that has changed while it was hidden.
        page.Active = false;
        _loop.Interface.Fit(new(1422, 800));
        page.Active = true;
        _loop.Step();
        Assert.Equal((Canvas.WindowWidth, 3), (page.Box.Width, Beside()));
        // One that is hardly wider than a column holds as much, only smaller.
        _loop.Interface.Fit(new(800, 1000));
        _loop.Step();
        Assert.Equal((Canvas.WindowWidth, 2), (page.Box.Width, Beside()));
        _loop.Interface.Fit(new(540, 1200));
        _loop.Step();
        Assert.Equal((1080, 1), (page.Box.Width, Beside()));

        // Counts the cards in the first row, the first card included, by comparing their Y
        // exactly.
        int Beside() => cards.Count(card => card.Box.Y == cards[0].Box.Y);
    }

    [Theory]
    [InlineData(300)]
    [InlineData(3000)]
    public void A_list_beside_something_else_takes_the_room_that_is_left(float length)
    {
        var head = new Node2D { Height = 100 };
        var list = new ScrollView { Grow = 1, Content = new Column { Children = [new Node2D { Height = length }] } };
        Show(new Sides(20) { Anchor = Anchor.TopLeft, Size = new(1600, 700), Right = [head, list], Children = [new Node2D { Height = 50 }, head, list] });
        // 700 less the head of 100 and the gap of 20 leaves 580, whether the content is shorter or
        // longer than that.
        Assert.Equal(580, list.Area.Height);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void In_an_even_grid_a_last_cell_stands_alone_in_the_middle(bool fromRight)
    {
        var cells = Enumerable.Range(0, 3).Select(_ => new Node2D()).ToArray();
        var grid = new Grid { Anchor = Anchor.Center, Columns = 2, Even = true, FromRight = fromRight, Cell = new(100), Gap = new(20), Children = cells };
        Show(grid);
        Assert.Equal(fromRight, cells[0].Box.X > cells[1].Box.X);
        Assert.Equal(grid.Box.Center.X, cells[2].Box.Center.X);
    }

    [Fact]
    public void A_text_has_room_in_a_strip_that_is_as_wide_as_itself()
    {
        // The strip takes its width from the text, so the text wraps at its own width. If that
        // came out slightly too small, a second line would double the height.
        var text = new Label { Text = "RoamingMarmot joined the team.", Style = Fonts.Small, Wrap = true };
        Show(new Column { Anchor = Anchor.FillTop, Align = Align.Center, Children = [new Column { Padding = new(24, 8), Children = [text] }] });
        Assert.Equal(Fonts.Small.Size * TextStyle.LineStep, text.Area.Height);
    }

    [Fact]
    public void Points_go_through_turned_and_scaled_parents()
    {
        var child = new Node2D { Anchor = Anchor.Right, Size = new(100, 100) };
        Show(new Node2D { Anchor = Anchor.Center, Size = new(400, 400), Scale = new(2), Angle = 90, Children = [child] });
        // Inside the parent the child's centre is 200 - 50 = 150 to the right. Scaled by 2 that is
        // 300, and the turn of 90 degrees points it upward. The child then covers 200 to 400,
        // which takes in 390.
        Assert.Equal(0, child.Box.Center.X, 3);
        Assert.Equal(300, child.Box.Center.Y, 3);
        Assert.True(child.Contains(new(0, 390)));
        Assert.Equal(new(0, 3, 0), Round(child.WorldPosition));
    }

    [Fact]
    public void Only_what_changed_is_drawn_again()
    {
        var still = new Painter();
        var busy = new Painter();
        // Each painter has a parent of its own, so redrawing one need not touch the other's
        // branch.
        Show(new Node2D { Children = [new Node2D { Children = [still] }, new Node2D { Children = [busy] }] });
        using var surface = SKSurface.Create(new SKImageInfo(108, 192));
        for (var i = 0; i < 10; i++)
        {
            // Redraw marks the interface as changed and Draw clears the mark, so busy is drawn
            // once in each round.
            busy.Redraw();
            Assert.True(_loop.Interface.Changed);
            _loop.Step();
            _loop.Interface.Draw(surface.Canvas);
            Assert.False(_loop.Interface.Changed);
        }
        Assert.Equal(10, busy.Times);
        Assert.InRange(still.Times, 1, 2);
    }

    void Show(Node2D node)
    {
        Scene.Current.Add(node);
        _loop.Step();
    }

    static Vector3 Round(Vector3 v) => new(MathF.Round(v.X, 3), MathF.Round(v.Y, 3), MathF.Round(v.Z, 3));

    sealed class Painter : Node2D
    {
        public int Times { get; private set; }
        protected override void Draw(SKCanvas canvas) => Times++;
    }
}
