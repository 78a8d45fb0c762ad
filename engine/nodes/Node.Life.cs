/*
 * Takes a node and what lies below it through being shown, updated, hidden and destroyed.
 * FollowParent decides between Show and Hide; showing goes from the parent down, while hiding and
 * the last Destroyed call reach children first. Destroy marks the branch and hands the node to the
 * game loop's Nodes, whereas DestroyNow detaches, hides and tells it inside the call. Node hooks
 * run through Call, which logs an exception, so one failing hook does not break the walk.
 */
namespace Engine;

/// From the first time that it is shown to its end.
partial class Node
{
    public void Destroy(float after = 0)
    {
        if (after > 0)
        {
            DestroyLater(after).Forget();
            return;
        }
        if (_destroyed)
            return;
        MarkDestroyed();
        GameLoop.Current.Nodes.Remove(this);
    }

    /// Does not wait for the end of the frame.
    public void DestroyNow()
    {
        // Marked before anything else, so that no hook called below can get a node of this branch
        // shown again through FollowParent.
        MarkDestroyed();
        var parent = Parent;
        parent?.Release(this);
        Parent = null;
        Hide();
        TellDestroyed();
        parent?.TellChildrenChanged();
    }

    internal void CollectBusy(List<Node> into)
    {
        // A Busy of 0 skips the whole branch. Parents enter the list before their children.
        if (Busy == 0 || !Shown)
            return;
        if (_hooks.Any)
            into.Add(this);
        foreach (var child in ChildSpan)
            child.CollectBusy(into);
    }

    internal void TellStart()
    {
        if (_started || !Shown)
            return;
        // Set before the hook, so a Start that throws is not repeated. A node hidden before its
        // Start keeps false here, and Show registers it again.
        _started = true;
        Call(static node => node.Start());
    }

    internal void TellUpdate()
    {
        if (_hooks.Updates && Shown)
            Call(static node => node.Update());
    }

    internal void TellLateUpdate()
    {
        if (_hooks.LateUpdates && Shown)
            Call(static node => node.LateUpdate());
    }

    internal void TellArranged()
    {
        if (_hooks.Arranges && Shown)
            Call(static node => node.Arranged());
    }

    internal void TellWindow()
    {
        WindowChanged();
        if (Shown)
            Call(static node => node.FitWindow());
        for (var i = 0; i < _children.Count; i++)
            _children[i].TellWindow();
    }

    private protected virtual bool ParentShown => Parent?.Shown ?? false;

    /// Shows or hides the node as its own flag and its parents say now.
    internal void FollowParent()
    {
        if (Active && !_destroyed && ParentShown)
            Show();
        else
            Hide();
    }

    void Show()
    {
        if (Shown)
            return;
        // Set before the hooks: a nested Show returns at once, and children find their parent
        // shown.
        Shown = true;
        ShownChanged();
        if (!_started)
            GameLoop.Current.Nodes.Begin(this);
        if (!_awake)
        {
            _awake = true;
            Call(static node => node.Awake());
        }
        Call(static node => node.FitWindow());
        // Awake or FitWindow may have hidden the node again.
        if (!Shown)
            return;
        Call(static node => node.Appeared());
        // Hooks add and remove children while this goes on: after a change look again, so that nobody is left out.
        var version = _childrenVersion;
        for (var i = 0; Shown && i < _children.Count; i++)
        {
            _children[i].FollowParent();
            if (version == _childrenVersion)
                continue;
            version = _childrenVersion;
            i = -1;
        }
        Guard.CallAll(ShownSwitched);
    }

    void Hide()
    {
        if (!Shown)
            return;
        Shown = false;
        ShownChanged();
        // Hooks may shorten the list: if hiding index 4 of five leaves two children, 3 and 2 are
        // skipped and 1 follows.
        for (var i = _children.Count - 1; i >= 0; i--)
            if (i < _children.Count)
                _children[i].Hide();
        // Shown is already false, so Run called from Disappeared starts nothing new.
        StopAll();
        Call(static node => node.Disappeared());
        Guard.CallAll(ShownSwitched);
    }

    void Call(Action<Node> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception e)
        {
            Log.Error($"{this} failed.", e);
        }
    }

    void MarkDestroyed()
    {
        _destroyed = true;
        foreach (var child in _children)
            child.MarkDestroyed();
    }

    void TellDestroyed()
    {
        if (_toldDestroyed)
            return;
        _toldDestroyed = true;
        for (var i = _children.Count - 1; i >= 0; i--)
            _children[i].TellDestroyed();
        Call(static node => node.Destroyed());
    }

    async Task DestroyLater(float seconds)
    {
        await Game.Seconds(seconds);
        Destroy();
    }
}
