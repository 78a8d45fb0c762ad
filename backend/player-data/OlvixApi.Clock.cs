namespace Olvix;

partial class OlvixApi
{
    const float ClockRetryPause = 5;

    /// For everything that has a beginning or an end, in UTC. Whoever sets the computer's clock back wins no time.
    public static DateTime AssumedBackendTime => Own.Value.Clock is var (time, fetchedAt) ? time.AddSeconds(Game.RealTime - fetchedAt) : DeviceClock.Utc;

    /// Sets the clock by the answer, if the service gives one.
    public static async Task<TimeResult?> GetBackendTime(bool insist = false)
    {
        var request = Using("GET", Request<TimeResult>.BuildBaseRequest("time"));
        request.Insist = insist;
        var reply = await SendRequest(request);
        if (reply is { Success: true, Data: { } time })
            Own.Value.Clock = (DateTime.UnixEpoch.AddSeconds(time.TimeUtc), Game.RealTime);
        return reply.Data;
    }

    static async Task StartClock()
    {
        await GetBackendTime(insist: true);
        if (Own.Value.Clock == null)
            throw new ServiceException("The service does not tell the time.");
        App.Woke -= Woke;
        App.Woke += Woke;
    }

    static void Woke() => AskAfterSleep().Forget();

    /// Our counter stood still while the computer slept, and stays behind until the service answers: the computer's clock is the player's to set.
    static async Task AskAfterSleep()
    {
        var own = Own.Value;
        var stale = own.Clock;
        while (own.Clock == stale)
        {
            try
            {
                await GetBackendTime();
            }
            catch (ServiceException e)
            {
                Log.Warning($"The time is asked for again soon. {e.Message}");
            }
            if (own.Clock == stale)
                await Game.Seconds(ClockRetryPause, Game.RunToken, Clock.Real);
        }
    }
}

public sealed class TimeResult
{
    /// Unix seconds.
    public long TimeUtc { get; set; }
}
