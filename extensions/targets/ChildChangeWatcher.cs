/*
 * Keeps one observable per direct child and brings two sources of news together: the node's own
 * child list, and the children's appearing, disappearing or dying. Both end in
 * `NotifyChildrenChanged`, which sets the state changer, then tells `Owner`, then calls the
 * action. The dictionary is brought up to date before a changed list is reported. After `Dispose`
 * nothing more is attached or reported.
 */
namespace Olvix;

/// Tells when a direct child of a node comes, goes, appears or disappears, until it is disposed. It is no node, so it is no child itself.
public sealed class ChildChangeWatcher : IDisposable
{
    readonly BoolStateChanger? _hasActiveChildrenStateChanger;
    readonly Dictionary<Node, ChildChangeObservable> _childObservables = [];
    bool _disposed;

    /// The state changer is on while any child is shown.
    public ChildChangeWatcher(Node node, BoolStateChanger? hasActiveChildrenStateChanger = null)
    {
        Node = node;
        _hasActiveChildrenStateChanger = hasActiveChildrenStateChanger;
        node.ChildListChanged += OnChildListChanged;
        node.ShownSwitched += OnShownSwitched;
        AttachChildObservables();
        // Sets the first state, but only if the node is already shown.
        OnShownSwitched();
    }

    public Node Node { get; }
    public Action? OnTransformChildrenChangedAction { get; set; }
    public TemporaryMoveTargetHandler? Owner { get; init; }

    public void AttachChildObservables()
    {
        if (_disposed)
            return;
        RemoveStaleObservables();
        foreach (var child in Node.Children.Where(child => !_childObservables.ContainsKey(child)))
        {
            _childObservables[child] = new(child);
            // Until this is set, `EnsureWatcher` is false: the observable would stay silent and
            // count as stale.
            _childObservables[child].AssignWatcher(this);
        }
    }

    public void RemoveStaleObservables()
    {
        // Stale is a child that now has another parent or, once disposed, every child. `Forget`
        // removes entries during the loop, so it runs over a copy.
        foreach (var stale in _childObservables.Values.Where(observable => _disposed || !observable.EnsureWatcher()).ToArray())
            Forget(stale);
    }

    public void OnChildObservableEnabled(ChildChangeObservable observable) => NotifyChildrenChanged();

    public void OnChildObservableDisabled(ChildChangeObservable observable) => NotifyChildrenChanged();

    public void OnChildObservableDestroyed(ChildChangeObservable observable)
    {
        Forget(observable);
        NotifyChildrenChanged();
    }

    public void NotifyChildrenChanged()
    {
        if (_disposed || !Node.Alive)
            return;
        UpdateHasActiveChildrenState();
        Owner?.OnWatchedTransformChildrenChanged(Node);
        Guard.CallAll(OnTransformChildrenChangedAction);
    }

    /// The new look may hide the node itself, so its animation runs on something that stays.
    public void UpdateHasActiveChildrenState() =>
        _hasActiveChildrenStateChanger?.SetStateAnimated(Node.Shown && Node.Children.Any(child => child is { Active: true, Alive: true }), Scene.Kept);

    public void Dispose()
    {
        // Must come before `RemoveStaleObservables`, which would otherwise keep the children that
        // still belong to the node, with their subscriptions.
        _disposed = true;
        Node.ChildListChanged -= OnChildListChanged;
        Node.ShownSwitched -= OnShownSwitched;
        RemoveStaleObservables();
    }

    void Forget(ChildChangeObservable observable)
    {
        observable.Dispose();
        _childObservables.Remove(observable.Node);
    }

    void OnChildListChanged()
    {
        AttachChildObservables();
        NotifyChildrenChanged();
    }

    void OnShownSwitched()
    {
        // Hiding the node leaves the state as it is here, whereas `NotifyChildrenChanged` turns it
        // off for a hidden node.
        if (Node.Shown)
            UpdateHasActiveChildrenState();
    }
}
