namespace LiveOps;

/// An event with others: without a group she is not in it.
public class MultiplayerEventUserData(long eventId = 0) : EventUserData(eventId)
{
    [JsonIgnore] public override bool IsJoined => base.IsJoined && !string.IsNullOrEmpty(GroupId);
}

public sealed class PVPEventUserData(long eventId = 0) : MultiplayerEventUserData(eventId);

public sealed class TeamEventUserData(long eventId = 0) : MultiplayerEventUserData(eventId);
