namespace Olvix;

/// Pages a scroll view to and fro, child by child, until the player touches it.
public sealed class ScrollRectAutoScroller(ScrollView scrollRect) : Node
{
    readonly List<Node2D> _children = [];
    Routine? _paging;
    Tween? _moving;
    float _intervalSeconds, _animationDuration;
    int _currentIndex, _direction = 1;
    bool _autoStart;

    bool CanScroll => scrollRect.Horizontal || scrollRect.Vertical;

    /// From the first child, also when the player had stopped it.
    public void Begin(float intervalSeconds, float animationDuration)
    {
        if (!CanScroll)
            return;
        Stop();
        _autoStart = true;
        _direction = 1;
        _intervalSeconds = Math.Max(intervalSeconds, 0);
        _animationDuration = Math.Max(animationDuration, 0.01f);
        _currentIndex = 0;
        RefreshChildren();
        if (_children.Count > 0)
            scrollRect.Position = CalculateTargetNormalized(_children[0]);
        RestartRoutine();
    }

    public void ManualStop()
    {
        _autoStart = false;
        Stop();
    }

    public void HandleUserInteraction()
    {
        // The view is the player's now, so it is not halted: her wheel may have set it going.
        _autoStart = false;
        _paging?.Stop();
        // One that she cannot move would stay between two children.
        if (scrollRect.Enabled)
            _moving?.Stop();
    }

    /// Where the view has the child in its middle, as far as the content reaches.
    public Vector2 CalculateTargetNormalized(Node2D child) => new(
        scrollRect.Horizontal ? CalculateAxisNormalized(child, 0) : scrollRect.Position.X,
        scrollRect.Vertical ? CalculateAxisNormalized(child, 1) : scrollRect.Position.Y);

    /// Axis 0 runs across, 1 upwards.
    public float CalculateAxisNormalized(Node2D child, int axis)
    {
        var content = SizeOf(scrollRect.Content)[axis];
        var viewport = SizeOf(scrollRect)[axis];
        if (content <= viewport)
            return 0.5f;
        var way = Math.Clamp((CenterOf(child)[axis] - viewport / 2) / (content - viewport), 0, 1);
        return axis == 0 ? way : 1 - way;
    }

    /// From the content's upper left corner, y down.
    public Vector2 GetViewportCenterInContentSpace() => new(scrollRect.Window.MidX, scrollRect.Window.MidY);

    public int GetClosestChildIndex()
    {
        var axes = new Vector2(scrollRect.Horizontal ? 1 : 0, scrollRect.Vertical ? 1 : 0);
        float Distance(Node2D child) => Vector2.Dot(Vector2.Abs(CenterOf(child) - GetViewportCenterInContentSpace()), axes);
        return _children.Count == 0 ? 0 : _children.Index().MinBy(child => Distance(child.Item)).Index;
    }

    protected override void Appeared()
    {
        if (!_autoStart || !CanScroll)
            return;
        RefreshChildren();
        RestartRoutine();
    }

    protected override void Update()
    {
        if (_autoStart && (Pointer.WentDown || Pointer.Wheel != 0) && Pointer.IsOver(scrollRect))
            HandleUserInteraction();
    }

    protected override void Disappeared() => Stop();

    static Vector2 SizeOf(Node2D node) => new(node.Area.Width, node.Area.Height);

    Vector2 CenterOf(Node2D child) => child.To(scrollRect.Content, SizeOf(child) / 2);

    void RefreshChildren()
    {
        scrollRect.LayoutNow();
        _children.Clear();
        _children.AddRange(scrollRect.Content.Children.OfType<Node2D>().Where(child => child is { Active: true, Alive: true }));
        _currentIndex = Math.Clamp(_currentIndex, 0, Math.Max(_children.Count - 1, 0));
    }

    void RestartRoutine()
    {
        Stop();
        if (Shown && _children.Count >= 2)
            _paging = Run(AutoScrollRoutine);
    }

    async Task AutoScrollRoutine(CancellationToken token)
    {
        while (true)
        {
            await Game.Seconds(Math.Max(0.001f, _intervalSeconds), token);
            // Nothing moves away from under her hand.
            if (Pointer.IsOver(scrollRect))
                continue;
            RefreshChildren();
            if (_children.Count < 2)
                return;
            if (_currentIndex + _direction < 0 || _currentIndex + _direction >= _children.Count)
                _direction = -_direction;
            var next = _currentIndex + _direction;
            await AnimateToChild(_children[next]).WaitAsync(token);
            _currentIndex = next;
        }
    }

    Task AnimateToChild(Node2D child)
    {
        var from = scrollRect.Position;
        var to = CalculateTargetNormalized(child);
        _moving = new(this, 0, 1, _animationDuration, weight => scrollRect.Position = Vector2.Lerp(from, to, weight), Ease.InOutSine);
        return _moving.Ended;
    }

    void Stop()
    {
        _paging?.Stop();
        _moving?.Stop();
        scrollRect.Halt();
    }
}
