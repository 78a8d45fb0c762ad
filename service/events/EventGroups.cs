namespace Wendlow.Server;

/// Where groups and their rows are stored.
sealed class EventGroups(Documents documents)
{
    public const string Groups = "groups";
    public const string Entries = "entries";

    readonly Shelf<EventGroup> _groups = new(documents, Groups, Json.Sparse);
    readonly Shelf<EventRow> _rows = new(documents, Entries, Json.Sparse);

    public EventGroup? Get(string? id) => id == null ? null : _groups.Get(id);

    public EventRow? RowOf(EventGroup group, string? owner) => _rows.Get(Key(group.Id, owner));

    public List<EventGroup> OfEvent(long eventId) => [.. _groups.Meeting(nameof(EventGroup.EventId), eventId).OrderBy(it => it.Made)];

    public List<EventRow> RowsIn(EventGroup group) => _rows.Having(nameof(EventRow.Group), group.Id);

    public List<EventRow> RowsOf(string owner) => _rows.Having(nameof(EventRow.Owner), owner);

    public void Put(EventGroup group) => _groups.Put(group.Id, group);

    public void Put(EventRow row) => _rows.Put(Key(row.Group, row.Owner), row);

    /// The group goes with its last real player or team: nobody would look at it any more.
    public void Remove(EventRow row)
    {
        Delete(row);
        if (Get(row.Group) is { } group && RowsIn(group).TrueForAll(it => it.IsRival))
            Delete(group);
    }

    public void ForgetExpired(long now)
    {
        foreach (var group in _groups.Meeting(nameof(EventGroup.Expires), $"$lt {now}"))
            Delete(group);
    }

    /// Her teams keep the points that she brought, without her name.
    public void ForgetPlayer(string player)
    {
        RowsOf(player).ForEach(Remove);
        // Not by a pattern, which has a time limit that a busy machine misses.
        foreach (var row in _groups.Meeting(nameof(EventGroup.OfTeams), true).SelectMany(RowsIn))
            if (row.Shares?.Remove(player) == true)
            {
                row.Brought?.Remove(player);
                Put(row);
            }
    }

    static string Key(string group, string? owner) => $"{owner}:{group}";

    void Delete(EventRow row) => _rows.Delete(Key(row.Group, row.Owner));

    void Delete(EventGroup group)
    {
        RowsIn(group).ForEach(Delete);
        _groups.Delete(group.Id);
    }
}
