namespace Wendlow;

/// What stands between the player and an event that is played in teams.
public enum TeamEventJoinPopupState
{
    NoTeam,
    RequirementNotMet,
    JoinEvent,
    HasJoined,
}
