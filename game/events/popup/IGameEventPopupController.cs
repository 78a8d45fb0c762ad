namespace Wendlow;

/// The popup of an event, a pass or a streak.
public interface IGameEventPopupController
{
    /// For the period that runs now.
    void Init(FeatureContentTuple featureContentTuple);
}
