/*
 * Steers a flock over its box: Start sets the geese in two files behind the first, and Update sums
 * a force for each goose, turns it into a velocity and moves the model. The leader follows noise
 * and the pull of the box; the others add the pull of their slots, of the leader and of the
 * velocities of geese near them. They move in list order, so a follower already steers by the new
 * places of the leader and of the goose before it. The list needs at least one goose, since the
 * leader is its first entry.
 */
namespace Wendlow;

/// Geese over the map: one wanders ahead, the others keep two files behind it, and all beat their wings now and then.
/// `MasterScale` is the pace of them all, not their size.
public sealed class GeeseFlockController : Node3D
{
    /// How high the wing tips stand, from gliding through one beat.
    static readonly float[] WingTips = [0.03f, 0.1f, 0.05f, -0.04f, -0.09f, -0.03f];

    /// <summary>
    /// One mesh for each wing height, shared by the geese, which only swap between them; so they
    /// are disposed of with the flock.
    /// </summary>
    readonly Mesh[] _flapAnimation = [.. WingTips.Select(Body)];
    readonly List<Goose> _geese = [];
    /// <summary>
    /// Shifts the noise in time, so that two flocks wander differently.
    /// </summary>
    readonly float _mood = Game.Chance.Float(0, 100);

    public int Amount { get; init; } = 7;

    /// How much the leader wanders.
    public float SeparationStrength { get; init; } = 0.06f;
    public float AlignmentStrength { get; init; } = 0.004f;
    public float AlignmentDistance { get; init; } = 1;
    public float CohesionStrength { get; init; } = 0.001f;
    public float FollowStrength { get; init; } = 0.1f;
    public float FollowFadeDistance { get; init; } = 2;
    public float FollowDistance { get; init; } = 0.26f;
    public float FollowBrakeStrength { get; init; } = 10;
    public float MaxForce { get; init; } = 0.05f;
    public float MaxSpeed { get; init; } = 0.45f;
    public float MasterScale { get; init; } = 1;

    /// Pictures of a wing beat in a second.
    public float AnimSpeed { get; init; } = 10;
    public Vector3 BoundingBoxCenter { get; init; }
    public Vector3 BoundingBoxSize { get; init; } = new(3, 0, 3);
    public float BoundingBoxAttractionStrength { get; init; } = 0.0007f;

    Goose Leader => _geese[0];

    protected override void Start()
    {
        var models = new ItemViewPool<Model>(this, () => new() { Mesh = _flapAnimation[0], Scale = new(1.25f), Unlit = 0.6f }).GetItemViews(Amount);
        _geese.AddRange(models.Select(model => new Goose(model) { Cooldown = Game.Chance.Float(0, 2) }));
        var leader = Leader.Model;
        leader.Position = AirSpace.Anywhere(BoundingBoxCenter, BoundingBoxSize);
        leader.Angles = new(0, Game.Chance.Int(360), 0);
        foreach (var (i, goose) in _geese.Index())
        {
            // Whole-number division makes rows of two: geese 1 and 2 start one `FollowDistance`
            // back, 3 and 4 two, the odd ones on the right. The leader must have its place and
            // angles before this.
            if (i > 0)
                goose.Model.Position = leader.Position + (Side(i) * 0.8f * leader.Right - (i + 1) / 2 * leader.Forward) * FollowDistance;
            goose.Model.Rotation = leader.Rotation;
            goose.Velocity = leader.Forward * MaxSpeed;
        }
    }

    protected override void Update()
    {
        if (Window.Strained)
            return;
        for (var i = 0; i < _geese.Count; i++)
        {
            var goose = _geese[i];
            // Wander and KeepFormation also change the velocity itself, so both must run before it
            // is read below.
            var force = GetBoundingBoxAttraction(goose.Model.Position);
            if (i == 0)
                Wander();
            else
                force += KeepFormation(i);
            // The forces are those of a sixtieth of a second.
            var velocity = goose.Velocity + Limited(force, MaxForce) * (MasterScale * Game.Delta * 60);
            // With no vertical speed each goose keeps the height it got in Start, even if a force
            // points up or down.
            goose.Velocity = Limited(velocity, MaxSpeed) with { Y = 0 };
            goose.Model.Position += goose.Velocity * (MasterScale * Game.Delta);
            goose.Model.LookAlong(goose.Velocity);
            Flap(goose);
        }
    }

    protected override void Destroyed() => Array.ForEach(_flapAnimation, mesh => mesh.Dispose());

    static int Side(int index) => index % 2 == 1 ? 1 : -1;

    /// <summary>
    /// A zero vector comes back as it is, so it is not normalized.
    /// </summary>
    static Vector3 Limited(Vector3 vector, float most) => vector.Length() > most ? Vector3.Normalize(vector) * most : vector;

    /// How much a goose minds another: fully when that one flies straight to the north of it, and not at all when to the south.
    static float FollowRate(Vector3 position, Vector3 target) =>
        Vector3.Distance(position, target) is > 0.00001f and var distance ? Math.Clamp((target.Z - position.Z) / distance, 0, 1) : 0;

