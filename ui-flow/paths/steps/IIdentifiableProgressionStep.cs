namespace Vistrel;

/// A step that is stored by a name of its own, so that it is found again when its siblings have changed places.
public interface IIdentifiableProgressionStep : IProgressionStep
{
    string ID { get; }
}
