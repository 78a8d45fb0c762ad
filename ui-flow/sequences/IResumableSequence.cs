namespace Vistrel;

/// A sequence that can go on in the middle.
public interface IResumableSequence
{
    /// Returns the index at which it stopped.
    Task<int> Run(int stepIndex, CancellationToken token);
}