    /// Smooth and without a period, from −1 to 1.
    static float Noise(float x)
    {
        var cell = MathF.Floor(x);
        var t = x - cell;
        // Both terms vanish at whole numbers, and neighbouring cells share the slope at their
        // border, so the curve has no jumps.
        return 2 * Calc.Mix(Slope(cell) * t, Slope(cell + 1) * (t - 1), Calc.Smooth(t));

        static float Slope(float at) => MathF.Sin(at * 127.1f) * 437.585f % 1;
    }

    static Mesh Body(float tips)
    {
        var body = new MeshBuilder().Add(
            new MeshBuilder().Turned(6, Hues.Paper, new(0, -0.09f), new(0.028f, -0.03f), new(0.024f, 0.03f), new(0.009f, 0.06f), new(0.014f, 0.11f))
                .Turned(6, Hues.Play, new(0.014f, 0.11f), new(0, 0.15f)),
            Matrix4x4.CreateRotationX(MathF.PI / 2));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var wing = Shape.Of([new(0, 0.04f), new(side * 0.08f, 0.05f), new(side * 0.17f, -0.03f), new(side * 0.07f, -0.02f), new(0, -0.04f)]);
            // The angle is in radians, and `side` mirrors it so that both wings rise together: 0.1
            // gives 0.7, about 40 degrees up.
            body.Add(new MeshBuilder().Slab(wing, -0.008f, 0.008f, 0, Hues.Paper, Hues.Quiet), Matrix4x4.CreateRotationZ(side * tips * 7));
        }
        return body.Build();
    }

    /// <summary>
    /// Zero inside the box; outside, it grows with the distance to the nearest point of the box.
    /// </summary>
    Vector3 GetBoundingBoxAttraction(Vector3 position) =>
        (Vector3.Clamp(position, BoundingBoxCenter - BoundingBoxSize / 2, BoundingBoxCenter + BoundingBoxSize / 2) - position) * BoundingBoxAttractionStrength;

    void Wander()
    {
        var time = (float)Game.Time * MasterScale * 0.1f + _mood;
        // The offset lets x and z drift apart. This push bypasses `MaxForce`, but `MaxSpeed` still
        // limits the result.
        Leader.Velocity += new Vector3(Noise(time), 0, Noise(time + 0.23523f)) * (SeparationStrength * Game.Delta);
    }

    /// Slows a goose that has lost its place, and gives the force that keeps it with the others.
    Vector3 KeepFormation(int index)
    {
        var goose = _geese[index];
        var place = goose.Model.Position;
        var leader = Leader.Model;
        // The goose ahead in the same file: 3 follows 1, 4 follows 2, while 1 and 2 both follow
        // the leader.
        var front = _geese[Math.Max(index, 2) - 2].Model;
        var frontSlot = front.Position + (Side(index) * front.Right - 1.3f * front.Forward) * FollowDistance;
        var leaderSlot = leader.Position + (Side(index) * leader.Right - leader.Forward) * (index * 0.5f * FollowDistance);
        var target = Vector3.Lerp(leaderSlot, frontSlot, 0.3f);
        // With a fade distance of 2 this is 0.5 up to one unit from the slot, and falls to 0 at
        // two units.
        var near = Math.Clamp(FollowFadeDistance - Vector3.Distance(place, target), 0, 1) / FollowFadeDistance;
        // Takes at most a tenth of the speed in one call. At 60 frames a second and the default
        // strengths, that is about 0.8% near the slot and 1.7% far from it.
        goose.Velocity *= 1 - 0.1f * Math.Clamp(Game.Delta * FollowBrakeStrength * (1 - near), 0, 1);
        // The pull to the leader does not fade, so it still draws back a goose too far away to
        // feel its slot.
        return Alignment(goose) + (leader.Position - place) * CohesionStrength + (target - place) * (FollowStrength * near);
    }

    Vector3 Alignment(Goose goose)
    {
        var place = goose.Model.Position;
        var sum = Vector3.Zero;
        var weights = 0f;
        foreach (var other in _geese)
        {
            var near = Math.Clamp(AlignmentDistance - Vector3.Distance(place, other.Model.Position), 0, 1) / AlignmentDistance;
            // Full weight needs only a fifth of the distance to be northward. The goose itself has
            // distance 0, hence weight 0.
            var weight = Math.Min(5 * FollowRate(place, other.Model.Position), 1) * near;
            sum += other.Velocity * weight;
            weights += weight;
        }
        // With no neighbour that counts there is nothing to average, and dividing would give NaN.
        return weights > 0 ? sum / weights * AlignmentStrength : Vector3.Zero;
    }

    void Flap(Goose goose)
    {
        if (goose.Cooldown < 0)
        {
            goose.Frame = 0;
            goose.Cooldown = Game.Chance.Float(0.5f, 4);
        }
        else
            goose.Cooldown -= Game.Delta;
        if (goose.Frame < 0)
            return;
        goose.Frame += Game.Delta * AnimSpeed;
        // The remainder keeps the last step in range: 6.1 shows picture 0, the gliding one, just
        // before the beat ends.
        goose.Model.Mesh = _flapAnimation[(int)goose.Frame % _flapAnimation.Length];
        if (goose.Frame > _flapAnimation.Length)
            goose.Frame = -1;
    }

    sealed class Goose(Model model)
    {
        public Model Model => model;
        public Vector3 Velocity { get; set; }

        /// The picture of the wing beat; −1 while the goose glides.
        public float Frame { get; set; } = -1;
        public float Cooldown { get; set; }
    }
}
