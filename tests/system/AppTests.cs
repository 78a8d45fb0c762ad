namespace Tests;

public class AppTests
{
    [Fact]
    public void The_game_plays_on_while_it_saves_and_quits_when_all_have_saved()
    {
        using var loop = new GameLoop();
        var told = new List<string>();
        App.Focus += focused => told.Add($"focus {focused}");
        App.Quitting += () => throw new InvalidOperationException("disk full");
        App.Quitting += async () =>
        {
            await Game.Seconds(1);
            told.Add("saved");
        };

        App.Quit();
        App.Quit();
        loop.StepUntil(() => App.Over);

        Assert.Equal(["focus False", "saved"], told);
        Assert.InRange(loop.RealTime, 1, 1.1);
    }

    [Fact]
    public void Whoever_never_finishes_saving_holds_up_the_end_for_three_seconds()
    {
        using var loop = new GameLoop();
        App.Quitting += () => new TaskCompletionSource().Task;

        App.Quit();
        loop.StepUntil(() => App.Over);

        Assert.InRange(loop.RealTime, 3, 3.1);
    }

    [Fact]
    public void A_window_that_is_put_away_loses_the_focus_first_and_gets_it_back_last()
    {
        using var loop = new GameLoop();
        var told = new List<string>();
        App.Focus += focused => told.Add($"focus {focused}");
        App.Pause += paused => told.Add($"pause {paused}");

        App.Tell(focused: true, paused: false);
        App.Tell(focused: false, paused: true);
        App.Tell(focused: true, paused: false);

        Assert.Equal(["focus False", "pause True", "pause False", "focus True"], told);
    }

    [Fact]
    public void Only_a_clock_that_ran_ahead_tells_of_sleep()
    {
        using var loop = new GameLoop();
        var woke = 0;
        App.Woke += () => woke++;
        var clock = DateTimeOffset.UnixEpoch;

        App.Beat(clock, 0.02f);
        App.Beat(clock += TimeSpan.FromSeconds(0.02), 0.02f);
        App.Beat(clock += TimeSpan.FromSeconds(60), 60);
        App.Beat(clock -= TimeSpan.FromHours(1), 0.02f);
        Assert.Equal(0, woke);
        App.Beat(clock + TimeSpan.FromMinutes(10), 0.02f);

        Assert.Equal(1, woke);
    }
}
