namespace Engine;

/// All that is to be seen of the scene now. Of cameras, view points, lights, skies and height maps the newest one holds.
sealed class Stage
{
    readonly List<Node3D> _others = [];
    readonly HashSet<Node2D> _hiding = [];

    public bool Changed { get; set; }

    /// Something opaque lies over the whole window.
    public bool Veiled
    {
        get;
        set
        {
            field = value;
            Changed = true;
        }
    }

    /// Water glints and clouds drift, though nobody has touched anything.
    public bool Lives => !Veiled && _hiding.Count == 0 && Camera != null && Models.Exists(static model => model.Mesh is { Lives: true });

    public float RenderScale { get; set; } = 1;
    public bool Strained { get; set; }

    /// None without a window.
    public SceneRenderer? Renderer { get; set; }
    public Action<Camera>? BeginRendering { get; set; }

    public List<Model> Models { get; } = [];
    public List<Shade> Shades { get; } = [];
    public Camera? Camera => Newest<Camera>(static camera => camera.On);
    public ViewPoint? ViewPoint => Newest<ViewPoint>();
    public Light? Light => Newest<Light>();
    public Sky? Sky => Newest<Sky>();
    public HeightMap? HeightMap => Newest<HeightMap>();

    public void Show(Node3D node, bool shown)
    {
        Changed = true;
        if (node is Model model)
            Keep(Models, model, shown);
        else if (node is Shade shade)
            Keep(Shades, shade, shown);
        else
            Keep(_others, node, shown);
    }

    public void Hide(Node2D behind, bool hidden)
    {
        if (hidden)
            _hiding.Add(behind);
        else
            _hiding.Remove(behind);
    }

    static void Keep<T>(List<T> list, T node, bool shown)
    {
        if (shown)
            list.Add(node);
        else
            list.Remove(node);
    }

    T? Newest<T>(Predicate<T>? test = null) where T : Node3D
    {
        for (var i = _others.Count - 1; i >= 0; i--)
            if (_others[i] is T found && (test == null || test(found)))
                return found;
        return null;
    }
}
