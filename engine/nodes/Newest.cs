namespace Engine;

/// Of several things that a node has begun, only the newest may still change it.
public sealed class Newest
{
    int _begun;

    /// What it returns tells at any time whether this one still may: nothing newer has begun, and the node is there.
    public Func<bool> Begin(Node owner)
    {
        var mine = ++_begun;
        return () => mine == _begun && owner.Alive;
    }
}
