namespace Tests;

public class PaceTests
{
    [Theory]
    [InlineData(0.004, true)]
    [InlineData(0.1, false)]
    public void A_slow_machine_draws_smooth_edges_only_at_rest(double cost, bool smoothInMotion)
    {
        var pace = new Pace();
        var now = 0.0;
        void Frame(bool changed, bool due)
        {
            Assert.Equal(due, pace.Due(now += 0.05, changed, moves: changed, lives: false));
            if (due)
                pace.Drawn(now, cost);
        }

        Frame(changed: true, due: true);
        Frame(changed: true, due: true);
        Assert.Equal(smoothInMotion, pace.Smooth);
        Frame(changed: false, due: false);
        Frame(changed: false, due: false);
        Frame(changed: false, due: !smoothInMotion);
        Assert.True(pace.Smooth);
        Frame(changed: false, due: false);
    }

    [Theory]
    [InlineData(0.004, 30)]
    [InlineData(0.1, 3)]
    public void What_lives_by_itself_takes_only_a_part_of_the_time(double cost, int pictures)
    {
        var pace = new Pace();
        var drawn = 0;
        for (var frame = 1; frame <= 60; frame++)
            if (pace.Due(frame / 60.0, changed: false, moves: false, lives: true))
            {
                drawn++;
                pace.Drawn(frame / 60.0, cost);
            }
        Assert.Equal(pictures, drawn);
    }

    [Theory]
    [InlineData(false, 0.002, 0)]
    [InlineData(true, 0.002, 120)]
    [InlineData(true, 0.1, 3)]
    public void A_dozing_window_shows_only_changes_and_those_as_seldom_as_they_are_dear(bool changes, double work, int pictures)
    {
        var pace = new Pace { Dozes = true };
        var drawn = 0;
        for (var now = 0.0; now < 30; now += 0.125)
            if (pace.Due(now, changes, moves: changes, lives: true))
            {
                drawn++;
                pace.Drawn(now, 0.002, work);
            }
        Assert.Equal(pictures, drawn);

        pace.Dozes = false;
        Assert.True(pace.Due(29.9, changed: false, moves: false, lives: true));
    }

    [Fact]
    public void A_dozing_window_that_gets_another_size_shows_smooth_edges_at_once()
    {
        var pace = new Pace();
        for (var now = 0.0; now < 1; now += 0.1)
            if (pace.Due(now, changed: false, moves: true, lives: false))
                pace.Drawn(now, 0.1, 0.1);
        Assert.False(pace.Smooth);

        pace.Dozes = true;
        Assert.False(pace.Due(1.1, changed: false, moves: true, lives: false));
        pace.Hurry();
        Assert.True(pace.Due(1.1, changed: false, moves: true, lives: false));
        Assert.True(pace.Smooth);
    }

    [Theory]
    [InlineData(0.004, 0)]
    [InlineData(0.1, 1)]
    public void While_only_the_interface_moves_the_scene_is_drawn_once_more_at_most(double cost, int scenes)
    {
        var pace = new Pace();
        var drawn = 0;
        for (var frame = 0; frame < 60; frame++)
        {
            var moves = frame < 3;
            Assert.True(pace.Due(frame / 20.0, changed: true, moves, lives: false));
            Assert.True(pace.Scene || !moves);
            drawn += pace.Scene && !moves ? 1 : 0;
            pace.Drawn(frame / 20.0, cost, cost);
        }
        Assert.Equal((scenes, true), (drawn, pace.Smooth));
    }

    /// If rest made it seem quick enough, ornaments would stop, move on and stop again.
    [Fact]
    public void A_processor_that_is_too_slow_for_motion_is_so_at_rest_too()
    {
        var pace = new Pace();
        for (var frame = 0; frame < 10; frame++)
        {
            pace.Due(frame * 0.05, changed: false, moves: frame < 5, lives: false);
            pace.Drawn(frame * 0.05, 0.1, 0.1);
        }
        Assert.Equal((true, 1, true), (pace.Smooth, pace.Detail, pace.Strained));
    }

    /// Geese fly over the map for as long as it is open. If they did not rest after a late picture, its edges would stay rough.
    [Theory]
    [InlineData(0.004, 0.004, true)]
    [InlineData(0.04, 0.02, false)]
    public void Ornaments_rest_until_the_edges_are_smooth(double smoothCost, double roughCost, bool moveOn)
    {
        var pace = new Pace();
        for (var frame = 0; frame < 60; frame++)
        {
            var now = frame / 60.0;
            if (!pace.Due(now, changed: false, moves: !pace.Strained, lives: false))
                continue;
            var cost = frame == 0 ? 0.2 : pace.Smooth ? smoothCost : roughCost;
            pace.Drawn(now, cost, cost);
        }
        Assert.Equal((true, !moveOn), (pace.Smooth, pace.Strained));
    }

    /// The dearer the pixels are for the processor, the fewer there are while the scene moves.
    [Theory]
    [InlineData(0.024, 0.024, 1)]
    [InlineData(0.04, 0.04, 0.75)]
    [InlineData(0.25, 0.25, 0.5)]
    [InlineData(0.25, 0.002, 1)]
    public void A_moving_scene_is_as_fine_as_the_processor_can_draw_it(double seconds, double work, float detail)
    {
        var pace = new Pace();
        var now = 0.0;
        Move(seconds, work);
        Assert.Equal(detail, pace.Detail);

        Move(0.01, 0.01);
        Assert.Equal(1, pace.Detail);

        void Move(double seconds, double work)
        {
            for (var frame = 0; frame < 20; frame++)
            {
                pace.Due(now += 0.05, changed: false, moves: true, lives: false);
                var pixels = pace.Detail * pace.Detail;
                pace.Drawn(now, seconds * pixels, work * pixels);
            }
        }
    }

    /// After the start and while a round begins, other threads compile, read pictures and serve the world.
    [Fact]
    public void What_else_the_game_does_takes_no_pixels_from_a_graphics_card()
    {
        var pace = new Pace { OnProcessor = false };
        for (var frame = 0; frame < 30; frame++)
        {
            pace.Due(frame * 0.05, changed: false, moves: true, lives: false);
            Assert.Equal(1, pace.Detail);
            pace.Drawn(frame * 0.05, 0.05, 0.045);
        }
    }
}
