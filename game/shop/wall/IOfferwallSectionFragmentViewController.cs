namespace Wendlow;

/// A section whose entries follow from a seed.
public interface IOfferwallSectionFragmentViewController
{
    /// Called before `Load`.
    void SetSeed(int seed);
}
