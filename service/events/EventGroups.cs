namespace Wendlow.Server;

/// Where groups and their rows are stored.
sealed class EventGroups(Documents documents)
{
    public const string Groups = "groups";
    public const string Entries = "entries";

    public EventGroup? Get(string? id) => id == null ? null : documents.Get(Groups, id)?.Deserialize<EventGroup>(Json.Plain);

    public EventRow? RowOf(EventGroup group, string? owner) => documents.Get(Entries, Key(group.Id, owner))?.Deserialize<EventRow>(Json.Plain);

    /// The oldest first.
    public List<EventGroup> OfEvent(long eventId) => [.. Meeting<EventGroup>(Groups, nameof(EventGroup.EventId), eventId).OrderBy(it => it.Made)];

    public List<EventRow> RowsIn(EventGroup group) => Having<EventRow>(Entries, nameof(EventRow.Group), group.Id);

    /// In all events that are still remembered.
    public List<EventRow> RowsOf(string owner) => Having<EventRow>(Entries, nameof(EventRow.Owner), owner);

    public void Put(EventGroup group) => documents.Put(Groups, group.Id, Write(group));

    public void Put(EventRow row) => documents.Put(Entries, Key(row.Group, row.Owner), Write(row));

    /// A group in which only rivals are left has nobody to look at it.
    public void Remove(EventRow row)
    {
        Delete(row);
        if (Get(row.Group) is { } group && RowsIn(group).TrueForAll(it => it.IsRival)) Delete(group);
    }

    public void ForgetExpired(long now)
    {
        foreach (var group in Meeting<EventGroup>(Groups, nameof(EventGroup.Expires), $"$lt {now}")) Delete(group);
    }

    /// Her teams keep the points that she brought, without her name.
    public void ForgetPlayer(string player)
    {
        RowsOf(player).ForEach(Remove);
        foreach (var row in Meeting<EventRow>(Entries, nameof(EventRow.Shares), $"$regex {player}"))
            if (row.Shares!.Remove(player))
                Put(row);
    }

    static string Key(string group, string? owner) => $"{owner}:{group}";

    static JsonObject Write<T>(T record) => JsonSerializer.SerializeToNode(record, Json.Sparse)!.AsObject();

    void Delete(EventRow row) => documents.Delete(Entries, Key(row.Group, row.Owner));

    void Delete(EventGroup group)
    {
        RowsIn(group).ForEach(Delete);
        documents.Delete(Groups, group.Id);
    }

    List<T> Having<T>(string collection, string field, string id) => Find<T>(collection, search => search.Is(field, id));

    List<T> Meeting<T>(string collection, string field, object criterion) =>
        Find<T>(collection, search => search.Meets(field, JsonSerializer.SerializeToElement(criterion)));

    List<T> Find<T>(string collection, Action<Search> ask)
    {
        var search = new Search(collection);
        ask(search);
        return documents.Find(search).ConvertAll(it => it.Deserialize<T>(Json.Plain)!);
    }
}
