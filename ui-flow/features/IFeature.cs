namespace Vistrel;

/// Something that the game offers at times: an event, an offer, a pass.
public interface IFeature : ITypedObject
{
    bool IsEnabled { get; }
}
