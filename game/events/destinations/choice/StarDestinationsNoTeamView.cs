/*
 * Builds a fixed popup with a notice and two buttons, which its controller ties to founding and
 * finding a team.
 */
namespace Wendlow;

/// Says that far places are for teams.
public sealed class StarDestinationsNoTeamView : DOTweenViewPopupAnimation
{
    /// <summary>
    /// The buttons can be used here because property initializers run before the constructor's
    /// body.
    /// </summary>
    public StarDestinationsNoTeamView() => Popup = new(Terms.Get("StarDestinations/Title"))
    {
        Ribbon = { Tone = Hues.Event },
        Children =
        [
            new Emptiness(Icons.Team, Terms.Get("StarDestinations/NoTeam"), Terms.Get("StarDestinations/NeedsTeam")),
            new Row(Gaps.M) { Children = [CreateTeamButton, JoinTeamButton] },
        ],
    };

    public Button CloseButton => Popup.Close;
    public PushButton CreateTeamButton { get; } = new(Terms.Get("TeamEvents/CreateTeam"), Hues.Info) { Grow = 1 };
    public PushButton JoinTeamButton { get; } = new(Terms.Get("TeamEvents/FindTeam")) { Grow = 1 };
}
