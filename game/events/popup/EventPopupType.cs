namespace Wendlow;

/// Which page of an event's popup is open.
public enum EventPopupType
{
    None,
    JoinPopup,
    LeaderboardPopup,
}
