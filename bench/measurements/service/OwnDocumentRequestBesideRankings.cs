namespace Bench.Measurements;

/// Everybody loads their document while others scroll through the ranking without a pause. The bytes include theirs.
sealed class OwnDocumentRequestBesideRankings : OwnDocumentRequest
{
    const int Readers = 16;

    public override string Name => "request: own document beside rankings";

    public override Costs Measure()
    {
        using var http = new HttpClient();
        using var done = new CancellationTokenSource();
        var pages = new RankingRequest();
        var readers = Enumerable.Range(0, Readers).Select(reader => Task.Run(async () =>
        {
            for (var page = reader * 7; !done.IsCancellationRequested; page++)
                (await http.SendAsync(pages.Request(page))).Dispose();
        })).ToArray();
        var costs = base.Measure();
        done.Cancel();
        Task.WaitAll(readers);
        return costs;
    }
}
