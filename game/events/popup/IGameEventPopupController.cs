namespace Wendlow;

/// The popup of an event, a pass or a streak.
public interface IGameEventPopupController
{
    void Init(FeatureContentTuple featureContentTuple);
}
