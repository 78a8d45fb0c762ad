namespace Wendlow.Server;

/// All that is going to happen, in its order. An entry is handled with its own time as "now" and may write the next. Use it inside a transaction.
sealed class Agenda(Documents documents, TimeProvider clock, Action<string> log)
{
    public const string Collection = "agenda";

    /// Of one kind, for one player. Eight requests for dice with five answers each are the most that somebody honest brings about.
    const int MostReactions = 40;

    const long Patience = 3 * Seconds.Day, Resumption = 2 * Seconds.Day;

    readonly Shelf<Happening> _entries = new(documents, Collection);
    readonly Dictionary<Occasion, (Action<Happening, Luck> Handle, WhenOverdue Overdue)> _handlers = [];
    long? _handled;

    /// The world's own number, from which all luck follows.
    public long Seed { get; set; }

    public long NextDue { get; private set; }

    public long Now => _handled ?? clock.GetUtcNow().ToUnixTimeSeconds();

    public Luck LuckFor(string occasion) => new(Seed + Now, occasion);

    public void On(Occasion what, Action<Happening, Luck> handle, WhenOverdue overdue = WhenOverdue.Dropped) => _handlers.Add(what, (handle, overdue));

    public void Plan(Happening happening)
    {
        _entries.Put(Key(happening), happening);
        NextDue = Math.Min(NextDue, happening.Due);
    }

    /// Plans what others do because of a player. Too much of it falls away, since everybody's next call waits until all that is due has happened.
    public void React(Happening reaction)
    {
        var search = new Search(Collection);
        search.Is(nameof(Happening.Player), reaction.Player!);
        if (_entries.Find(search).Count(it => it.What == reaction.What) < MostReactions)
            Plan(reaction);
    }

    public void Cancel(string team, params Occasion[] except)
    {
        var search = new Search(Collection);
        search.Is(nameof(Happening.Team), team);
        foreach (var happening in _entries.Find(search).Where(it => !except.Contains(it.What)))
            _entries.Delete(Key(happening));
    }

    public void RunUntil(long now)
    {
        NextDue = 0;
        Happening? next;
        while ((next = First()) != null && next.Due <= now)
        {
            _entries.Delete(Key(next));
            var (handle, overdue) = _handlers[next.What];
            var luck = new Luck(Seed + next.Due, $"{next.What}{next.Person}");
            if (next.Due >= now - Patience || overdue == WhenOverdue.Kept)
                Handle(next, handle, luck);
            else if (overdue == WhenOverdue.Resumed)
                Plan(next with { Due = now - Resumption + luck.Between(0, 6 * Seconds.Hour) });
        }
        NextDue = next?.Due ?? long.MaxValue;
    }

    // The ids sort by time, so the next one is found without an index of its own.
    static string Key(Happening it) => $"{it.Due:D12} {it.What} {it.Team} {it.Person} {it.Player} {it.Detail}";

    Happening? First()
    {
        var search = new Search(Collection) { Limit = 1 };
        search.SortBy("_id", descending: false);
        return _entries.Find(search).FirstOrDefault();
    }

    /// One happening that fails must not stop the world for ever. Where the storage fails, all is tried again.
    void Handle(Happening happening, Action<Happening, Luck> handle, Luck luck)
    {
        _handled = happening.Due;
        try
        {
            handle(happening, luck);
        }
        catch (Exception e) when (DatabaseErrors.FaultOf(e) == null)
        {
            log($"{happening.What} did not happen: {e}");
        }
        finally
        {
            _handled = null;
        }
    }
}
