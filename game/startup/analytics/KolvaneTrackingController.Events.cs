namespace Wendlow;

/// Timed events: when the player joins one, and when it is over.
partial class KolvaneTrackingController : IGameEventTrackingListener
{
    static string TeamId => WendlowUserDataManager.Data.TeamId ?? "";

    public void LogGameEventStarted(IFeature? gameEvent, DateTime startedAt, DateTime endedAt) =>
        SendPeriod("Event_Joined", gameEvent, startedAt, endedAt, name => [("Event_Category", name)]);

    public void LogGameEventEnded(IFeature? gameEvent, DateTime startedAt, DateTime endedAt) => SendPeriod("Event_Ended", gameEvent, startedAt, endedAt,
        _ => [("Final_Position", -1), ("Group_Size", -1), ("Duration", (int)MathF.Round((float)(endedAt - startedAt).TotalHours)), ("Score", -1)]);

    /// The same on every machine and at every start, which the runtime's own hash is not.
    internal static int StableHash(string text)
    {
        Span<int> hashes = [5381, 5381];
        for (var i = 0; i < text.Length; i++)
            hashes[i % 2] = (hashes[i % 2] * 33) ^ text[i];
        return hashes[0] + hashes[1] * 0x5D588B65;
    }

    void SendPeriod(string eventName, IFeature? gameEvent, DateTime start, DateTime end, Func<string, (string, object?)[]> own) => Guard.Call(() =>
    {
        if (gameEvent?.TypeName is not { } name)
            return;
        List<(string, object?)> keys =
        [
            ("Name", name), ("Event_Id", StableHash($"{name}_{start.ToUnixTimestamp()}")), ("Event_Type", name), ("Progress", 0),
            .. own(name), ("Team_Id", TeamId),
        ];
        if (start > DateTime.MinValue)
            keys.Add(("Start_Date", start.ToDatabaseFormatString()));
        if (end > DateTime.MinValue)
            keys.AddRange(("End_Date", end.ToDatabaseFormatString()), ("Event_Ends_At", end.ToDatabaseFormatString()));
        Send(eventName, [], [.. keys]);
    });
}
