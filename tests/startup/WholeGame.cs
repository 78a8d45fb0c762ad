using Tallymar;
using Tests.Service;
using Wendlow;
using Wendlow.Content;

namespace Tests.Startup;

/// For tests that play the game from its start, with a world of its own and without a window.
public abstract class WholeGame : IDisposable
{
    // It comes up beside the game, as it does for players.
    readonly Task<World> _world = Task.Run(() => World.Start());

    protected WholeGame()
    {
        Player = new(Loop);
        Loop.Logged += line =>
        {
            if (line.Level == LogLevel.Error)
                Errors.Add(line);
        };
    }

    private protected GameLoop Loop { get; } = new();
    private protected Player Player { get; }
    private protected List<LogLine> Errors { get; } = [];
    private protected string Database => _world.Result.Database;

    public void Dispose()
    {
        Loop.Dispose();
        Task.Run(async () => await (await _world).DisposeAsync()).Wait();
    }

    private protected void Begin(Func<Task<Connection>> connect) => Loop.Restart(() => FlowMain.Play(() => GameStart.Make(connect)));

    private protected async Task<Connection> Connect() => (await _world).Connection;

    /// From now on no level is celebrated, for tests that gain many points at once and look at something else.
    internal static void ClaimLevels()
    {
        var levels = (TieredCurrencyItemConfig)EconomyManager.Instance.ProgressionCurrencyConfig!;
        levels.ClaimTier(levels.Tiers.Count - 1);
    }

    private protected void WaitFor(Func<World, Task> change) => Loop.Run(() => Game.Outside(Task.Run(async () => await change(await _world))));
}
