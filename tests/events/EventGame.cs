using Tests.Backend;
using Tests.Home;
using Wendlow;
using Line = Tests.Backend.Line;

namespace Tests.Events;

/// The whole game with one of the weekly events, so that no other comes between with its invitation.
public abstract class EventGame<TContent>(Wendlow.Server.Others? others = null) : HomeGame(others) where TContent : BaseGameEvent
{
    private protected override bool MeetsPasses => false;

    private protected override bool Meets(BaseGameEvent content) => content is TContent;

    private protected void GoTo(DateTimeOffset time)
    {
        WaitFor(world => Task.FromResult(world.Clock.Offset = time - DateTimeOffset.UtcNow));
        Loop.Run(() => OlvixApi.GetBackendTime());
        // The home screen hears of what has ended, and asks for its standings.
        Player.Wait(0.5f);
        Loop.StepUntil(() => !Loop.WorksOutside);
        // She has just seen the day's offers, which would come before the event.
        Preferences.Player.Set(AutoPopupManager.LastSeenOfferCarouselKey, $"{time.ToUnixTimeSeconds()}");
        Preferences.Player.Save();
    }

    /// The game begins anew, on a line that loses the calls of one endpoint for which `lost` says so.
    private protected Line BeginOnBadLine(Func<bool> lost, string endpoint = "pvp-get-group")
    {
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
        Line line = null!;
        WaitFor(world => Task.FromResult(line = new(world) { Faults = call => call.Contains(endpoint) && lost() ? Fault.CallIsLost : Fault.None }));
        ExpectError(endpoint);
        Begin(async () => await Connect() with { Address = line.Address });
        Loop.Step();
        return line;
    }
}
