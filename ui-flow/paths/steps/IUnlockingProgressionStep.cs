namespace Vistrel;

/// A step that opens once some of its siblings are completed.
public interface IUnlockingProgressionStep : IProgressionStep
{
    int[] UnlockIndices();
}
