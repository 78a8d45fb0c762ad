namespace Vistrel;

/// A step that brings a scripted sequence along.
public interface ISequenceProgressionStep : IProgressionStep
{
    ISequenceStep Sequence();
}
