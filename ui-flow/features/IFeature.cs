namespace Vistrel;

/// Something that the game offers at times: an event, an offer, a pass. It is named after the content that it runs.
public interface IFeature : ITypedObject, IEnableConfig
{
    /// Whether the player meets what it asks for, such as a level.
    bool GetConditionsEvaluation();
}
