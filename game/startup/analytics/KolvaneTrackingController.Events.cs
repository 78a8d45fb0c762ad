/*
 * Reports the beginning and the end of timed events. Both public methods go through `SendPeriod`,
 * which builds the common keys and takes the event's own ones from a callback that is given the
 * feature's type name.
 */
namespace Wendlow;

/// Timed events: when a period begins and when it is over. "Event_Joined" tells of the beginning, whether the player joins or not.
partial class KolvaneTrackingController : IGameEventTrackingListener
{
    static string TeamId => WendlowUserDataManager.Data.TeamId ?? "";

    public void LogGameEventStarted(IFeature? gameEvent, DateTime startedAt, DateTime endedAt) =>
        SendPeriod("Event_Joined", gameEvent, startedAt, endedAt, name => [("Event_Category", name)]);

    /// -1 stands for what is not known here.
    public void LogGameEventEnded(IFeature? gameEvent, DateTime startedAt, DateTime endedAt) => SendPeriod("Event_Ended", gameEvent, startedAt, endedAt,
        _ => [("Final_Position", -1), ("Group_Size", -1), ("Duration", (int)MathF.Round((float)(endedAt - startedAt).TotalHours)), ("Score", -1)]);

    void SendPeriod(string eventName, IFeature? gameEvent, DateTime start, DateTime end, Func<string, (string, object?)[]> own) => Guard.Call(() =>
    {
        // Without a feature or a type name nothing is sent.
        if (gameEvent?.TypeName is not { } name)
            return;
        // The id is hashed from name and start, so both reports of a period share it only if they
        // pass the same start.
        List<(string, object?)> keys =
        [
            ("Name", name), ("Event_Id", $"{name}_{start.ToUnixTimestamp()}".GetStableHashCode()), ("Event_Type", name), ("Progress", 0),
            .. own(name), ("Team_Id", TeamId),
        ];
        // `DateTime.MinValue` stands for an unknown date, and its keys are left out.
        if (start > DateTime.MinValue)
            keys.Add(("Start_Date", start.ToDatabaseFormatString()));
        if (end > DateTime.MinValue)
            keys.AddRange(("End_Date", end.ToDatabaseFormatString()), ("Event_Ends_At", end.ToDatabaseFormatString()));
        Send(eventName, [], [.. keys]);
    });
}
