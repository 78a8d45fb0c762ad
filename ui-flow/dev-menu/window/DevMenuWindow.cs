/*
 * Moves the developer's window between three states. Show goes from Closed to ContextMenu if there
 * are context items, otherwise straight to FullMenu, and from ContextMenu to FullMenu; Hide
 * returns to Closed. Both set CurrentState first and then call TakePlace, which works out the
 * frame's place and size from it, and MoveFrame animates the way there. The frame carries the
 * sheet, the close button and the floating button, so they travel together.
 */
namespace Vistrel;

/// The developer's window. Closed it is only the floating button, out of which it grows: to the context menu first, then to all of the canvas.
public sealed class DevMenuWindow : View
{
    const float Seconds = 0.2f, MinimizedScale = 0.85f;

    /// The sheet overhangs the frame by so much, which puts the buttons on the frame's corner inside the sheet.
    const float WindowPadding = 80;

    static readonly Vector2 BesideCloseButton = new(-160, 0);

    readonly Node2D _room = new() { Margins = WindowPadding };
    /// <summary>
    /// Closed, the frame has no size and is just the point at which the floating button sits.
    /// </summary>
    readonly Node2D _frame = new() { Anchor = Anchor.Center, Size = Vector2.Zero };
    readonly Sheet _content = new() { Margins = -WindowPadding, Scale = new(MinimizedScale), Alpha = 0, Touchable = false, Solid = true };
    readonly MarkButton _closeButton = new(Mark.Close) { Anchor = Anchor.TopRight, Pivot = new(0.5f), Active = false };
    readonly DevMenuView _devMenuView = new() { Mask = true };
    readonly DevMenuButton _devMenuButton;
    bool _hasContextMenu;
    Tween? _moving;
    Routine? _backKey;

    public DevMenuWindow(DevMenuViewController? viewController = null)
    {
        Layer = Layers.Developer;
        _devMenuButton = new(_frame, viewController) { Anchor = Anchor.TopRight, Pivot = new(0.5f) };
        _closeButton.Clicked += () => Hide(default).Forget();
        _content.Add(_devMenuView);
        _frame.Add(_content);
        _frame.Add(_closeButton);
        _frame.Add(_devMenuButton);
        Add(_room).Add(_frame);
    }

    public enum State
    {
        Closed,
        ContextMenu,
        FullMenu,
    }

    public State CurrentState { get; set; }

    Vector2 Room => new(_room.Area.Width, _room.Area.Height);

    public void SetEnabled(bool available)
    {
        // The floating button stays away while the full menu is open, even if the menu is
        // available.
        _devMenuButton.Active = available && CurrentState != State.FullMenu;
        _devMenuView.Active = available;
    }

    public void InitContextMenu(List<DevMenuItem> items)
    {
        _hasContextMenu = items.Count > 0;
        _devMenuButton.SetContextMenuActive(_hasContextMenu);
        // Other items can change the menu's height, so an open context menu is fitted anew.
        if (CurrentState == State.ContextMenu)
            TakePlace();
    }

    /// Opens the window one size larger.
    public override Task Show(CancellationToken token)
    {
        if (CurrentState == State.FullMenu)
            return Task.CompletedTask;
        // With context items it takes two calls to reach the full menu, without them one.
        CurrentState = CurrentState == State.Closed && _hasContextMenu ? State.ContextMenu : State.FullMenu;
        _devMenuView.SetContextMenuActive(CurrentState == State.ContextMenu);
        _devMenuButton.Active = CurrentState == State.ContextMenu;
        _closeButton.Active = true;
        _content.Touchable = true;
        // One back key serves both sizes: the second Show finds it still running.
        if (_backKey is not { Running: true } && Shown)
            _backKey = Run(open => new FlowStack(open).Push(new BackKey(() => Hide(default))));
        return TakePlace().Ended;
    }

    public override async Task Hide(CancellationToken token)
    {
        // Set before TakePlace, which reads it. Touch ends at once, but the two buttons change
        // over only after the frame has shrunk.
        CurrentState = State.Closed;
        _content.Touchable = false;
        _backKey?.Stop();
        _devMenuView.Hide(token).Forget();
        await TakePlace().Then(() =>
        {
            _devMenuButton.Active = true;
            _closeButton.Active = false;
        }).Ended;
    }

    /// The canvas grows and shrinks with the window on the desk.
    protected override void Resized()
    {
        if (Area.Width > 0 && Shown)
            Run(async token =>
            {
                await Game.NextFrame(token);
                // A move under way is left to finish.
                if (_moving is not { Running: true })
                    TakePlace();
            });
    }

    Tween TakePlace()
    {
        // Room and the sizes below are read from the layout, so it has to be current.
        LayoutNow();
        var home = _devMenuButton.TargetPosition;
        // A home that no longer fits, say after the canvas shrank, is drawn to the edge of the
        // room.
        if (CurrentState == State.Closed)
            return MoveFrame(Within(home, Vector2.Zero), Vector2.Zero, Vector2.Zero, open: false);
        if (CurrentState == State.FullMenu)
            return MoveFrame(Vector2.Zero, Room, Vector2.Zero, open: true);
        // The upper right corner stays at the button's home, as far as there is room.
        var size = Vector2.Min(_devMenuView.ContextMenuSize() - new Vector2(2 * WindowPadding), Room);
        // The sheet overhangs by 80 on each side, so a menu 620 wide asks for a frame 460 wide.
        // Half the size is taken off because the offset places the frame's middle: home (300, 200)
        // and size (400, 300) give (100, 50).
        return MoveFrame(Within(home - size / 2, size), size, BesideCloseButton, open: true);
    }

    /// <summary>
    /// Keeps a frame of this size inside the room: 400 wide in a room of 1000, its middle stays
    /// between -300 and 300. The size must not exceed the room, or the limits would cross.
    /// </summary>
    Vector2 Within(Vector2 middle, Vector2 size) => Vector2.Clamp(middle, (size - Room) / 2, (Room - size) / 2);

    Tween MoveFrame(Vector2 place, Vector2 size, Vector2 buttonOffset, bool open)
    {
        _moving?.Stop();
        // Read after the stop, so a move that reverses another starts from wherever that one had
        // got to.
        var from = (Place: _frame.Offset, _frame.Size, Button: _devMenuButton.Offset, Scale: _content.Scale.X, _content.Alpha);
        return _moving = new(this, 0, 1, Seconds, way =>
        {
            _frame.Offset = Vector2.Lerp(from.Place, place, way);
            _frame.Size = Vector2.Lerp(from.Size, size, way);
            _devMenuButton.Offset = Vector2.Lerp(from.Button, buttonOffset, way);
            _content.Scale = new(Calc.Mix(from.Scale, open ? 1 : MinimizedScale, way));
            _content.Alpha = Calc.Mix(from.Alpha, open ? 1 : 0, way);
        }, Ease.Smooth, clock: Clock.Real);
    }

    sealed class Sheet : Node2D
    {
        protected override void Draw(SKCanvas canvas) => Surface.Sheet(Hues.Paper, Radii.Card, 12).Draw(canvas, Area);
    }
}
