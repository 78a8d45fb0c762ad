using System.Runtime.InteropServices;

namespace Engine;

/// Everything on screen is a node: it has a parent, ordered children, an active flag, and hooks that tell it of its life.
public partial class Node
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

    /// The node has appeared or disappeared, and all below it have followed.
    public event Action? ShownSwitched;

    // The hooks. Parents are told before their children, only Disappeared and Destroyed come the other way round.

    /// Shown for the first time.
    protected virtual void Awake() { }
    protected virtual void Appeared() { }
    /// Before it appears, and whenever the window gets another size meanwhile. What depends on the window's shape is set here.
    protected virtual void FitWindow() { }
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

    /// Told to hidden nodes, too.
    private protected virtual void WindowChanged() { }

    public override string ToString() => Name == "" ? GetType().Name : $"{GetType().Name} \"{Name}\"";
}
