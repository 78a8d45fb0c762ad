namespace Wendlow;

/// A section whose entries follow from a seed.
public interface IOfferwallSectionFragmentViewController
{
    /// Comes before `Load`.
    void SetSeed(int seed);
}
