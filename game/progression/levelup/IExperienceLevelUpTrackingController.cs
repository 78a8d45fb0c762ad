namespace Wendlow;

/// Whoever keeps statistics of the levels.
public interface IExperienceLevelUpTrackingController
{
    void OnLevelUp();
}
