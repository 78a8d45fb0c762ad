namespace Wendlow;

/// Lets a step point at a part of a screen that is on show. It asks each time, since views come and go with their cities.
public sealed class NodeViewLoader(Func<Node?> find) : ViewLoader
{
    protected override bool IsValid() => false;

    protected override Node? Obtain<T>() => find();
}
