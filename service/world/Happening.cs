namespace Wendlow.Server;

/// Something that is going to happen. `Person` is the simulated player who does it, `Player` whom it concerns.
sealed record Happening(long Due, Occasion What, string? Team = null, string? Person = null, string? Player = null, string? Detail = null);

/// The numbers are stored: only ever append.
enum Occasion
{
    Growth,
    Acceptance,
    Withdrawal,
    SmallTalk,
    Greeting,
    Cheer,
    Thanks,
    DiceWanted,
    DiceGiven,
    PassReward,
    RaidChance,
    Revenge,
    RaidSeen,
    LifebuoyGrown,
    FriendArrives,
    SeasonEnd,
    Settling,
    Hello,
}

/// What becomes of a happening after days in which the service did not run. Nobody wants fifty lines after a holiday.
enum WhenOverdue
{
    Dropped,

    /// For what plans its own next time: it goes on from the last days.
    Resumed,

    /// For what somebody waits for.
    Kept,
}
