namespace Vistrel;

/// Something that the game offers at times: an event, an offer, a pass. It is named after the content that it runs.
public interface IFeature : ITypedObject, IEnableConfig
{
    bool GetConditionsEvaluation();
}
