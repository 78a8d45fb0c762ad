namespace Olvix;

/// How many documents were changed.
public sealed class UpdateCountResults
{
    public int UpdateCount { get; set; }
}
