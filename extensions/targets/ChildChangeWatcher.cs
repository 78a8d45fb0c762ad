namespace Olvix;

/// Tells when a direct child of a node comes, goes, appears or disappears, until it is disposed. It is no node, so it is no child itself.
public sealed class ChildChangeWatcher : IDisposable
{
    readonly Node _node;
    readonly BoolStateChanger? _hasActiveChildrenStateChanger;
    readonly HashSet<Node> _observed = [];
    bool _disposed;

    /// The state changer is on while any child is shown.
    public ChildChangeWatcher(Node node, BoolStateChanger? hasActiveChildrenStateChanger = null)
    {
        _node = node;
        _hasActiveChildrenStateChanger = hasActiveChildrenStateChanger;
        node.ChildListChanged += OnChildListChanged;
        node.ShownSwitched += OnShownSwitched;
        AttachChildObservables();
        OnShownSwitched();
    }

    public Action? OnTransformChildrenChangedAction { get; set; }
    public TemporaryMoveTargetHandler? Owner { get; init; }

    public void AttachChildObservables()
    {
        if (_disposed)
            return;
        RemoveStaleObservables();
        foreach (var child in _node.Children)
            if (_observed.Add(child))
                child.ShownSwitched += NotifyChildrenChanged;
    }

    /// Stops listening to those that are no children any more.
    public void RemoveStaleObservables()
    {
        foreach (var stale in _observed.Where(child => _disposed || child.Parent != _node).ToArray())
        {
            stale.ShownSwitched -= NotifyChildrenChanged;
            _observed.Remove(stale);
        }
    }

    public void NotifyChildrenChanged()
    {
        if (_disposed || !_node.Alive)
            return;
        UpdateHasActiveChildrenState();
        Owner?.OnWatchedTransformChildrenChanged(_node);
        Guard.CallAll(OnTransformChildrenChangedAction);
    }

    /// The look may hide the node itself, so it moves on something that stays.
    public void UpdateHasActiveChildrenState() =>
        _hasActiveChildrenStateChanger?.SetStateAnimated(_node.Shown && _node.Children.Any(child => child is { Active: true, Alive: true }), Scene.Kept);

    public void Dispose()
    {
        _disposed = true;
        _node.ChildListChanged -= OnChildListChanged;
        _node.ShownSwitched -= OnShownSwitched;
        RemoveStaleObservables();
    }

    void OnChildListChanged()
    {
        AttachChildObservables();
        NotifyChildrenChanged();
    }

    void OnShownSwitched()
    {
        if (_node.Shown)
            UpdateHasActiveChildrenState();
    }
}
