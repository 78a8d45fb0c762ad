/*
 * Tests how the board camera moves, comes to rest and frames the tiles in windows of many shapes,
 * besides its zoom, lens, darkening and memory use. The tests add a camera to the scene, give it a
 * piece or point to focus on and step the loop until it should be at rest. The framing tests share
 * FromBothEnds, which rests the camera on the near and the far end in turn and hands over where
 * the tiles then lie on the screen. Their conditions must hold at both ends.
 */
using Wendlow;

namespace Tests.Board;

public sealed class BoardCameraTests : OnBoard
{
    [Fact]
    public void The_board_follows_the_finger_and_comes_back_from_beyond_its_edge()
    {
        Loop.Interface.Fit(new(540, 960));
        var camera = Scene.Current.Add(new BoardCamera { Enabled = true, OrthoSize = 4 });
        Loop.Step();
        var (_, maxX, _, _) = camera.GetBounds();

        new Player(Loop).Drag(new(300, 0), new(-300, 0));
        Assert.True(camera.Position.X > 0);
        // Right after the drag the view may hang up to one unit beyond the bound. Five seconds
        // into the run it must be back within a hundredth.
        Assert.InRange(camera.Position.X, 0, maxX + 1);
        Loop.StepUntil(() => Loop.Time > 5);

        Assert.InRange(camera.Position.X, 0, maxX + 0.01f);
    }

    [Fact]
    public void The_camera_comes_to_rest_on_a_piece_at_the_edge_though_frames_differ_in_length()
    {
        var camera = Scene.Current.Add(new BoardCamera());
        camera.FocusOn(Scene.Current.Add(new Node3D { Position = new(-9, 0, -9) }), releaseAfterReached: false, focusZoom: false, yOffset: 0);
        for (var frame = 0; frame < 200; frame++)
        {
            // Cleared before each step, so the final check speaks of the last frame alone. The
            // frames add up to nearly nine seconds, in which the camera must have stopped although
            // step lengths of 0.1 and 0.016 alternate.
            Loop.Stage.Changed = false;
            Loop.Step(frame % 3 == 0 ? 0.1f : 0.016f);
        }
        Assert.False(Loop.Stage.Changed);
    }

    /// On a slow machine the board is coarse while it moves. Each new start would make it flicker.
    [Fact]
    public void In_a_window_of_another_shape_the_camera_comes_to_rest_once()
    {
        Loop.Interface.Fit(new(500, 740));
        var camera = Scene.Current.Add(new BoardCamera());
        camera.FocusOn(Scene.Current.Add(new Node3D { Position = new(-9, 0, -9) }), releaseAfterReached: true, focusZoom: false, yOffset: 0);
        Loop.StepUntil(() => Loop.Time > 5);

        Loop.Interface.Fit(new(1280, 740));
        // Writes a dot for a frame at rest and an exclamation mark for one with movement. The
        // query is lazy: the loop is stepped while string.Concat reads it, and reading it twice
        // would step on.
        var moves = Enumerable.Range(0, 180).Select(_ =>
        {
            var before = camera.Position;
            Loop.Step();
            return camera.Position == before ? '.' : '!';
        });
        // Rest before and after the movement is trimmed away. Three dots left inside mean that the
        // camera stopped and started again; "!!..!" still passes, "!!...!" does not.
        Assert.DoesNotContain("...", string.Concat(moves).Trim('.'));
    }

    [Theory]
    [InlineData(600, 960, true)]
    [InlineData(1280, 960, false)]
    public void Only_a_window_that_is_turned_leads_a_panned_view_back_to_the_piece(int width, int height, bool stays)
    {
        Loop.Interface.Fit(new(540, 960));
        var camera = Scene.Current.Add(new BoardCamera { Enabled = true, OrthoSize = 3 });
        camera.FocusOn(Scene.Current.Add(new Node3D()), releaseAfterReached: true, focusZoom: false, yOffset: 0);
        Wait(3);
        new Player(Loop).Drag(new(200, 0), new(-200, 0));
        Wait(3);
        Assert.True(camera.Position.X > 1);

        // From 540 by 960, the width of 600 leaves the window tall and her panned view stays. The
        // width of 1280 makes it wide, and the camera returns to the piece at zero.
        Loop.Interface.Fit(new(width, height));
        Wait(3);
        Assert.Equal(stays, camera.Position.X > 1);
    }

