using System.Text;

namespace Olvix;

/// Asks a service again when the first attempt fails: most troubles of a line are over after a second.
static class Exchange
{
    const string NoConnection = "API-E31";
    const int Pause = 1000;

    /// Each attempt is packed anew, off the main thread. Whoever insists gets on only with an answer: as long as there is silence the player
    /// is told why nothing happens, and the question is repeated. An answer that reports an error is one, and ends the matter.
    public static async Task<WebReply> Ask(Func<WebCall> pack, bool insist = false, CancellationToken token = default)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(Game.RunToken, token);
        for (var attempt = 1; ; attempt++)
        {
            var call = await Game.Outside(Task.Run(pack));
            var reply = await Web.Send(call, end.Token);
            if (reply.Ok)
                return reply;
            if (attempt == 1)
                Log.Info($"Error from {call.Address}, retrying in {Pause}ms: {reply.Error}");
            else if (insist && reply.Status == 0 && SystemMonitoring.OnStatusReceived != null)
                await SystemMonitoring.ReportStatus(NoConnection, true, reply.Error!).WaitAsync(end.Token);
            else
            {
                Log.Error($"Still error from {call.Address} after retrying: {reply.Error}");
                return reply;
            }
            await Game.Delay(Pause, end.Token, Clock.Real);
        }
    }

    public static (string, string) Coded(string header, string value) => (header, Convert.ToBase64String(Encoding.UTF8.GetBytes(value)));

    public static string UserAgent => $"{KolvaneUtils.Platform}/{App.Name}/{App.Version} - gzip";
}
