using System.Runtime.CompilerServices;

namespace Wendlow;

/// A flag on a pin. It waits in the row, is dragged by its tip, and stays for good where it belongs.
public sealed class PinGameFlag : Node2D
{
    public const float PinWidth = 140, PinHeight = 180;

    const float Rim = 9;

    static readonly PerRun<StrongBox<bool>> Held = new(() => new());

    readonly Image _flagImage = new() { Solid = false, Anchor = Anchor.Top, Size = new(PinWidth - 2 * Rim), Offset = new(0, -Rim) };
    PinGameView _pinGameView = null!;
    Node _originalParent = null!;
    int _originalIndex;
    Action<bool>? _onDrop;
    Vector3 _pivotFromTouchWorld;
    Vector2 _pointer;

    public PinGameFlag()
    {
        Size = new(PinWidth, PinHeight);
        Anchor = Anchor.Center;
        Pivot = new(0.5f, 0);
        Solid = true;
        Children = [_flagImage];
    }

    /// Some flag is in the hand, so the pointer does not drag the map.
    public static bool Dragging { get => Held.Value.Value; private set => Held.Value.Value = value; }

    public PinGameCountry PinGameCountry { get; private set; } = null!;
    public bool Placed { get; private set; }

    /// What lies under the pointer during a drag. Without one it is the tip, which is what counts.
    public Node2D? TouchPoint { get; init; }
    public ITriggerEffect ImpactSFX { get; init; } = new PlayAudioTriggerEffect("PinSet");

    bool InHand => !Placed && !Touchable;

    Vector2 Tip => ToCanvas(new(Area.MidX, Area.Bottom));

    public void Init(PinGameView view, PinGameCountry country)
    {
        _pinGameView = view;
        _originalParent = Parent!;
        PinGameCountry = country;
        _flagImage.Picture = country.Flag;
        Dragging = false;
    }

    public void SetOnDrop(Action<bool>? onDrop) => _onDrop = onDrop;

    /// As large as the next one, even if it was taken out of turn.
    public void ResetToList()
    {
        Free = false;
        Offset = Vector2.Zero;
        _originalParent.Add(this, _originalIndex);
        _pinGameView.EnableFlagLayout(true);
        Scale = new(PinGameView.NextFlagScale);
    }

    /// The flag goes back to the row. Only a drop counts as a mistake.
    public void LetGo()
    {
        Release();
        ResetToList();
        _pinGameView.SetNoHighlight();
    }

    protected override void PointerDown(PointerEvent e)
    {
        e.Take();
        _pivotFromTouchWorld = TouchPoint == null ? Vector3.Zero : WorldPosition - TouchPoint.WorldPosition;
    }

    protected override void DragBegin(PointerEvent e)
    {
        if (Placed)
            return;
        e.Take();
        PlayAudioTriggerEffect.Click.Trigger();
        this.StopMoves();
        Shift = Vector2.Zero;
        Scale = Vector2.One;
        _pinGameView.EnableFlagLayout(false);
        Dragging = true;
        Free = true;
        _originalIndex = Index;
        _pinGameView.TakeInHand(this);
        Touchable = false;
        Drag(e);
    }

    protected override void Drag(PointerEvent e)
    {
        if (!InHand)
            return;
        _pointer = e.At;
        LayoutNow();
        WorldPosition = new Vector3(e.At / Canvas.PerWorldUnit, 0) + _pivotFromTouchWorld;
    }

    /// The map may move under a flag that is held still, so what lies there is looked up in every frame.
    protected override void Update()
    {
        if (!InHand)
            return;
        _pinGameView.MapControls.CheckEdgePan(Canvas.ToScreen(_pointer));
        if (_pinGameView.ZoneAt(Tip) is { } zone)
            zone.Highlight();
        else
            _pinGameView.SetNoHighlight();
    }

    protected override void DragEnd(PointerEvent e)
    {
        if (!InHand)
            return;
        var zone = _pinGameView.ZoneAt(Tip);
        Placed = string.Equals(zone?.Country.Id, PinGameCountry.Id, StringComparison.OrdinalIgnoreCase);
        if (Placed)
        {
            Dragging = false;
            Interactive = false;
            zone!.OnItemDropped(this, WorldPosition);
        }
        else
        {
            LetGo();
            if (zone != null)
                _pinGameView.FlashWrong(zone);
        }
        _onDrop?.Invoke(Placed);
    }

    protected override void Draw(SKCanvas canvas)
    {
        const float Radius = PinWidth / 2;
        Pin(Hues.Shadow.Fade(0.28f), down: 6);
        Pin(Hues.Ink, down: 0);

        void Pin(SKColor color, float down)
        {
            using var outline = new SKPathBuilder();
            outline.ArcTo(SKRect.Create(0, down, PinWidth, PinWidth), 140, 260, forceMoveTo: true);
            outline.LineTo(Radius, PinHeight + down);
            outline.Close();
            using var path = outline.Detach();
            canvas.DrawPath(path, Brush.Fill(color));
        }
    }

    void Release()
    {
        Dragging = false;
        Touchable = true;
    }
}
