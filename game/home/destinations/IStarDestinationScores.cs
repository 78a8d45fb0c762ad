namespace Wendlow;

/// What the home screen needs of the bar with the team's score at a far place.
public interface IStarDestinationScores
{
    Task Init(SpecialDestinationConfig destination, HomeViewController home, WendlowTeamData team, TeamGameEvent gameEvent, BackgroundImageCache imageCache);
    Task UpdateScores();

    /// Its timer no longer sends the player home.
    void ClearCallbacks();
}
