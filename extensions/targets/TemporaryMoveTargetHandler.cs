namespace Olvix;

/// For a strip of buttons that can be folded away. From `MoveAllToTemporaryParent` to `RestoreAll`, what would fly to them flies to another place.
public sealed class TemporaryMoveTargetHandler : Node
{
    /// Each destination that is switched off, with what stands in for it.
    readonly OrderedDictionary<MoveTargetScript, Node> _swaps = [];
    readonly Dictionary<Node, ChildChangeWatcher> _watchers = [];
    bool _redirectActive;

    public Node? SearchRoot { get; init; }
    public Node? TemporaryParent { get; init; }
    public bool IncludeInactive { get; init; } = true;

    /// Also holds for destinations that come later.
    public void MoveAllToTemporaryParent()
    {
        if (!SearchRoot.IsAlive())
            Log.Warning("TemporaryMoveTargetHandler: _searchRoot is not assigned.");
        else if (!TemporaryParent.IsAlive())
            Log.Warning("TemporaryMoveTargetHandler: _temporaryParent is not assigned.");
        else
        {
            Redirect(SearchRoot);
            _redirectActive = true;
        }
    }

    public void RestoreAll()
    {
        _redirectActive = false;
        RemoveAllWatchers();
        foreach (var (original, surrogate) in _swaps)
        {
            // Even if the original is gone: later rewards would still fly to what has stood in for it.
            surrogate.DestroyNow();
            original.Active = true;
        }
        _swaps.Clear();
    }

    public void OnWatchedTransformChildrenChanged(Node? changedParent)
    {
        if (_redirectActive && changedParent.IsAlive() && !changedParent.IsWithin(TemporaryParent))
            Redirect(changedParent);
    }

    public void TrySwap(MoveTargetScript? script)
    {
        if (script is not { Alive: true, Active: true, Handle: not null } || TemporaryParent == null)
            return;
        if (_swaps.ContainsKey(script) || script.IsWithin(TemporaryParent))
            return;
        var surrogate = new Node2D
        {
            Name = "TempMoveTarget__" + script.Parent?.Name,
            Anchor = Anchor.Center,
            Free = true,
            Children = [new MoveTargetScript(script.Handle)],
        };
        _swaps[script] = surrogate;
        script.Active = false;
        TemporaryParent.Add(surrogate).LayoutNow();
    }

    public void AttachWatchersUnder(Node? root)
    {
        foreach (var node in root?.FindAll<Node>(IncludeInactive) ?? [])
            if (node.Alive && !node.IsWithin(TemporaryParent) && !_watchers.ContainsKey(node))
                _watchers[node] = new(node) { Owner = this };
    }

    public void RemoveAllWatchers()
    {
        foreach (var watcher in _watchers.Values)
            watcher.Dispose();
        _watchers.Clear();
    }

    /// Destinations that came while the screen was away are redirected too.
    protected override void Appeared() => OnWatchedTransformChildrenChanged(SearchRoot);

    protected override void Disappeared() => RemoveAllWatchers();

    protected override void Destroyed() => RemoveAllWatchers();

    void Redirect(Node root)
    {
        AttachWatchersUnder(root);
        foreach (var script in root.FindAll<MoveTargetScript>(IncludeInactive))
            TrySwap(script);
    }
}
