namespace Vistrel;

/// When a safe area fits its node for the first time.
public enum InitTime
{
    OnAwake,
    OnStart,
    OnCanvasFound,
    Custom,
}

/// Keeps its parent inside the part of the canvas that nothing hides, with black bars at its sides. `UseMaxRatio` also keeps it from growing too wide.
public sealed class SafeAreaComponent : Node
{
    /// Above every layer that a game may have.
    const int BarLayer = 1337;

    static readonly PerRun<Action<SafeAreaComponent>?> Listeners = new(() => null);

    Node2D? _fitted;
    Node2D? _leftBlackBar;
    Node2D? _rightBlackBar;
    Anchor _unfitted;
    SKRect _fittedTo;
    long _resizedIn = -1;

    /// After every resize of any safe area.
    public static event Action<SafeAreaComponent>? OnResized
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    public event Action? OnSafeAreaResized;

    public InitTime WhenToInitialize { get; set; } = InitTime.OnCanvasFound;

    /// What the display hides of the canvas. A window on a desk hides nothing.
    public Edges Insets { get; init; }

    /// The edge gives way by half of the inset only.
    public bool HalfTopBarAlignment { get; init; }
    public bool HalfBottomBarAlignment { get; init; }

    public bool CalculateTop { get; init; } = true;
    public bool CalculateRight { get; init; } = true;
    public bool CalculateDown { get; init; } = true;
    public bool CalculateLeft { get; init; } = true;
    public bool UseMaxRatio { get; init; }
    public Vector2 MaxRatio { get; init; } = new(9, 16);

    /// The outermost node of the interface above this one.
    public Node2D? Canvas { get; set; }

    public void Init()
    {
        if (_fitted != null || Parent == null)
            return;
        if (Parent is not Node2D node)
        {
            Log.Error($"[SafeArea] {Parent} is not a RectTransform. SafeAreaComponent cannot be initialized. "
                + $"Setting InitTimefrom {WhenToInitialize} to {InitTime.Custom}");
            WhenToInitialize = InitTime.Custom;
            return;
        }
        for (Canvas = node; Canvas.Parent is Node2D above;)
            Canvas = above;
        if (Canvas == node)
        {
            CreateSafeAreaObject();
            Log.Warning($"[SafeArea] {node} cannot be resized itself to fit the safe area, because it is a canvas. "
                + "A SafeArea object is created as a child instead.");
            Destroy();
            return;
        }
        _fitted = node;
        _unfitted = node.Anchor;
        Resize();
    }

    /// Once a frame at most.
    public void Resize()
    {
        if (_fitted == null || Canvas == null || _resizedIn == Game.Frame)
            return;
        Canvas.LayoutNow();
        _fittedTo = Canvas.Area;
        if (_fittedTo.Width <= 0 || _fittedTo.Height <= 0)
            return;
        _resizedIn = Game.Frame;
        _fitted.Anchor = Fit(_fittedTo.Width, _fittedTo.Height);
        SetBlackBars(_fitted.Anchor.Min, _fitted.Anchor.Max);
        Guard.CallAll(Listeners.Value, this);
        Guard.CallAll(OnSafeAreaResized);
    }

    public void SetBlackBars(Vector2 min, Vector2 max)
    {
        (_leftBlackBar ??= CreateBlackBar("Left blackbar")).Anchor = new(Vector2.Zero, new(min.X, 1));
        (_rightBlackBar ??= CreateBlackBar("Right blackbar")).Anchor = new(new(max.X, 0), Vector2.One);
    }

    public Node2D CreateBlackBar(string name) => Canvas!.Add(
        new Sketch((canvas, area) => canvas.DrawRect(area, Brush.Fill(SKColors.Black))) { Name = name, Layer = BarLayer, Solid = true, Free = true });

    /// The canvas itself cannot shrink, so all that lies on it moves into a node that can. That one keeps clear of the insets only, whatever the ratio.
    public void CreateSafeAreaObject()
    {
        var children = Parent!.Children.Where(child => child != this).ToArray();
        var inner = new SafeAreaComponent
        {
            WhenToInitialize = InitTime.Custom,
            Insets = Insets,
            CalculateTop = CalculateTop,
            CalculateRight = CalculateRight,
            CalculateDown = CalculateDown,
            CalculateLeft = CalculateLeft,
        };
        var area = Parent.Add(new Node2D { Name = "SafeArea", Children = [inner] });
        foreach (var child in children)
            area.Add(child);
        inner.Init();
    }

    protected override void Awake() => InitAt(InitTime.OnAwake);

    protected override void Appeared() => Resize();

    protected override void Start() => InitAt(InitTime.OnStart);

    protected override void Update()
    {
        InitAt(InitTime.OnCanvasFound);
        if (Canvas?.Area != _fittedTo)
            Resize();
    }

    void InitAt(InitTime time)
    {
        if (WhenToInitialize == time)
            Init();
    }

    Anchor Fit(float width, float height)
    {
        var margin = UseMaxRatio ? Math.Max(0, 1 - MaxRatio.X / MaxRatio.Y * height / width) / 2 : 0;
        var (min, max) = _unfitted;
        if (CalculateTop)
            max.Y = HalfTopBarAlignment ? max.Y - Insets.Top / height / 2 : 1 - Insets.Top / height;
        if (CalculateDown)
            min.Y = HalfBottomBarAlignment ? min.Y + Insets.Bottom / height / 2 : Insets.Bottom / height;
        if (CalculateLeft)
            min.X = Math.Max(Insets.Left / width, margin);
        if (CalculateRight)
            max.X = 1 - Math.Max(Insets.Right / width, margin);
        return new(min, max);
    }
}