    [Theory]
    [InlineData(1600, 900)]
    [InlineData(1280, 800)]
    [InlineData(1200, 800)]
    [InlineData(1024, 768)]
    public void The_board_fills_a_wide_window_between_the_columns_of_buttons_wherever_the_piece_is(int width, int height)
    {
        foreach (var edges in FromBothEnds(width, height, new(0, 0, -0.5f), new(0, 0, 0.5f)))
        {
            var column = HUDColumn.FullWidth * Canvas.Scale;
            var (left, right) = (edges.Min(edge => edge.X), edges.Max(edge => edge.X));
            Assert.True(left > column && right < width - column);
            // The tiles must take up at least three quarters of the room between the columns. Were
            // a column 200 pixels wide, a window of 1600 would leave 1200, and the tiles would
            // have to span 900 or more.
            Assert.InRange((right - left) / (width - 2 * column), 0.75f, 1);
        }
    }

    [Theory]
    [InlineData(620, 1080)]
    [InlineData(800, 1280)]
    public void In_a_tall_window_no_row_of_tiles_lies_under_the_buttons_wherever_the_piece_is(int width, int height)
    {
        // As shares of the height: in a window 1080 high a tile's middle must lie between about
        // 238 and 918.
        foreach (var tiles in FromBothEnds(width, height, Vector3.Zero))
            Assert.All(tiles, tile => Assert.InRange(tile.Y / height, 0.22f, 0.85f));
    }

    [Theory]
    [InlineData(450, 900)]
    [InlineData(540, 960)]
    [InlineData(600, 900)]
    public void In_a_tall_window_neither_the_folded_buttons_nor_the_edge_cut_off_a_tile(int width, int height)
    {
        foreach (var corners in FromBothEnds(width, height, new(-0.5f, 0, 0.5f), new(0.5f, 0, 0.5f), new(-0.5f, 0, -0.5f), new(0.5f, 0, -0.5f)))
        {
            Assert.All(corners, corner => Assert.InRange(corner.X, 0, width));
            var reach = Canvas.Scale * HomeTabView.ColumnReach;
            // A corner is hidden only if it is near a side and near the edge where Y equals the
            // height, both at once. Either alone is allowed.
            Assert.DoesNotContain(corners, corner => Math.Min(corner.X, width - corner.X) < reach.X && height - corner.Y < reach.Y);
        }
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(700, 950)]
    [InlineData(900, 900)]
    [InlineData(1030, 900)]
    [InlineData(1040, 900)]
    [InlineData(1422, 800)]
    [InlineData(2560, 1080)]
    public void Nobody_on_the_far_row_has_her_head_behind_the_upper_buttons_wherever_the_piece_is(int width, int height)
    {
        // No points are asked for, so the arrays are empty. The loop serves to bring the camera to
        // either end, and the heads are measured while it rests there.
        foreach (var _ in FromBothEnds(width, height))
        {
            // The figures lean back, so that the player sees their full height.
            var camera = BoardCamera.Instance!.MainCamera;
            var heads = Data.MainSection!.Tiles.Select(tile => Board.TileView(tile)!.SurfaceTransform(false).WorldPosition + Pawn.Height * camera.Up);
            // Canvas heights count from the middle, so the upper edge is half the size, and the
            // foot of the button row is taken off that. The highest head has to stay below it.
            Assert.InRange(heads.Max(head => camera.ToCanvas(head)!.Value.Y), 0, Canvas.Size.Y / 2 - HomeTabView.UpperRowFoot);
        }
    }

