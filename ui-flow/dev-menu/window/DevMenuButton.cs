namespace Vistrel;

/// The floating button. A tap opens the developer menu; held, it follows the pointer and remembers its new place.
public sealed class DevMenuButton : SlabButton
{
    const string HomeX = "DevMenuHomeX", HomeY = "DevMenuHomeY";
    const float HoldDuration = 0.5f, FollowSpeed = 20;

    /// At the left edge of the canvas: in an upright window that is between the buttons of the home screen.
    static readonly Vector2 FirstHome = new(-460, -380);

    readonly Node2D _moveTransform;
    readonly DevMenuViewController? _viewController;
    readonly NotificationItem _contextMenuMarker = new() { Anchor = Anchor.At(0.92f, 0.92f), Pivot = new(0.5f) };
    bool _isPointerDown;
    bool _isLongPressed;

    /// Dragging moves `moveTransform` within its parent.
    public DevMenuButton(Node2D moveTransform, DevMenuViewController? viewController = null)
        : base(Hues.Night, Radii.Cell, 9, new Image(Icons.Repair) { Anchor = Anchor.Center, Size = new(56) })
    {
        _moveTransform = moveTransform;
        _viewController = viewController;
        Size = new(Sizes.Close);
        Add(_contextMenuMarker);
        Clicked += OnClick;
    }

    /// Its home, from the middle of the room that it floats in.
    public Vector2 TargetPosition { get; private set; }

    public void OnClick() => (_viewController ?? DevMenuViewController.Instance).Show();

    public void SetContextMenuActive(bool active) => _contextMenuMarker.SetNotification("!", active);

    protected override void Awake()
    {
        base.Awake();
        TargetPosition = new(Preferences.Device.Float(HomeX, FirstHome.X), Preferences.Device.Float(HomeY, FirstHome.Y));
        LayoutNow();
        _moveTransform.Offset = InRoom(TargetPosition);
    }

    protected override void PointerDown(PointerEvent e)
    {
        base.PointerDown(e);
        _isPointerDown = true;
        _isLongPressed = false;
        Run(FollowPress);
    }

    protected override void PointerUp(PointerEvent e)
    {
        base.PointerUp(e);
        if (_isLongPressed)
            e.NoClick();
        _isPointerDown = false;
        Preferences.Device.Set(HomeX, TargetPosition.X);
        Preferences.Device.Set(HomeY, TargetPosition.Y);
    }

    async Task FollowPress(CancellationToken token)
    {
        await Game.Until(ReleasedOr(Game.RealTime + HoldDuration), token);
        for (; _isPointerDown && _moveTransform.Parent is Node2D room; await Game.NextFrame(token))
        {
            _isLongPressed = true;
            TargetPosition = InRoom(room.FromMiddle(Canvas.FromScreen(Pointer.Position)));
            _moveTransform.Offset = Vector2.Lerp(_moveTransform.Offset, TargetPosition, Math.Min(1, FollowSpeed * Game.RealDelta));
        }
    }

    Func<bool> ReleasedOr(double time) => () => !_isPointerDown || Game.RealTime >= time;

    Vector2 InRoom(Vector2 place)
    {
        var half = _moveTransform.Parent is Node2D room ? new Vector2(room.Area.MidX, room.Area.MidY) : Canvas.Size / 2;
        return Vector2.Clamp(place, -half, half);
    }
}
