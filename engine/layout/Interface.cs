namespace Engine;

/// All that lies over the scene: lays it out, draws it, and finds what lies under a point.
sealed class Interface(NodeTree tree)
{
    /// With at least this ratio of width to height a window has room for more than a column.
    const float WideRatio = 0.8f;

    /// A wide window's page has at least so much room, in its own units: what lies on it becomes smaller rather than fewer, and larger only beyond that.
    const float LeastPageWidth = 1900, LargestCloseup = 1.35f;

    readonly List<Node2D> _roots = [];

    /// Those with a `Layer`, which lie over everything else.
    readonly List<Node2D> _raised = [];

    bool _rootsChanged = true;
    bool _changed = true;
    bool _resized;

    public Vector2 ScreenSize { get; private set; } = new(Canvas.Width, Canvas.LeastHeight);
    public Vector2 CanvasSize { get; private set; } = new(Canvas.Width, Canvas.LeastHeight);
    public float Scale { get; private set; } = 1;
    public bool Wide { get; private set; }
    public float Closeup { get; private set; } = 1;

    public bool Empty => _roots.Count == 0;

    /// Something looks different from the picture that was drawn last.
    public bool Changed => _changed || _rootsChanged || _roots.Exists(root => root.NeedsDrawing);

    /// A window of no size (a minimised one) changes nothing.
    public void Fit(Vector2 screen)
    {
        if (screen.X < 1 || screen.Y < 1 || screen == ScreenSize)
            return;
        ScreenSize = screen;
        Scale = Math.Min(screen.X / Canvas.Width, screen.Y / Canvas.LeastHeight);
        CanvasSize = new(Canvas.Width, Math.Max(Canvas.LeastHeight, screen.Y / Scale));
        Wide = screen.X >= WideRatio * screen.Y;
        Closeup = Wide ? Math.Min(screen.X / Scale / LeastPageWidth, LargestCloseup) : 1;
        _changed = _resized = true;
    }

    public void RootsChanged() => _rootsChanged = true;

    public void Raise(Node2D node, bool raised)
    {
        _raised.Remove(node);
        if (raised)
            _raised.Add(node);
        _changed = true;
    }

    public void Arrange()
    {
        if (_resized)
        {
            _resized = false;
            foreach (var scene in tree.Roots)
                scene.TellWindow();
        }
        if (_rootsChanged)
            CollectRoots();
        foreach (var root in _roots)
            // A node that changes sizes while it is being placed gets another pass or two, not an endless number.
            for (var pass = 0; pass < 3 && (root.NeedsLayout || _changed); pass++)
            {
                root.PlaceIn(CanvasSize);
                if (!root.NeedsLayout)
                    break;
            }
    }

    /// Draws onto a canvas whose unit is a pixel of the screen.
    public void Draw(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate((ScreenSize.X - CanvasSize.X * Scale) / 2, (ScreenSize.Y - CanvasSize.Y * Scale) / 2);
        canvas.Scale(Scale);
        foreach (var root in _roots)
            // Between two frames the list may still hold one that has just been destroyed.
            if (root.Layer == 0 && root.Alive)
                root.DrawIn(canvas);
        SortRaised();
        foreach (var node in _raised)
            node.DrawRaised(canvas);
        canvas.Restore();
        _changed = false;
    }

    /// The topmost node that takes the pointer at this canvas point.
    public Node2D? At(Vector2 point)
    {
        SortRaised();
        for (var i = _raised.Count - 1; i >= 0; i--)
            if (_raised[i].TouchableFromAbove && _raised[i].Under(point) is { } raised)
                return raised;
        for (var i = _roots.Count - 1; i >= 0; i--)
            if (_roots[i].Under(point) is { } found)
                return found;
        return null;
    }

    void SortRaised()
    {
        // Few nodes, nearly always in order already: moving single ones keeps the order of equals.
        for (var i = 1; i < _raised.Count; i++)
            for (var j = i; j > 0 && _raised[j].Layer < _raised[j - 1].Layer; j--)
                (_raised[j], _raised[j - 1]) = (_raised[j - 1], _raised[j]);
    }

    void CollectRoots()
    {
        _rootsChanged = false;
        _changed = true;
        _roots.Clear();
        foreach (var scene in tree.Roots)
            Collect(scene);
    }

    void Collect(Node node)
    {
        if (!node.Shown)
            return;
        if (node is Node2D root)
            _roots.Add(root);
        else
            foreach (var child in node.Children)
                Collect(child);
    }
}
