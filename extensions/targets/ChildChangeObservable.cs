namespace Olvix;

/// Tells the watcher of a node's parent when the node appears or disappears, until it is disposed.
public sealed class ChildChangeObservable : IDisposable
{
    ChildChangeWatcher? _watcher;

    public ChildChangeObservable(Node node)
    {
        Node = node;
        node.ShownSwitched += OnShownSwitched;
    }

    public Node Node { get; }

    public void AssignWatcher(ChildChangeWatcher? watcher) => _watcher = watcher;

    /// False once the node has left the parent that is watched.
    public bool EnsureWatcher() => _watcher != null && _watcher.Node == Node.Parent;

    public void Dispose() => Node.ShownSwitched -= OnShownSwitched;

    void OnShownSwitched()
    {
        if (!EnsureWatcher())
            return;
        if (!Node.Alive)
            _watcher!.OnChildObservableDestroyed(this);
        else if (Node.Shown)
            _watcher!.OnChildObservableEnabled(this);
        else
            _watcher!.OnChildObservableDisabled(this);
    }
}
