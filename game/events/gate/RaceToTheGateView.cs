/*
 * Builds the two pages of the popup, one to join the race and one with the standings while it
 * runs. Each page has its own countdown.
 */
namespace Wendlow;

/// Invites to the race to the gate, and shows who is ahead in it.
public sealed class RaceToTheGateView : GameEventPopupBaseView, IExplainedEventView
{
    public RaceToTheGateView(ItemVisualsHandle rewardVisuals) : base(() => new RaceToTheGatePlayerItemView(rewardVisuals))
    {
        // The button and the timers have to exist before EventPopup is called, because the pages
        // take them as they are at that moment.
        JoinButton = new PushButton(Terms.Get("Gate/Join"));
        JoinTimerText = new();
        TimerText = new();
        var invitation = new Label { Text = Terms.Get("Gate/Invitation"), Style = Fonts.Body, Align = Align.Center, Wrap = true };
        var hint = new Label { Text = Terms.Get("Gate/Hint"), Style = Fonts.Small, Align = Align.Center, Wrap = true };
        Popup = EventPopup(Terms.Get("Gate/Title"),
            joinPage: [new GatePicture(440), Countdown(JoinTimerText), invitation, JoinButton],
            leaderboardPage: [new Banner(new GatePicture(240), new GatePicture(440)), Countdown(TimerText), Standings, hint]);
        InfoButton = AddInfoButton();
    }

    public VistrelButton InfoButton { get; }
}
