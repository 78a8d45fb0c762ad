namespace Wendlow;

/// A least and a greatest value, each of which counts only when it is in use.
readonly record struct OptionalBounds(bool UseMin, int Min, bool UseMax, int Max)
{
    public bool Contains(long value) => (!UseMin || value >= Min) && (!UseMax || value <= Max);
}
