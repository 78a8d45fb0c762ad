namespace Olvix;

/// How many documents were changed.
public class UpdateCountResults
{
    public int UpdateCount { get; set; }
}

public sealed class PushResults : UpdateCountResults;

public sealed class PullResults : UpdateCountResults;
