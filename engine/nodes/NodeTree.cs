namespace Engine;

/// All that a loop shows: the open scenes and what outlives them. Tells the nodes of each frame.
sealed class NodeTree
{
    readonly List<Node> _starting = [];
    readonly List<Node> _busy = [];
    readonly List<Node> _destroyed = [];

    public List<Scene> Scenes { get; } = [];
    public Dictionary<string, Func<Node>> Definitions { get; } = [];
    public Scene? Current { get; set; }
    public Scene? Kept { get; set; }

    /// Open scenes in the order in which they are drawn, then what outlives them.
    public IEnumerable<Scene> Roots => Kept == null ? Scenes : Scenes.Append(Kept);

    public void Begin(Node node) => _starting.Add(node);

    public void Remove(Node node) => _destroyed.Add(node);

    public void Update()
    {
        for (var i = 0; i < _starting.Count; i++)
            _starting[i].TellStart();
        _starting.Clear();
        CollectBusy();
        foreach (var node in _busy)
            node.TellUpdate();
    }

    public void LateUpdate()
    {
        CollectBusy();
        foreach (var node in _busy)
            node.TellLateUpdate();
    }

    public void Arranged()
    {
        foreach (var node in _busy)
            node.TellArranged();
        _busy.Clear();
    }

    public void RemoveDestroyed()
    {
        for (var i = 0; i < _destroyed.Count; i++)
            _destroyed[i].DestroyNow();
        _destroyed.Clear();
    }

    /// Destroys everything, the youngest scene first.
    public void Clear()
    {
        RemoveDestroyed();
        for (var i = Scenes.Count - 1; i >= 0; i--)
            Scenes[i].DestroyNow();
        Kept?.DestroyNow();
        Scenes.Clear();
        Definitions.Clear();
        _starting.Clear();
        Current = null;
        Kept = null;
    }

    void CollectBusy()
    {
        _busy.Clear();
        for (var i = 0; i < Scenes.Count; i++)
            Scenes[i].CollectBusy(_busy);
        Kept?.CollectBusy(_busy);
    }
}
