namespace Wendlow;

/// What stands between the player and an event that is played in teams. The requirement is a number of members.
public enum TeamEventJoinPopupState
{
    NoTeam,
    RequirementNotMet,
    JoinEvent,
    HasJoined,
}
