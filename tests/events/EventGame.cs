using Tests.Home;
using Wendlow;

namespace Tests.Events;

/// The whole game with events of one type alone, so that no other comes between with its invitation.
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

    /// Joins the event: its popup opens by itself, invites her, and explains the event once she is in it.
    private protected void Accept(string invitation, string rule, string standing)
    {
        SaveAndBegin();
        Player.Tap(invitation);
        Player.WaitFor(rule);
        Player.Tap(Scene.First<HowToPlayView>()!.CloseButton);
        Player.WaitFor(standing);
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Player.Wait(2);
    }
}
