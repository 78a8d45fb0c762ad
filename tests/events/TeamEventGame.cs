using Tests.Backend;
using Wendlow;
using Line = Tests.Backend.Line;

namespace Tests.Events;

/// The whole game with one of the events that need a team.
public abstract class TeamEventGame<TContent>(Wendlow.Server.Others? others = null) : EventGame<TContent>(others) where TContent : BaseGameEvent
{
    private protected static TContent Content => WendlowManager.EventConfig.EventContent.OfType<TContent>().Single();

    private protected void Arrive(DateTimeOffset time, bool inTeam)
    {
        BeginAtHome();
        GoTo(time);
        ClaimLevels();
        EarnPoints(2000);
        if (inTeam)
            Loop.Run(() => WendlowManager.TeamsManager.CreateTeam(new() { Name = "Foxes", Description = "We travel", Public = true }));
        SaveAndBegin();
    }

    private protected void Leave()
    {
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Player.Wait(2);
    }

    private protected void Score(int points)
    {
        Wallet.Economy.AddItem(Content.Create(points));
        Loop.StepUntil(() => !Loop.WorksOutside);
    }

    /// The game begins anew, on a line that loses the calls for standings for which `lost` says so.
    private protected Line BeginOnBadLine(Func<bool> lost)
    {
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
        Line line = null!;
        WaitFor(world => Task.FromResult(line = new(world) { Faults = call => call.Contains("pvp-get-group") && lost() ? Fault.CallIsLost : Fault.None }));
        ExpectError("pvp-get-group");
        Begin(async () => await Connect() with { Address = line.Address });
        Loop.Step();
        return line;
    }
}
