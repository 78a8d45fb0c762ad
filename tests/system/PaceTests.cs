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
}
