namespace Wendlow;

/// The question of the day, as a feature: while it runs and is unlocked, the question stands on the board.
/// Nobody joins it and it has no popup that comes by itself, so it is no `PeriodicGameEvent`.
public sealed class DailyStreakEventContent : BaseGameEvent, IActivatedFeatureContent, IFeature, IUnlockableFeature
{
    const int GroupSize = 10;

    bool _isActive;

    // A catalogue may name these. The streak itself does without them: its screen knows the board, and its track pays.
    public string CollectClaimPref { get; set; } = "";
    public BoardViewController? BoardViewController { get; set; }
    public BundleLineItem? Reward { get; set; }

    public bool IsActive => _isActive && IsUnlocked;
    public bool IsEnabled => Enabled;
    public string? UnlockItemType => UnlockRequirementItemConfig?.TypeName;

    public static bool RunsIn(EventFeatureController events) =>
        events.GetActiveFeatures().Select(tuple => tuple.FeatureContent).OfType<DailyStreakEventContent>().FirstOrDefault() is { IsActive: true };

    public override bool Completed(FeatureContentTuple tuple) =>
        EconomyManager.Current != null && tuple.Feature is ITimedFeature timed && timed.EndTime(OlvixApi.AssumedBackendTime) < OlvixApi.AssumedBackendTime;

    public bool GetConditionsEvaluation() => true;

    public void Activate(IFeature feature) { }

    public void Deactivate(long timestamp) { }

    public void StartSession(IFeature feature) => _isActive = true;

    public void EndSession(IFeature feature) => _isActive = false;

    /// Only its id says anything: nobody joins it, so there is no group.
    public GameEvent GetGameEvent(long timestamp) =>
        new() { Id = ITimedFeatureExtensions.EventId(ContentId, timestamp), GroupSize = GroupSize, Type = EventType.Team };

    public GameEvent? GetGameEvent(IFeature? feature) =>
        feature is IPeriodConfig period ? GetGameEvent(period.StartTime(OlvixApi.AssumedBackendTime).ToUnixTimestamp()) : null;
}
