/*
 * Reads single pixels from rendered frames to check how Cover darkens and blurs what lies below
 * it. The tests lay a white picture 540 wide on the left, put covers over it and compare grey
 * values across its edge, or before and after a change to the scene. Grey advances the loop by one
 * frame and then reads the red channel, so a change made just before a call is already in the
 * value it returns.
 */
namespace Tests.UiFlow;

public class CoverTests
{
    [Fact]
    public void What_lies_behind_a_popup_is_dim_and_soft()
    {
        using var loop = new GameLoop();
        using var white = Picture.Drawn(1, 1, canvas => canvas.Clear(SKColors.White));
        var cover = new Cover { Alpha = 0.01f };
        Scene.Current.Add(new Node2D { Children = [new Image(white) { Anchor = Anchor.FillLeft, Width = 540 }, cover] });
        // The white picture ends at 540.
        Assert.True(Grey(loop, 530) - Grey(loop, 550) > 240);
        // At full strength the edge must survive only faintly: the drop from 530 to 550 shrinks
        // from over 240 to between 10 and 60, and white well inside the picture turns mid-grey.
        cover.Alpha = 1;
        Assert.InRange(Grey(loop, 530) - Grey(loop, 550), 10, 60);
        Assert.InRange(Grey(loop, 100), 90, 150);
    }

    [Fact]
    public void A_popup_that_follows_another_dims_as_much_as_the_first()
    {
        using var loop = new GameLoop();
        using var white = Picture.Drawn(1, 1, canvas => canvas.Clear(SKColors.White));
        Scene.Current.Add(new Image(white) { Anchor = Anchor.FillLeft, Width = 540 });
        var first = Scene.Current.Add(new Cover());
        var dim = Grey(loop, 100);
        Scene.Current.Add(new Cover());
        first.Active = false;
        Assert.Equal(dim, Grey(loop, 100));
    }

    [Fact]
    public void Two_popups_dim_alike_whether_or_not_the_page_below_came_after_the_first_cover()
    {
        Assert.Equal(Two(pageCameLast: false), Two(pageCameLast: true));

        static int Two(bool pageCameLast)
        {
            using var loop = new GameLoop();
            using var white = Picture.Drawn(1, 1, canvas => canvas.Clear(SKColors.White));
            var page = new Table { Active = !pageCameLast };
            var first = new Cover { Alpha = 0 };
            Scene.Current.Add(new Node2D { Children = [page, new Image(white) { Anchor = Anchor.FillLeft, Width = 540 }, first] });
            loop.Step();
            page.Active = true;
            first.Alpha = 1;
            loop.Step();
            Scene.Current.Add(new Cover());
            return Grey(loop, 100);
        }
    }

    [Fact]
    public void What_moves_to_its_place_in_a_window_of_another_size_leaves_no_trace_behind_a_popup()
    {
        using var loop = new GameLoop();
        using var white = Picture.Drawn(1, 1, canvas => canvas.Clear(SKColors.White));
        var board = Scene.Current.Add(new Image(white) { Anchor = Anchor.FillLeft, Width = 540 });
        Scene.Current.Add(new Node2D { Children = [new Cover()] });
        var covered = Grey(loop, 100);
        loop.Resize(new(1080, 2000));
        Assert.Equal(covered, Grey(loop, 100));
        // The same check one frame later, as each Grey call steps the loop.
        Assert.Equal(covered, Grey(loop, 100));
        // Moved right by 540, the picture no longer reaches x = 100, so a value near the old one
        // would be a leftover image.
        board.Offset = new(540, 0);
        Assert.True(Grey(loop, 100) < covered / 2);
    }

    static int Grey(GameLoop loop, int x)
    {
        loop.Step();
        using var shot = Window.Shot();
        using var pixels = SKBitmap.FromImage(shot);
        return pixels.GetPixel(x, 900).Red;
    }
}
