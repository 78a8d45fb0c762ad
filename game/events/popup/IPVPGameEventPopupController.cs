namespace Wendlow;

/// The popup of an event that the player joins. It may open by itself, and can show a period that is over.
public interface IPVPGameEventPopupController : IGameEventPopupController
{
    void Init(IFeatureContent featureContent, GameEvent gameEvent);
}
