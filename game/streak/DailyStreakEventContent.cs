namespace Wendlow;

/// The question of the day, as a feature: while it runs and is unlocked, the question stands on the board.
public sealed class DailyStreakEventContent : BaseGameEvent, IActivatedFeatureContent
{
    public bool IsActive { get; private set; }

    public void Activate(IFeature feature) { }

    public void Deactivate(long timestamp) { }

    public void StartSession(IFeature feature) => IsActive = true;

    public void EndSession(IFeature feature) => IsActive = false;
}
