namespace Vistrel;

/// Where a node stands among its brothers.
public static class NodeExtension
{
    /// Counts only those before it that are active; −1 without a parent.
    public static int GetActiveSiblingIndex(this Node? node) => node?.Parent?.Children.Take(node.Index).Count(other => other.Active) ?? -1;
}
