namespace Olvix;

/// The documents that were found, with the members that were asked for.
public sealed class FindResults<T>
{
    public List<T>? Items { get; set; }
}
