namespace LiveOps;

/// Who stands in an event's group: players, the player alone, or teams.
public enum EventType
{
    PVP = 1,
    Solo = 2,
    Team = 3,
}
