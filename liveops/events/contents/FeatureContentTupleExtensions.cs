namespace LiveOps;

/// Asks a running feature for its event, of whichever kind that is.
public static class FeatureContentTupleExtensions
{
    public static GameEvent? GetGameEvent(this FeatureContentTuple tuple) => tuple.FeatureContent switch
    {
        IPVPEventContent content => content.GetGameEvent(tuple.Feature),
        ISoloEventContent content => content.GetGameEvent(tuple.Feature),
        ITeamEventContent content => content.GetGameEvent(tuple.Feature),
        _ => null,
    };

    /// Whether points may be earned for the feature: always, if its content has no events.
    public static bool CanGiveCurrency(this FeatureContentTuple tuple) => tuple.FeatureContent switch
    {
        IPVPEventContent content => content.CanGiveCurrency(content.GetGameEvent(tuple.Feature)),
        ISoloEventContent content => content.CanGiveCurrency(content.GetGameEvent(tuple.Feature)),
        ITeamEventContent content => content.CanGiveCurrency(content.GetGameEvent(tuple.Feature)),
        _ => true,
    };
}
