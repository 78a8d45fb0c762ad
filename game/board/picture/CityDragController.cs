namespace Wendlow;

/// Lets the player slide a flat picture of a city behind the window, as far as the picture reaches. Places are world units.
/// The game's own board is a scene, and `BoardCamera` moves it.
public sealed class CityDragController : Node
{
    const float LeastMargin = 0.1f, FollowSpeed = 3, FollowLead = 10, CenterTime = 0.4f, TapSlip = 0.5f;

    Node2D? _spriteObject;
    Vector2 _dragObjectOriginal, _lastPos;
    bool _mouseDown, _usedTwoFingers;
    Node3D? _followObject;
    Tween? _glide;

    /// The picture must not be solid, or it would count as a button under the pointer.
    public Node2D? DragObject { get; private set; }

    public Ease MoveAnimationCurve { get; init; } = Ease.InOutSine;
    public bool CanDrag { get; set; } = true;

    Vector2 Place { get => DragObject!.Shift / Canvas.PerWorldUnit; set => DragObject!.Shift = value * Canvas.PerWorldUnit; }

    /// What of the interface lies under the pointer, the topmost first.
    public static IReadOnlyList<Node2D> GetEventSystemRaycastResults() =>
        [.. Scene.All<Node2D>().Where(node => node.Solid && Pointer.IsOver(node)).Reverse()];

    public static BoardGameTileView? GetClosestTile(Vector3 downPos, BoardGame boardGame) => BoardCamera.GetClosestTile(downPos, boardGame);

    public void SetDragObject(Node2D dragObject)
    {
        DragObject = dragObject;
        _spriteObject = dragObject.Find<Image>() ?? dragObject;
        _dragObjectOriginal = Place;
    }

    public bool IsPointerOverUIElement() => InputHandler.IsPointerOverUi();

    /// Brings this point of the picture into the middle.
    public void AnimateToPosition(Vector2 position, float animationTime) => Glide(-position, animationTime);

    public void AnimateToCenter() => Glide(_dragObjectOriginal, CenterTime);

    public void Reset()
    {
        _glide?.Stop();
        if (DragObject != null)
            Place = _dragObjectOriginal;
    }

    public void FollowObject(Node3D playerItemTransform) => _followObject = playerItemTransform;

    public void StopFollowingObject() => _followObject = null;

    /// A press on a tile that ends near where it began; null when the wait is cancelled.
    public async Task<BoardGameTileView?> WaitForTileClicked(CancellationToken token, BoardGame boardGame)
    {
        while (!token.IsCancellationRequested)
        {
            await Game.NextFrame();
            if (!Pointer.WentDown || IsPointerOverUIElement() || OnBoard() is not { } down || GetClosestTile(down, boardGame) is not { } tile)
                continue;
            await Game.Until(() => !Pointer.Held || token.IsCancellationRequested);
            if (!token.IsCancellationRequested && OnBoard() is { } up && Vector3.Distance(down, up) < TapSlip)
                return tile;
        }
        return null;

        Vector3? OnBoard() => Camera.Main?.Through(Pointer.Position).OnPlane(boardGame.WorldPosition.Y);
    }

    protected override void Disappeared() => _mouseDown = false;

    protected override void Update()
    {
        if (DragObject == null)
            return;
        if (_followObject != null)
        {
            Follow(_followObject);
            return;
        }
        if (Pointer.WentDown && CanDrag && !IsPointerOverUIElement())
        {
            _mouseDown = true;
            _lastPos = ToWorld(Pointer.Position);
        }
        _mouseDown &= Pointer.Held;
        if (_mouseDown)
            Drag();
    }

    void Follow(Node3D target)
    {
        if (Camera.Main?.ToCanvas(target.WorldPosition) is not { } seen)
            return;
        _lastPos = seen / Canvas.PerWorldUnit + new Vector2(0, FollowLead);
        Place = Vector2.Lerp(Place, -2 * _lastPos, Math.Min(Game.Delta * FollowSpeed, 1));
    }

    void Drag()
    {
        var spare = (_spriteObject!.Box.Size - new Vector2(Canvas.WindowWidth, Canvas.Size.Y)) / 2 / Canvas.PerWorldUnit;
        var margin = new Vector2(spare.X > LeastMargin ? spare.X : 0, spare.Y > LeastMargin ? spare.Y : 0);
        var twoFingers = Pointer.Touches.Count == 2;
        var pointer = ToWorld(twoFingers ? (Pointer.Touches[0].Position + Pointer.Touches[1].Position) / 2 : Pointer.Position);
        // A finger that joins or leaves must not make the picture jump.
        if (twoFingers != _usedTwoFingers)
            _lastPos = pointer;
        _usedTwoFingers = twoFingers;
        Place = Vector2.Clamp(Place + pointer - _lastPos, -margin, margin);
        _lastPos = pointer;
    }

    void Glide(Vector2 target, float seconds)
    {
        _glide?.Stop();
        if (DragObject != null)
            _glide = new(this, 0, 1, seconds, share => Place = Vector2.Lerp(Place, target, Math.Clamp(share, 0, 1)), MoveAnimationCurve);
    }

    static Vector2 ToWorld(Vector2 screen) => Canvas.FromScreen(screen) / Canvas.PerWorldUnit;
}
