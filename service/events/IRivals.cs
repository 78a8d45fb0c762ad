namespace Wendlow.Server;

/// The simulated players' side of events: the one place where they enter a group, and where their scores come from.
interface IRivals
{
    /// The rivals of a new group. The row of its `founder` is stored after theirs: it may get a plan too, for the simulated members of a team.
    /// `keptSeats` of them must not join before the group's `SeatsKeptUntil`. At a far place they are the other teams of the whole event.
    /// `friendsMayCome` is also true of friends who pause: then the rivals have to suit more than the founder.
    IEnumerable<EventRow> Fill(EventGroup group, EventRow founder, int keptSeats, bool friendsMayCome);

    /// A real player or team takes a seat in a group that is there already. The row may get a plan, like a founder's.
    void Welcome(EventGroup group, EventRow row);

    /// The score of a real player or team has changed.
    void Note(EventGroup group, EventRow row);

    /// A copy of a row that has a plan, with what that has come to at this time. The time is never later than the group's end.
    EventRow Play(EventGroup group, EventRow row, long time);
}
