namespace Wendlow;

/// The bus that takes the piece from its tile to the landmark's path, and back.
/// Its road leads from a stop on the left side of the board past the path to a stop on the right side.
public sealed class BusMovement : Node3D
{
    const string EngineSound = "BusMovement";
    const int LandmarkSplineIndex = 1;

    /// How far beside the stepping stone the bus halts, and how far inside the loop.
    const float BusPlacementOffset = 0.42f, StopOffset = 0.62f;

    const float BusRotationAmp = 0.03f, MostRoll = 30;
    const float AudioDrivePitch = 1, AudioVolume = 0.4f, AudioStopPitch = 0.6f, AudioStopDuration = 0.3f;

    /// Seconds: until the piece has disappeared in the bus, and for the bus to come or go.
    const float Boarding = 1.2f, Popping = 0.3f;

    // For each quarter of the board: its stop, and whether the bus drives along the road or against it.
    static readonly int[] StartingIndices = [2, 2, 0, 0];
    static readonly bool[] FlipWay = [false, false, true, true], FlipWayBack = [true, true, false, false];

    readonly Model _body = new() { Mesh = new(ToyBus.Body), Scale = new(BoardGameTileView.TileWidth) };

    public BusMovement()
    {
        _body.Position = new(0, BoardPlan.Lawn * BoardGameTileView.TileWidth, 0);
        Bus.Add(_body);
        Add(Bus);
    }

    public Node3D Bus { get; } = new() { Name = "Bus", Active = false };
    public Spline Road { get; } = Spline.Through([-Vector3.UnitX, Vector3.Zero, Vector3.UnitX]);

    /// Seconds for each unit of the way.
    public float MoveSpeed { get; set; } = 0.22f;

    public async Task MovePlayerToTile(BaseTileView targetTileView, bool moveBack, BoardGamePlayer player, BoardCamera boardCamera, CancellationToken token)
    {
        var atBoard = ToLocal((moveBack ? targetTileView : player).WorldPosition) with { Y = 0 };
        var quadrant = (int)((YawOf(atBoard) + 360) % 360 / 90);
        if (moveBack)
            MoveLandmarkKnot(player.WorldPosition - player.Right * BusPlacementOffset, player.Forward);
        else
            MoveLandmarkKnot(targetTileView.WorldPosition - targetTileView.Forward * BusPlacementOffset, -targetTileView.Right);
        Road[StartingIndices[quadrant]] = new(atBoard * (1 - StopOffset / Math.Max(StopOffset, atBoard.Length())));

        var stop = Road.PlaceOf(StartingIndices[quadrant]);
        var path = Road.PlaceOf(LandmarkSplineIndex);
        var driving = moveBack ? Drive(path, stop, FlipWayBack[quadrant], token) : Drive(stop, path, FlipWay[quadrant], token);
        driving.Forget();
        try
        {
            await Begin(player, token);
            boardCamera.FocusOn(targetTileView, releaseAfterReached: false, focusZoom: true, yOffset: 0);
            if (!moveBack)
                boardCamera.SetZoomedInAngle(-5, 1);
            await End(targetTileView, player, token, moveBack);
        }
        finally
        {
            Bus.ScaleTo(0, Popping, Ease.InBack, delay: Popping).Then(() => Bus.Active = false);
        }
    }

    public async Task Begin(BoardGamePlayer playerItem, CancellationToken token)
    {
        await Game.Seconds(0.6f, token);
        playerItem.Play(playerItem.PlayerJumpIntoBus);
        if (Bus.Active)
            playerItem.MoveTo(_body.WorldPosition, playerItem.PlayerJumpIntoBus.Length);
        await Game.Seconds(1.5f, token);
    }

    public async Task End(BaseTileView targetTileView, BoardGamePlayer playerItem, CancellationToken token, bool moveBack)
    {
        playerItem.WorldPosition = targetTileView.SurfaceTransform(willCollect: true).WorldPosition;
        await Game.Seconds(0.5f, token);
        playerItem.Play(playerItem.PlayerJumpFromBus);
        if (!moveBack)
            await Game.Seconds(1, token);
    }

    /// Drives from one place of a way to another, leaning into its bends. Cancelled, it halts where it is.
    public async Task MoveBus(Spline spline, float startT, float endT, bool reverseDirection, CancellationToken token)
    {
        var duration = spline.Length * Math.Abs(endT - startT) * MoveSpeed;
        var before = Bus.Position;
        var yaw = Bus.Angles.Y;
        var roll = 0f;
        var engine = StartEngine(duration);
        for (var progress = 0f; progress < 1 && !token.IsCancellationRequested;)
        {
            await Game.NextFrame(Game.RunToken);
            if (Game.Delta <= 0)
                continue;
            progress += Game.Delta / duration;
            PlaceBus(spline, Calc.Mix(startT, endT, progress), reverseDirection);
            var turn = Bus.Position == before ? 0 : Calc.Turn(yaw, YawOf(Bus.Position - before));
            before = Bus.Position;
            yaw = Calc.MixAngle(yaw, Bus.Angles.Y, 10 * Game.Delta);
            roll = Math.Clamp(Calc.MixAngle(roll, turn * BusRotationAmp / Game.Delta, 12 * Game.Delta), -MostRoll, MostRoll);
            Bus.Angles = new(0, Bus.Angles.Y, roll);
        }
        if (engine != null)
        {
            engine.StopAudio(0);
            AudioManager.Instance.RemoveAudioObjectItemView(EngineSound);
        }
        Bus.TurnTo(new Vector3(0, Bus.Angles.Y, 0), 0.5f);
    }

    /// Beyond 1 the way begins again.
    public void PlaceBus(Spline spline, float t, bool reverse)
    {
        t = t > 1 ? t % 1 : Math.Max(0, t);
        Bus.Position = spline.Place(t);
        if (spline.Direction(t) is var way && way != Vector3.Zero)
            Bus.Rotation = Calc.Looking(reverse ? way : -way, Vector3.UnitY);
    }

    protected override void Destroyed() => _body.Mesh?.Dispose();

    void MoveLandmarkKnot(Vector3 place, Vector3 way) => Road[LandmarkSplineIndex] = new(ToLocal(place) with { Y = 0 }, -way, way);

    /// Runs beside `Begin` and `End`: the bus comes, waits for the piece to jump in, and drives.
    async Task Drive(float from, float to, bool flip, CancellationToken token)
    {
        Bus.StopMoves();
        PlaceBus(Road, from, flip);
        Bus.Scale = Vector3.Zero;
        Bus.Active = true;
        Bus.ScaleTo(1, Popping, Ease.OutBack);
        await Game.Seconds(Boarding, token);
        await MoveBus(Road, from, to, flip, token);
    }

    /// It dies away just as the drive ends.
    AudioObjectItemView? StartEngine(float duration)
    {
        var engine = AudioManager.IsCreated ? AudioManager.Instance.CreateAudioObjectItemView(EngineSound) : null;
        var dying = Math.Min(duration, AudioStopDuration);
        foreach (var source in engine?.GetAudioSources() ?? [])
        {
            var voice = source.AudioSource;
            source.Play(fadeTime: 0, AudioDrivePitch);
            voice.Volume = AudioVolume;
            _ = new Tween(this, AudioDrivePitch, AudioStopPitch, dying, pitch => voice.Pitch = pitch, delay: duration - dying);
            _ = new Tween(this, AudioVolume, 0, dying, volume => voice.Volume = volume, delay: duration - dying);
        }
        return engine;
    }

    static float YawOf(Vector3 way) => float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
}
