namespace Wendlow;

/// Looks at the map of the world from the south. The player moves and zooms it; a screen can have it fly to a city.
/// Its own place is the point at which it looks.
public sealed partial class WorldMapCamera : Node3D
{
    /// The distance from which a city is looked at, and that at which the zoom begins when the map opens.
    public const float CityZoom = 18.5f, StartZoom = 5;

    const float FieldOfView = 35, DofMultiplier = 1.1f;

    /// How far above the middle the point appears at which the camera looks: with cards over the lower part of the picture, and without.
    const float OverCards = 0.22f, Alone = 0.04f;

    static readonly Vector2 ZoomRange = new(11, 34), FocalLengthMinMax = new(150, 300);

    /// From farther away the view is steeper.
    static readonly Vector2 Tilts = new(51, 64);

    /// How far from its city the music begins to fade, and where it is faintest.
    static readonly Vector2 MusicFade = new(8, 30);

    Vector3? _musicPosition;
    Tween? _panning, _zooming;
    int _moves;
    bool _lockMovement;

    public WorldMapCamera()
    {
        Add(Camera);
        Distance = CityZoom;
    }

    /// Raised when the player drags the map.
    public event Action? OnCameraMoved;

    public Camera Camera { get; } = new() { FieldOfView = FieldOfView, Lift = Alone, Lean = 24 };
    public VolumeProfile VolumeProfile { get; set; } = new();

    public float Distance
    {
        get;
        private set
        {
            field = value;
            Angles = new(Calc.Mix(Tilts.X, Tilts.Y, Farness(value)), 0, 0);
            Camera.Position = new(0, 0, -value);
            Camera.Distance = value;
            Camera.Reach = value * 0.49f;
            UpdateDepthOfField(DofMultiplier * value);
        }
    }

    /// A place from which its parent is seen, once it is switched on.
    public static ViewPoint MakeViewPoint(float distance, float tilt)
    {
        var turn = Calc.Euler(new(tilt, 0, 0));
        return new() { Active = false, Rotation = turn, Position = Vector3.Transform(new(0, 0, -distance), turn) };
    }

    /// While it is active, the music gets fainter the farther the player looks away from this place. Afterwards it stays as it was.
    public void SetMusicPosition(Vector3 musicPosition, bool active) => _musicPosition = active ? musicPosition : null;

    public void LockMovement(bool lockMovement) => _lockMovement = lockMovement;

    /// Ends a move that is under way; a zoom goes on.
    public void SetDepthOfFieldFocalLength(float focalLength)
    {
        _panning?.Stop();
        UpdateDepthOfField(Distance, focalLength);
    }

    /// Without `setY` it keeps its height.
    public Task SetCameraPosition(Vector3 position, bool setY, float duration)
    {
        _panning?.Stop();
        _dragging = false;
        var from = Position;
        var to = setY ? position : position with { Y = from.Y };
        return Move(_panning = new(this, 0, 1, duration, weight => Position = Vector3.Lerp(from, to, weight), Ease.InOutCubic));
    }

    /// First the zoom, then the way.
    public async Task SetCameraPosition(Vector3 position, float zoom, float duration)
    {
        await SetZoomLevel(zoom, duration);
        await SetCameraPosition(position, setY: false, duration);
    }

    public Task SetZoomLevel(float zoom, float duration) => Move(Zoom(zoom, duration, default));

    /// Begins closer than the player can come.
    public Task ZoomOutFromLocation(float endZoom, float duration)
    {
        Distance = StartZoom;
        return Move(Zoom(endZoom, duration, Ease.InOutSine));
    }

    public void MakeRoomForCards(bool room, float duration = 0.6f) =>
        _ = new Tween(this, Camera.Lift, room ? OverCards : Alone, duration, lift => Camera.Lift = lift, Ease.InOutSine);

    /// How far from the point looked at something is seen, when the window is 1 wide and 1 high.
    public float DistanceFromMiddle(Vector3 point) => Camera.ToCanvas(point) is { } seen
        ? Vector2.Distance(Canvas.ToScreen(seen) / Window.Size, new(0.5f, 0.5f + Camera.Lift / 2))
        : float.PositiveInfinity;

    protected override void Appeared()
    {
        _zooming?.Stop();
        _dragging = false;
        Distance = ZoomRange.Y;
        Camera.On = true;
        Camera.Cut();
    }

    protected override void LateUpdate()
    {
        if (_musicPosition is { } source)
            AudioManager.Instance.SetMusicFade(Calc.Mix(0.9f, 0.1f, (Vector3.Distance(Position, source) - MusicFade.X) / (MusicFade.Y - MusicFade.X)));
        if (!_lockMovement && _moves == 0)
            ReadInput();
    }

    static float Farness(float distance) => Math.Clamp((distance - ZoomRange.X) / (ZoomRange.Y - ZoomRange.X), 0, 1);

    Tween Zoom(float zoom, float duration, Ease ease)
    {
        _zooming?.Stop();
        _zoomGoal = Math.Clamp(zoom, ZoomRange.X, ZoomRange.Y);
        return _zooming = new(this, Distance, _zoomGoal, duration, distance => Distance = distance, ease);
    }

    /// The player's hand has to wait until all moves have ended.
    async Task Move(Tween tween)
    {
        _moves++;
        try
        {
            await tween.Ended;
        }
        finally
        {
            _moves--;
        }
    }

    /// `overrideFocalLength` is taken for the distance of the focus as well.
    void UpdateDepthOfField(float seenFrom, float? overrideFocalLength = null)
    {
        if (VolumeProfile.DepthOfField is not { } blur)
            return;
        blur.Active = true;
        blur.FocusDistance = overrideFocalLength ?? Distance;
        blur.GaussianStart = Distance;
        blur.GaussianEnd = Distance * 1.2f;
        blur.FocalLength = overrideFocalLength ?? Calc.Mix(FocalLengthMinMax.X, FocalLengthMinMax.Y, Farness(seenFrom));
    }
}
