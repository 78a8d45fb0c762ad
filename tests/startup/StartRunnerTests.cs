/*
 * Runs `StartRunner` on a bare loop with made-up steps. Log lines, progress and calls of `Tell` go
 * into one story, whose order shows how failures are handled.
 */
using Wendlow;

namespace Tests.Startup;

public sealed class StartRunnerTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<string> _story = [];

    /// <summary>
    /// The part from " took " on is a duration that differs between runs, so it is cut off.
    /// </summary>
    public StartRunnerTests() => _loop.Logged += line => _story.Add(line.Text.Split(" took ")[0]);

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void An_optional_step_that_fails_is_passed_over_and_a_required_one_is_done_again()
    {
        var tries = 0;
        // The film fails once and is left behind. The player step fails, `Tell` is awaited, and
        // the second try succeeds and moves the bar to 1.
        Run(StartStep.Optional("Film", () => throw new IOException()),
            StartStep.Required("Player", () => ++tries == 1 ? throw new IOException() : Task.CompletedTask, loaded: 1));

        Assert.Equal(["The step \"Film\" of the start has failed.", "Film", "The step \"Player\" of the start has failed.", "told", "Player", "bar 1"], _story);
    }

    [Fact]
    public void A_step_that_cannot_be_repeated_ends_the_start() =>
        Assert.Throws<IOException>(() => Run(StartStep.Local("Economy", () => throw new IOException())));

    void Run(params StartStep[] steps) => _loop.Run(() => new StartRunner(loaded => _story.Add($"bar {loaded}"), Tell).Run(steps, default));

    Task Tell(Exception failure, CancellationToken over)
    {
        _story.Add("told");
        return Task.CompletedTask;
    }
}
