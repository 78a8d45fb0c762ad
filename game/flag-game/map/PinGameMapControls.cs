namespace Wendlow;

/// The map of the flag game, which is dragged, zoomed, and slides when a flag is held near the edge of the window.
public sealed class PinGameMapControls : Node2D
{
    Vector2 _lastPointerPosition;
    bool _isDragging;

    public PinGameMapControls(MapMaterial map, GlowMaterial glow)
    {
        Anchor = Anchor.Center;
        Size = CountryShapes.SheetSize;
        Solid = true;
        Children = [new Image(Shapes.Paint()) { Solid = false }, new MapLights(Shapes, map, glow)];
    }

    public CountryShapes Shapes { get; } = new();

    /// How much the map zooms for each pixel by which two fingers part, and for each notch of the wheel.
    public float ZoomSpeed { get; init; } = 0.01f;
    public float ScrollZoomSpeed { get; init; } = 0.1f;
    public float MinZoom { get; init; } = 0.6f;
    public float MaxZoom { get; init; } = 2;

    /// The band along the edges, as a share of the window.
    public float EdgePanThresholdNormalized { get; init; } = 0.1f;
    public float EdgePanSpeed { get; init; } = 300;

    public float CurrentZoom => Scale.X;

    /// The open sea beside the sheet can be grabbed too.
    public override bool Contains(Vector2 canvasPoint) => true;

    /// Always about the middle of the map, wherever `center` is.
    public void Zoom(float delta, Vector2 center)
    {
        Scale = new(Math.Clamp(CurrentZoom + delta, MinZoom, MaxZoom));
        ClampToBounds();
    }

    public void ClampToBounds()
    {
        var frame = ((Node2D)Parent!).Area;
        var half = Vector2.Max(Vector2.Zero, (Size * CurrentZoom - new Vector2(frame.Width, frame.Height)) / 2);
        Offset = Vector2.Clamp(Offset, -half, half);
    }

    /// The pointer is in pixels of the window.
    public void CheckEdgePan(Vector2 pointerPosition)
    {
        var share = pointerPosition / Window.Size;
        var push = new Vector2(Push(share.X), Push(share.Y));
        if (push == Vector2.Zero)
            return;
        Offset += push * EdgePanSpeed * Game.Delta;
        ClampToBounds();

        float Push(float at) => Math.Clamp(1 - at / EdgePanThresholdNormalized, 0, 1) - Math.Clamp(1 - (1 - at) / EdgePanThresholdNormalized, 0, 1);
    }

    protected override void PointerDown(PointerEvent e)
    {
        e.Take();
        _isDragging = !PinGameFlag.Dragging;
        _lastPointerPosition = e.At;
    }

    protected override void DragBegin(PointerEvent e) => e.Take();

    protected override void Drag(PointerEvent e)
    {
        if (!_isDragging || PinGameFlag.Dragging)
            return;
        Offset += e.At - _lastPointerPosition;
        _lastPointerPosition = e.At;
        ClampToBounds();
    }

    protected override void Wheel(PointerEvent e)
    {
        e.Take();
        Zoom(e.Wheel * ScrollZoomSpeed, e.At);
    }

    protected override void Update()
    {
        if (Pointer.Touches is not [var one, var other])
            return;
        var before = Vector2.Distance(one.Position - one.Delta, other.Position - other.Delta);
        Zoom((Vector2.Distance(one.Position, other.Position) - before) * ZoomSpeed, (one.Position + other.Position) / 2);
    }

    /// A wider window shows more of the map, which then may have been dragged too far.
    protected override void Arranged() => ClampToBounds();

    protected override void Destroyed() => Shapes.Dispose();
}
