using System.Runtime.CompilerServices;

namespace Wendlow;

/// Looks at the board. The player pans and zooms it; it can follow something, and scripts can borrow it.
/// One zoom value, 2 when near and 6 when far, decides distance, tilt and turn together. A wide window looks at the board's long side.
public sealed partial class BoardCamera : Node3D
{
    public static readonly Vector2 OrthoSizeMinMax = new(2, 6);
    public const float DefaultOrthoSize = 5, FocusOrthoSize = 4.4f;

    const float FocusZoomTime = 0.75f, ReleaseZoomTime = 0.5f;
    const float DefaultZoomedInAngle = 15, ZoomedInTilt = 25;

    /// The least distance at the usual zoom, in a tall window and in a wide one.
    /// From there the board fits below the upper buttons, with the heads on its far row.
    const float TallDistance = 17.12f, WideDistance = 12.8f;

    /// Under a bar, which leaves the board less height, a wide window needs more.
    const float WideDistanceUnderBar = 13.7f;

    /// In a narrow window the board's width fits from this distance, divided by the ratio of width to height, between the folded columns,
    /// and whoever has stepped aside for the player is still in the picture.
    const float NarrowDistance = 11;

    /// In a window with at least this ratio of width to height the board lies across.
    const float WideAspect = 1.15f;

    /// Up to this ratio the usual view reaches above the roofs.
    const float SkyAspect = 0.565f;

    /// In a wide window the columns of buttons take so much of that ratio. The board fills the rest from `AcrossDistance` divided by that rest.
    const float BesideBoard = 0.2f, AcrossDistance = 17;

    static readonly Vector2 ZoomedOutRotation = new(50, 0);

    static readonly PerRun<StrongBox<BoardCamera?>> Main = new(() => new());

    readonly Node3D _container = new() { Name = "CameraContainer" };
    readonly Node3D _arm = new() { Name = "Arm" };
    readonly Node3D _mount = new() { Name = "CameraMovement" };
    readonly Camera _cam = new() { FieldOfView = 35 };

    float _orthoSize = DefaultOrthoSize;
    float _zoomedInAngle = DefaultZoomedInAngle;
    float _yOffset;
    Tween? _zooming, _rising, _turning;

    public BoardCamera()
    {
        _mount.Add(_cam);
        _container.Add(_arm).Add(_mount);
        Add(_container);
        OrthoSize = DefaultOrthoSize;
        Turn();
    }

    public static BoardCamera? Instance { get => Main.Value.Value; private set => Main.Value.Value = value; }

    public Camera MainCamera => _cam;

    /// A drag may start.
    public bool Enabled { get; set; }

    /// No input, and no movement but what a script asks for. The veil behind a popup waits, too.
    public bool Locked { get; set; }

    public bool ClampZoom { get; set; } = true;

    /// A bar stands over the head of the window, as at the far places. The board has to fit between it and the buttons.
    public bool IsUnderBar { get; set; }

    public float OrthoSize
    {
        get => _orthoSize;
        set
        {
            _orthoSize = ClampZoom ? Math.Clamp(value, OrthoSizeMinMax.X, OrthoSizeMinMax.Y) : value;
            PlaceMount();
            FocusLens(ZoomFocalLength);
        }
    }

    static float Aspect => (float)Window.Size.X / Math.Max(1, Window.Size.Y);

    internal static bool IsWide => Aspect >= WideAspect;

    internal static bool SeesSky => Aspect <= SkyAspect;

    /// Where the player sits: at the board's short side or at its long one.
    public static float Heading => IsWide ? 90 : 0;

    float Distance => _orthoSize / DefaultOrthoSize * UsualDistance;

    float UsualDistance => IsWide
        ? Math.Max(IsUnderBar ? WideDistanceUnderBar : WideDistance, AcrossDistance / (Aspect - BesideBoard))
        : Math.Max(TallDistance, NarrowDistance / Aspect);

    /// 0 when nearest, 1 when farthest.
    float Far => Math.Clamp((_orthoSize - OrthoSizeMinMax.X) / (OrthoSizeMinMax.Y - OrthoSizeMinMax.X), 0, 1);

    public void LockCamera(bool locked) => Locked = locked;

    public void SetZoomedInAngle(float angle, float duration) =>
        Replace(ref _turning, _zoomedInAngle, angle, duration, value => _zoomedInAngle = value, Ease.InOutCubic);

    public void ResetZoomedInAngle(float duration) => SetZoomedInAngle(DefaultZoomedInAngle, duration);

    public Task SmoothZoomTo(float value, float time) => ZoomTo(value, time).Ended;

    public void SetYOffset(float target, float duration) => Replace(ref _rising, _yOffset, target, duration, value => _yOffset = value, Ease.Smooth);

    public void Reset()
    {
        _zooming?.Stop();
        OrthoSize = DefaultOrthoSize;
        Position = Vector3.Zero;
        _focusTarget = null;
        _velocity = Vector3.Zero;
        _down = false;
    }

    protected override void Awake() => Instance = this;

    protected override void Destroyed()
    {
        if (Instance == this)
            Instance = null;
    }

    protected override void LateUpdate()
    {
        PlaceMount();
        FocusLens(FocalLengthOverride > 0 ? FocalLengthOverride : ZoomFocalLength);
        if (_lockedForAnimation)
            return;
        Turn();
        if (Locked)
            return;
        ShowPopupVolume();
        Pan();
    }

    void PlaceMount()
    {
        _mount.Position = new(0, 0, -Distance);
        _cam.Distance = Distance;
        // The buttons cover more of the window's foot than the counters of its head, unless a bar hangs there.
        _cam.Lift = IsWide && !IsUnderBar ? 0.08f : 0.02f;
    }

    /// Tilt and turn for this zoom. From nearby, a camera that is beside the board's middle turns towards it.
    void Turn()
    {
        var side = -(IsWide ? -Position.Z : Position.X) * _zoomedInAngle;
        _container.Angles = new(0, Heading + Calc.Mix(side, ZoomedOutRotation.Y, Far), 0);
        _arm.Angles = new(Calc.Mix(ZoomedInTilt, ZoomedOutRotation.X, Far), 0, 0);
        _cam.Lean = Calc.Mix(1, 24, Far);
        _cam.Reach = Calc.Mix(4.5f, 6.8f, Far);
    }

    Tween ZoomTo(float value, float time, Ease ease = default) => Replace(ref _zooming, _orthoSize, value, time, zoom => OrthoSize = zoom, ease);

    /// The latest change of a value takes the place of the one that is running.
    Tween Replace(ref Tween? running, float from, float to, float seconds, Action<float> set, Ease ease, float delay = 0)
    {
        var earlier = running;
        var next = running = new(this, from, to, seconds, set, ease, delay);
        earlier?.Stop();
        return next;
    }
}
