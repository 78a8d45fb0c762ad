namespace Wendlow.Server;

/// How real players and their teams have done in each kind of event. Their next rivals are measured by it.
sealed class Results(Documents documents)
{
    public const string Collection = "results";

    const int Counted = 3;
    const double Quickest = 0.5, Slowest = 2;

    public History Of(EventGroup group, string owner) => documents.Get(Collection, owner)?[KindOf(group)]?.Deserialize<History>(Json.Plain) ?? new([]);

    /// The median of the last ones in which she took part. Older worlds hold claims of more than anybody can win.
    public double Usual(EventGroup group, string owner, int first, int most)
    {
        var totals = Of(group, owner).Results.Where(it => it.Score > 0 && it.Event != group.EventId).TakeLast(Counted)
            .Select(it => Math.Min(it.Score, most) + it.OfMates).Order().ToList();
        return totals.Count == 0 ? first : (totals[(totals.Count - 1) / 2] + totals[totals.Count / 2]) / 2.0;
    }

    /// What the times of her next race are multiplied by: less after a win, more after a loss. One that she left before any rival had finished is neither.
    public double Tempo(EventGroup group, string owner, int goal)
    {
        var history = Of(group, owner);
        if (history.Results is not [.., var last])
            return history.Tempo;
        var won = last.Score >= goal && last.Updated <= last.FirstFinish;
        return won ? Math.Max(history.Tempo * 2 / 3, Quickest) : last.FirstFinish < group.Made ? Math.Min(history.Tempo * 4 / 3, Slowest) : history.Tempo;
    }

    public void Begin(EventGroup group, string owner, long ofMates = 0, long firstFinish = 0, double tempo = 1)
    {
        var earlier = Of(group, owner).Results.Where(it => it.Score > 0 && it.Event != group.EventId).TakeLast(Counted);
        Put(group, owner, new([.. earlier, new(group.EventId, 0, 0, ofMates, firstFinish)], tempo));
    }

    public void Note(EventGroup group, EventRow row)
    {
        if (Of(group, row.Owner) is not { Results: [.., var last] } history || last.Event != group.EventId)
            return;
        history.Results[^1] = last with { Score = row.Score, Updated = row.Updated };
        Put(group, row.Owner, history);
    }

    static string KindOf(EventGroup group) => group.Content ?? group.Kind.ToString();

    void Put(EventGroup group, string owner, History history)
    {
        var all = documents.Get(Collection, owner) ?? [];
        all[KindOf(group)] = JsonSerializer.SerializeToNode(history, Json.Plain);
        documents.Put(Collection, owner, all);
    }

    /// The oldest first.
    public sealed record History(List<Result> Results, double Tempo = 1);

    /// `OfMates` is what simulated members have added, `FirstFinish` when the quickest rival was at the goal.
    public sealed record Result(long Event, long Score, long Updated, long OfMates, long FirstFinish);
}
