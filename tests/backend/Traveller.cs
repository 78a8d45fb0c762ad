using Tests.Service;
using Wendlow;
using Wendlow.Server;

namespace Tests.Backend;

/// Somebody who plays on a machine of her own. Another traveller with the same files is the next start of her game.
sealed class Traveller : IDisposable
{
    readonly World _world;

    public Traveller(World world, string machine = "machine")
    {
        _world = world;
        Files.Data = Path.Combine(world.Folder, machine);
        Loop.Logged += line => Log.Add(line.ToString());
    }

    public GameLoop Loop { get; } = new();
    public List<string> Log { get; } = [];
    public WendlowDataManager Content { get; private set; } = null!;

    public Traveller Start()
    {
        Loop.Run(async () =>
        {
            await OlvixApi.Init<WendlowUserData>(_world.Connection.ForPlayerData());
            Content = new(_world.Connection.ForContent(), 1);
            await WendlowUserDataManager.Init(Content);
        });
        return this;
    }

    public void Play(float seconds)
    {
        var end = Loop.RealTime + seconds;
        Loop.StepUntil(() => Loop.RealTime >= end, seconds + 60);
    }

    /// Closes the window.
    public void Leave()
    {
        App.Quit();
        Loop.StepUntil(() => App.Over);
    }

    /// The name that stands in the world's database.
    public string? StoredName()
    {
        using var documents = new Documents(_world.Database);
        return (string?)documents.Get("player", WendlowUserDataManager.PlayerID)!["Username"];
    }

    public void Dispose() => Loop.Dispose();
}
