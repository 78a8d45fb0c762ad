namespace Wendlow;

/// Hot-air balloons that drift over the map. They sink slowly, and fire their burners now and then when they are too low.
public sealed class BalloonController : Node3D
{
    /// Seconds for which a burner may be used.
    const float BurnerWindow = 4;

    /// The middle of a balloon's cloth above its basket, and that of a pin, from its name to its flag, above the pin's foot.
    const float Middle = 0.38f, PinMiddle = 0.3f;

    /// Nearer than this to the middle of a pin a balloon hides it; a little farther away it comes back.
    const float Covering = 1, Apart = 1.15f;

    const float Shrinking = 0.4f;

    /// A pin with its name is higher than it is wide.
    static readonly Vector2 PinShape = new(1.5f, 1);

    static readonly SKColor[] Cloths = [Hues.Title, Hues.Event, Hues.Info];

    readonly Mesh[] _bodies = [.. Cloths.Select(Body)];
    readonly Mesh _flame = new MeshBuilder().Turned(6, Hues.Gold, new(0, 0.07f), new(0.03f, 0.1f), new(0, 0.18f)).Build();
    readonly List<Balloon> _balloons = [];

    public int Amount { get; init; } = 3;
    public float TargetHeight { get; init; } = 10;
    public float HeightTolerance { get; init; } = 0.05f;
    public float AscentForce { get; init; } = 0.08f;
    public float DriftSpeed { get; init; } = 0.35f;
    public float GasInterval { get; init; } = 5;
    public Vector3 BoundingBoxCenter { get; init; }
    public Vector3 BoundingBoxSize { get; init; } = new(10, 0.8f, 7);

    /// A balloon that would hide one of these pins from the player makes itself small until it has drifted on.
    public void MakeWay(IReadOnlyList<Node3D> pins)
    {
        if (Camera.Main is not { } camera)
            return;
        foreach (var balloon in _balloons)
        {
            var gap = float.MaxValue;
            if (camera.ToCanvas(balloon.Model.Position + Vector3.UnitY * Middle) is { } seen)
                for (var i = 0; i < pins.Count; i++)
                    gap = Math.Min(gap, Gap(camera, seen, pins[i].Position + Vector3.UnitY * PinMiddle));
            var away = gap < (balloon.Away ? Apart : Covering);
            if (away == balloon.Away)
                continue;
            balloon.Away = away;
            balloon.Model.ScaleTo(away ? 0 : 1, Shrinking);
        }
    }

    protected override void Start()
    {
        foreach (var (i, model) in new ItemViewPool<Model>(this, () => new()).GetItemViews(Amount).Index())
        {
            model.Mesh = _bodies[i % _bodies.Length];
            model.Position = AirSpace.Anywhere(BoundingBoxCenter, BoundingBoxSize);
            var burner = model.Add(new Model { Mesh = _flame, Unlit = 1, Casts = false, Active = false });
            _balloons.Add(new(model, burner) { NextGasTime = Game.Time + Game.Chance.Float(0, GasInterval) });
        }
    }

    protected override void Update()
    {
        if (Window.Strained)
            return;
        foreach (var balloon in _balloons)
        {
            var drift = new Vector3(Game.Chance.Float(-DriftSpeed, DriftSpeed), 0, Game.Chance.Float(-DriftSpeed, DriftSpeed));
            Burn(balloon);
            var velocity = KeepWithinBounds(balloon.Model.Position, balloon.Velocity + drift * Game.Delta);
            balloon.Velocity = velocity with { Y = Math.Clamp(velocity.Y + balloon.Lift * Game.Delta, -AscentForce, AscentForce) };
            balloon.Model.Position += balloon.Velocity * Game.Delta;
        }
    }

    protected override void Destroyed()
    {
        foreach (var mesh in _bodies.Append(_flame))
            mesh.Dispose();
    }

    static Mesh Body(SKColor cloth) => new MeshBuilder()
        .Turned(8, CutoutBuilder.Core, new(0, 0), new(0.045f, 0), new(0.055f, 0.07f), new(0, 0.07f))
        .Striped(12, cloth, Hues.Paper, new(0.04f, 0.15f), new(0.15f, 0.28f), new(0.195f, 0.36f), new(0.21f, 0.42f), new(0.2f, 0.48f),
            new(0.16f, 0.56f), new(0.09f, 0.61f), new(0, 0.63f))
        .Build();

    /// How far a balloon is from a pin as the player sees it, in units of the map.
    static float Gap(Camera camera, Vector2 seen, Vector3 pin) =>
        camera.ToCanvas(pin) is { } middle && camera.ToCanvas(pin + Vector3.UnitX) is { } beside
            ? ((seen - middle) * PinShape).Length() / Vector2.Distance(middle, beside) : float.MaxValue;

    void Burn(Balloon balloon)
    {
        var burning = Game.Time >= balloon.NextGasTime && TargetHeight - balloon.Model.Position.Y > HeightTolerance;
        balloon.Lift = Math.Clamp(balloon.Lift + AscentForce * (burning ? 4 : -1) * Game.Delta, -AscentForce, AscentForce);
        var over = Game.Time > balloon.NextGasTime + BurnerWindow;
        if (over)
            balloon.NextGasTime = Game.Time + GasInterval;
        balloon.Burner.Active = burning && !over;
    }

    /// Beyond a side of the box it heads back, and does not turn again until it is inside.
    Vector3 KeepWithinBounds(Vector3 position, Vector3 velocity)
    {
        var back = Vector3.Clamp(position, BoundingBoxCenter - BoundingBoxSize / 2, BoundingBoxCenter + BoundingBoxSize / 2) - position;
        return new(
            back.X * velocity.X < 0 ? -velocity.X : velocity.X,
            back.Y == 0 ? velocity.Y : Calc.Mix(velocity.Y, Math.Sign(back.Y) * AscentForce, Game.Delta * 10),
            back.Z * velocity.Z < 0 ? -velocity.Z : velocity.Z);
    }

    sealed record Balloon(Model Model, Model Burner)
    {
        public Vector3 Velocity { get; set; }
        public float Lift { get; set; }
        public bool Away { get; set; }
        public double NextGasTime { get; set; }
    }
}
