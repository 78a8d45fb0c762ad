namespace LiveOps;

/// Stored by number: only ever append.
public enum TeamChatMessageType
{
    None,
    Message,

    /// Asks the mates for dice.
    Request,
    LeftTeam,
    JoinedTeam,
    JoinRequest,
    JoinRequestDeclined,
    JoinRequestAccepted,
    Kicked,
    Promoted,
    Demoted,
    PassReward,
    TeamReward,
}
