using Tests.Service;
using Wendlow;
using Wendlow.Content;
using Wendlow.Server;

namespace Tests.Backend;

/// Somebody who plays on a machine of her own, without screens: tests call the clients of the service themselves.
/// Another traveller with the same machine is the next start of her game.
sealed class Traveller : IDisposable
{
    readonly World _world;
    readonly Connection _connection;

    public Traveller(World world, Line? line = null, string machine = "machine")
    {
        _world = world;
        _connection = line == null ? world.Connection : world.Connection with { Address = line.Address };
        Files.Data = Path.Combine(world.Folder, machine);
        Files.Cache = Path.Combine(world.Folder, machine, "cache");
        Content = new(_connection.Adopt().ForContent());
    }

    public GameLoop Loop { get; } = new();
    public WendlowDataManager Content { get; }

    public Traveller Start()
    {
        Loop.Run(async () =>
        {
            await _connection.InitPlayerData();
            WendlowManager.DataManager = Content;
            WendlowManager.UserDataManager = new();
            await WendlowUserDataManager.Init(Content);
        });
        return this;
    }

    public void Play(float seconds)
    {
        var end = Loop.RealTime + seconds;
        Loop.StepUntil(() => Loop.RealTime >= end, seconds + 60);
        // A call that has begun takes as long as the machine needs.
        Loop.StepUntil(() => !Loop.WorksOutside);
    }

    /// The game goes on while `work` happens outside it.
    public void WaitFor(Func<Task> work) => Loop.Run(() => Game.Outside(Task.Run(work)));

    /// Closes the window.
    public void Leave()
    {
        App.Quit();
        Loop.StepUntil(() => App.Over);
    }

    /// The name that stands in the world's database.
    public string? StoredName(string? player = null)
    {
        using var documents = new Documents(_world.Database);
        return (string?)documents.Get("player", player ?? WendlowUserDataManager.PlayerID)!["Username"];
    }

    public void Dispose() => Loop.Dispose();
}
