namespace LiveOps;

/// What an event is, as its screens and its reminders see it.
public interface IEventContent : IFeatureContent
{
    BaseViewController GetViewController();

    /// Whether the player has nothing more to earn in this period: it is won, lost or over.
    bool Completed(FeatureContentTuple tuple);

    /// What the event says of its prizes. The screens read their own events' lists instead.
    List<BundleItem>? GetEventRewards();

    /// Only players of one segment meet in a group.
    int GetSegment();

    bool GetPushOnStart();
    string? GetPushStartTerm();
    bool GetPushOnEnd();
    string? GetPushEndTerm();

    /// Hours before the end, whatever their sign.
    int GetPushEndInterval();
}