    [Fact]
    public void A_script_takes_the_camera_to_the_limit_and_it_stays_there()
    {
        var camera = Scene.Current.Add(new BoardCamera { OrthoSize = 4 });
        Loop.Run(() => camera.FocusOn(new Vector3(50, 0, 50), 0.3f));
        // The target lies far outside the board, so the camera stops at this clamped point. After
        // the cinematic it must be there again, with its old zoom and unlocked.
        var limit = camera.ClampPosition(new(50, 0, 50));
        Loop.Run(() => camera.Cinematic(Vector3.Zero, 0.2f, 0.5f, 6));
        Wait(1);

        Assert.InRange(Vector3.Distance(limit, camera.Position), 0, 0.001f);
        Assert.Equal((4, false), (camera.OrthoSize, camera.Locked));
    }

    [Fact]
    public void Spreading_two_fingers_zooms_in_and_the_lens_follows()
    {
        var lens = new DepthOfField();
        var camera = Scene.Current.Add(new BoardCamera { VolumeProfile = new() { DepthOfField = lens }, OrthoSize = 4.5f });
        // The first call only sets the distance of 300 between the fingers. The second widens it
        // by 100, which takes the size from 4.5 to 4.
        camera.Pinch(new(0, TouchPhase.Stationary, default, default), new(1, TouchPhase.Began, new(300, 0), default));
        camera.Pinch(new(0, TouchPhase.Stationary, default, default), new(1, TouchPhase.Moved, new(400, 0), default));
        // The middle of the zoom, from 2 to 6, and that of the lens, from 150 to 300.
        Assert.Equal((4, 225), (camera.OrthoSize, lens.FocalLength));

        // Takes the place of the value that follows from the zoom, from the next step on.
        camera.FocalLengthOverride = 100;
        Loop.Step();
        Assert.Equal(100, lens.FocalLength);
    }

    [Fact]
    public void A_veil_that_is_lifted_before_its_time_never_falls()
    {
        var light = Scene.Current.Add(new Light { Tag = "MainLight" });
        var camera = Scene.Current.Add(new BoardCamera());
        camera.SetPopupVolumeProfileWeight(1, 0.3f, 0.8f, showDarkening: true);
        // Comes while the first call still waits out its delay, and must call that darkening off.
        // The wait below is longer than delay and fade together.
        camera.SetPopupVolumeProfileWeight(0, 0.3f, 0, showDarkening: true);
        Wait(2);
        Assert.Equal(0, light.Dim);
    }

    [Fact]
    public void A_board_on_which_nothing_happens_allocates_nothing()
    {
        InitLocals();
        Scene.Current.Add(new DiceSimulator());
        Scene.Current.Add(new BoardCamera()).FocusOn(Board.PlayerItem!, releaseAfterReached: false, focusZoom: false, yOffset: 0);
        Loop.Run(() => Board.UpdateDailyQuestion(null));
        // Lets everything that starts up come to rest first, as allocations made by then are not
        // counted. The counter covers this thread alone, which is the one that steps the loop.
        Wait(5);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < 100; frame++)
            Loop.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// Where these points of all tiles lie in a window of this size, with the piece on the near side of the board and on the far one.
    /// They are told in tile widths from a tile's middle.
    IEnumerable<Vector2[]> FromBothEnds(int width, int height, params Vector3[] points)
    {
        Loop.Interface.Fit(new(width, height));
        var camera = Scene.Current.Add(new BoardCamera());
        var tiles = Data.MainSection!.Tiles.Select(tile => Board.TileView(tile)!.WorldPosition).ToArray();
        // The camera moves on when the caller asks for the next array. Whatever a caller measures
        // itself must therefore be measured inside its loop, not after collecting the results.
        foreach (var end in new[] { tiles.MinBy(tile => tile.Z), tiles.MaxBy(tile => tile.Z) })
        {
            camera.FocusOn(Scene.Current.Add(new Node3D { Position = end }), releaseAfterReached: false, focusZoom: false, yOffset: 0);
            Wait(3);
            // Goes tile by tile and, within a tile, through the points in their order. A place for
            // which the camera has no canvas position ends the test with an exception.
            yield return [.. from tile in tiles
                from point in points
                select Canvas.ToScreen(camera.MainCamera.ToCanvas(tile + BoardGameTileView.TileWidth * point)!.Value)];
        }
    }
}
