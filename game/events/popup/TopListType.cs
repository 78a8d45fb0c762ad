namespace Wendlow;

/// Which list the screen of a team's event shows: her own mates, or the teams.
public enum TopListType
{
    MyCrew,
    Race,
}
