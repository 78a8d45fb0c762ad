/*
 * Keeps sixteen loops asking for ranking pages while the inherited Measure times the player's own
 * document. The bytes it tells are those of the whole process, so the paging is in them.
 */
namespace Bench.Measurements;

/// A game loads its player while sixteen others page through the ranking without a pause.
sealed class OwnDocumentBesideRankings : OwnDocumentRequest
{
    const int Others = 16;

    public override string Name => "request: own document beside rankings";

    public override Costs Measure()
    {
        using var http = new HttpClient();
        using var over = new CancellationTokenSource();
        var ranking = new RankingRequest();
        var paging = Enumerable.Range(0, Others).Select(game => Task.Run(async () =>
        {
            for (var page = game; !over.IsCancellationRequested; page++) (await http.SendAsync(ranking.Request(page))).Dispose();
        })).ToArray();
        try
        {
            return base.Measure();
        }
        finally
        {
            // The loops look at this between two requests, so they must be awaited before `http`
            // is disposed, even when measuring fails.
            over.Cancel();
            Task.WaitAll(paging);
        }
    }
}
