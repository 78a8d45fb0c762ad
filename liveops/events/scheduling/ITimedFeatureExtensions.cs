namespace LiveOps;

/// Event ids. Every game and the service work them out alike, so nobody has to hand them out.
public static class ITimedFeatureExtensions
{
    const int SecondsPerHour = 3600;

    public static long GetId(this ITimedFeature timedFeature, DateTime now) => EventId(timedFeature.TypeName, timedFeature.StartTime(now).ToUnixTimestamp());

    /// The event id of the period that begins at these Unix seconds.
    public static long EventId(string contentId, long start) => contentId.GetSHA256HashCode() ^ (int)(start / SecondsPerHour);
}
