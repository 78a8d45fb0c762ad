using LiveOps;
using Tests.Startup;
using Wendlow;

namespace Tests.Teamwork;

/// Two games on one service, which take turns at this process: Ada's machine, and that of her guest Ben. Anybody else plays on Ada's.
public abstract class TwoGames(Wendlow.Server.Others? others = null) : WholeGame(others: others)
{
    readonly Dictionary<string, string> _installations = [];

    private protected Dictionary<string, string> PlayerIds { get; } = [];

    private protected static TeamsManager<WendlowTeamData, WendlowUserData> Teams => WendlowManager.TeamsManager;

    private protected string AdaFounds(bool open)
    {
        Play("Ada");
        return Do(() => Teams.CreateTeam(new() { Name = "Foxes (1st)", Description = "We travel", Public = open }))!.Id!;
    }

    /// The other one's game is saved and closed, and this one's begins.
    private protected void Play(string name)
    {
        if (PlayerIds.Count > 0)
            Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
        Loop.Restart(() => Task.CompletedTask);
        Loop.Step();
        AsGuest = name == "Ben";
        DataKeys.Set(DataKeys.Installation, _installations.GetValueOrDefault(name));
        ChangeDocument(document => document.Username = name);
        _installations[name] = OlvixApi.InstallationID;
        PlayerIds[name] = OlvixApi.PlayerID;
        BeginAtHome();
        // The first start has given the newcomer another name.
        WendlowUserDataManager.UserName = name;
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
    }

    /// Behind the game's back, in the service's own documents.
    private protected void Store(Action<Wendlow.Server.Documents> change) => WaitFor(world => Task.FromResult(world.Documents.Together(() =>
    {
        change(world.Documents);
        return true;
    })));

    private protected T Do<T>(Func<Task<T>> operation)
    {
        var result = default(T)!;
        Loop.Run(async () => result = await operation());
        return result;
    }
}
