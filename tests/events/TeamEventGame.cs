/*
 * Gives the tests of team events their shared steps. Arrive prepares the account, with a team or
 * without, and then starts the game; Leave goes back to the board; Score pays points into the
 * wallet as the event's own item.
 */
using Wendlow;

namespace Tests.Events;

/// The whole game with one of the events that need a team.
public abstract class TeamEventGame<TContent>(Wendlow.Server.Others? others = null) : EventGame<TContent>(others) where TContent : BaseGameEvent
{
    /// <summary>
    /// Throws unless the configuration holds exactly one TContent.
    /// </summary>
    private protected static TContent Content => WendlowManager.EventConfig.EventContent.OfType<TContent>().Single();

    private protected void Arrive(DateTimeOffset time, bool inTeam)
    {
        BeginAtHome();
        GoTo(time);
        ClaimLevels();
        EarnPoints(2000);
        // The team is made before the save, so the game that begins already finds it.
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
}
