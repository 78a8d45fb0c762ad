using System.Runtime.InteropServices;

namespace Engine;

/// Everything on screen is a node: it has a parent, ordered children, an active flag, and hooks that tell it of its life.
public class Node
{
    readonly List<Node> _children = [];
    readonly NodeHooks _hooks;
    List<Routine>? _routines;
    bool _active = true;
    bool _awake;
    bool _started;
    bool _tellingChildren;
    bool _destroyed;
    bool _toldDestroyed;
    int _childrenVersion;

    public Node()
    {
        _hooks = NodeHooks.Of(GetType());
        Busy = _hooks.Any ? 1 : 0;
    }

    public Node? Parent { get; private set; }

    public IReadOnlyList<Node> Children
    {
        get => _children;
        init
        {
            foreach (var child in value)
                Add(child);
        }
    }

    /// For loops in each frame: no allocation, and a hook may change the list meanwhile.
    protected internal ReadOnlySpan<Node> ChildSpan => CollectionsMarshal.AsSpan(_children);

    public string Name { get; set; } = "";
    public string Tag { get; set; } = "";

    /// Place among the parent's children; −1 without a parent.
    public int Index => Parent?._children.IndexOf(this) ?? -1;

    /// The node's own flag, whatever its parents say.
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value)
                return;
            _active = value;
            FollowParent();
            ActiveChanged();
        }
    }

    /// Active with all its parents, in an open scene.
    public bool Shown { get; private set; }

    /// False from the moment in which it is destroyed, though it leaves the tree only at the end of the frame.
    public bool Alive => !_destroyed;

    public virtual Vector3 WorldPosition
    {
        get => Parent?.WorldPosition ?? Vector3.Zero;
        set { }
    }

    public virtual Vector3 WorldScale => Parent?.WorldScale ?? Vector3.One;

    public virtual Quaternion WorldRotation
    {
        get => Parent?.WorldRotation ?? Quaternion.Identity;
        set { }
    }

    /// How many nodes from here down want to be called in each frame.
    internal int Busy { get; private set; }

    public event Action? ChildListChanged;

    // The hooks. Parents are told before their children, only Disappeared and Destroyed come the other way round.

    /// Shown for the first time.
    protected virtual void Awake() { }
    protected virtual void Appeared() { }
    /// Before the first Update.
    protected virtual void Start() { }
    protected virtual void Update() { }
    /// After all tweens have moved.
    protected virtual void LateUpdate() { }
    /// After layout, for whatever follows something else on the screen.
    protected virtual void Arranged() { }
    protected virtual void Disappeared() { }
    protected virtual void Destroyed() { }
    protected virtual void ChildrenChanged() { }

    private protected virtual void ActiveChanged() { }
    private protected virtual void Attached() { }
    private protected virtual void ShownChanged() { }

    /// Takes the child over from its former parent. A child that was shown and stays shown notices nothing.
    public T Add<T>(T child, int at = -1) where T : Node
    {
        for (var above = this; above != null; above = above.Parent)
            if (above == child)
                throw new InvalidOperationException($"{child} cannot be its own parent.");
        if (child._destroyed)
            throw new InvalidOperationException($"{child} is destroyed.");
        var before = child.Parent;
        if (before != null)
            before.Release(child);
        child.Parent = this;
        _children.Insert(at < 0 || at > _children.Count ? _children.Count : at, child);
        CountBusy(child.Busy);
        child.Attached();
        child.FollowParent();
        if (before != null && before != this)
            before.TellChildrenChanged();
        TellChildrenChanged();
        return child;
    }

    public virtual void MoveTo(Node parent, bool keepPlace = false)
    {
        var (place, turn) = (WorldPosition, WorldRotation);
        parent.Add(this);
        if (keepPlace)
            KeepPlace(place, turn);
    }

    private protected virtual void KeepPlace(Vector3 place, Quaternion turn) => WorldPosition = place;

    /// Moves the node among its brothers.
    public void MoveToIndex(int index)
    {
        if (Parent == null || Index == index)
            return;
        Parent._children.Remove(this);
        Parent._children.Insert(Math.Clamp(index, 0, Parent._children.Count), this);
        Attached();
        Parent.TellChildrenChanged();
    }

    /// Takes the node out of the tree without destroying it.
    public void Remove()
    {
        if (Parent is not { } parent)
            return;
        parent.Release(this);
        Parent = null;
        FollowParent();
        parent.TellChildrenChanged();
    }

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
        MarkDestroyed();
        var parent = Parent;
        parent?.Release(this);
        Parent = null;
        Hide();
        TellDestroyed();
        parent?.TellChildrenChanged();
    }

    /// This node, or the first below it, that is a T.
    public T? Find<T>(bool hidden = true) where T : class
    {
        if (!hidden && !Active)
            return null;
        if (this is T found)
            return found;
        foreach (var child in _children)
            if (child.Find<T>(hidden) is { } below)
                return below;
        return null;
    }

    public IEnumerable<T> FindAll<T>(bool hidden = true) where T : class
    {
        if (!hidden && !Active)
            yield break;
        if (this is T found)
            yield return found;
        foreach (var child in _children.ToArray())
            foreach (var below in child.FindAll<T>(hidden))
                yield return below;
    }

    /// The nearest node above this one that is a T.
    public T? FindAbove<T>() where T : class
    {
        for (var above = Parent; above != null; above = above.Parent)
            if (above is T found)
                return found;
        return null;
    }

    /// Work that ends with this node: its first step runs inside the call, its token ends when the node is no longer shown.
    public Routine Run(Func<CancellationToken, Task> work)
    {
        if (!Shown)
        {
            Log.Warning($"{this} is not shown, so nothing runs on it.");
            return Routine.Over;
        }
        var routine = new Routine(this);
        (_routines ??= []).Add(routine);
        routine.Begin(work);
        return routine;
    }

    /// Calls `tick` again and again while the node is shown, the first time after `seconds`.
    public Routine Every(float seconds, Action tick, Clock clock = Clock.Game) => Run(token =>
    {
        double Now() => clock == Clock.Game ? Game.Time : Game.RealTime;
        var next = Now() + seconds;
        // One wait that never ends: a game that stands still shall make no objects.
        return Game.Until(() =>
        {
            if (Now() < next)
                return false;
            next = Math.Max(next + seconds, Now() - seconds);
            Guard.Call(tick);
            return false;
        }, token);
    });

    public void StopAll()
    {
        while (_routines is { Count: > 0 })
            _routines[^1].Stop();
    }

    public override string ToString() => Name == "" ? GetType().Name : $"{GetType().Name} \"{Name}\"";

    internal void Forget(Routine routine) => _routines?.Remove(routine);

    internal void CollectBusy(List<Node> into)
    {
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
        Shown = true;
        ShownChanged();
        if (!_started)
            GameLoop.Current.Nodes.Begin(this);
        if (!_awake)
        {
            _awake = true;
            Call(static node => node.Awake());
        }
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
    }

    void Hide()
    {
        if (!Shown)
            return;
        Shown = false;
        ShownChanged();
        for (var i = _children.Count - 1; i >= 0; i--)
            if (i < _children.Count)
                _children[i].Hide();
        StopAll();
        Call(static node => node.Disappeared());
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

    void Release(Node child)
    {
        _children.Remove(child);
        CountBusy(-child.Busy);
        ChildReleased(child);
    }

    private protected virtual void ChildReleased(Node child) { }

    void CountBusy(int change)
    {
        _childrenVersion++;
        if (change != 0)
            for (var above = this; above != null; above = above.Parent)
                above.Busy += change;
    }

    void TellChildrenChanged()
    {
        // Whoever sorts his children in this hook changes them again.
        if (_tellingChildren || _destroyed)
            return;
        _tellingChildren = true;
        Call(static node => node.ChildrenChanged());
        Guard.CallAll(ChildListChanged);
        _tellingChildren = false;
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
        await Game.Delay((int)(seconds * 1000));
        Destroy();
    }
}
