namespace Olvix;

/// The two ways of asking a service again. Each attempt is packed anew, off the main thread.
static class Exchange
{
    /// Seconds of real time: most troubles of a line are over after a second.
    public const float Pause = 1;

    const string NoConnection = "API-E31";

    /// For what the game can do without: the second failure ends the matter.
    public static async Task<WebReply> AskTwice(Func<WebCall> pack, CancellationToken token = default, bool retry = false)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(Game.RunToken, token);
        var call = await Game.Outside(Task.Run(pack));
        var reply = await Web.Send(call, end.Token);
        if (reply.Ok)
            return reply;
        if (retry)
        {
            Log.Error($"Still error from {call.Address} after retrying: {reply.Error}");
            return reply;
        }
        Log.Info($"Error from {call.Address}, retrying in {Pause * 1000}ms: {reply.Error}");
        await Game.Seconds(Pause, end.Token, Clock.Real);
        return await AskTwice(pack, end.Token, retry: true);
    }

    /// For what the game cannot go on without: until there is an answer, the player is told why nothing happens.
    public static async Task<WebReply> Insist(Func<WebCall> pack, CancellationToken token = default)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(Game.RunToken, token);
        WebReply? reply = null;
        await SystemMonitoring.TryWithRetry(async () =>
        {
            reply = await Web.Send(await Game.Outside(Task.Run(pack)), end.Token);
            if (reply.Error is { } error)
                throw new ServiceException(error);
        }, NoConnection, network: true, token: end.Token);
        return reply!;
    }
}
