namespace Wendlow;

/// The die on the board. It flies as a recorded throw did, turned beforehand so that the wanted number comes up.
public sealed class BoardGameDice : Node3D
{
    public const float Size = 0.46f * BoardGameTileView.TileWidth;

    const float AvoidRadius = 0.7f, AvoidForce = 2.4f, AvoidDamper = 0.6f;

    /// How the die lies when this number is up, from 1.
    static readonly Vector3[] DiceRotations = [new(90, 0, 0), new(180, 0, 0), new(0, 0, 90), new(0, 0, -90), new(0, 0, 0), new(-90, 0, 0)];

    static readonly PerRun<DieBodies> Bodies = new(() => new());

    readonly Node3D _container = new() { Name = "DiceContainer" };
    readonly Node3D _rotator = new() { Name = "DiceRotator" };
    readonly Model _dice = new() { Name = "Dice" };
    readonly Shade _shade = new();

    public BoardGameDice()
    {
        Children = [_container, _shade];
        _container.Add(_rotator).Add(_dice);
        Active = false;
    }

    /// What stands on the board and pushes the die aside.
    public List<Node3D> AvoidTransforms { get; } = [];

    /// The player's number has pips of gold while it pays; null when none does.
    public Func<int?>? LuckyNumber { get; set; }

    public void ResetAvoidTransforms() => AvoidTransforms.Clear();

    /// Plays the throw so that it ends at this place of the world with this number up. Cancelled, it lies there at once.
    public async Task Roll(Vector3 piecePosition, int value, float speed, DiceSimulation simulation, CancellationToken token)
    {
        SetDiceHoleMaterials();
        var last = simulation.LandingFrame;
        var rest = simulation.Positions[last];
        var place = (Parent as Node3D)?.ToLocal(piecePosition) ?? piecePosition;
        // The recording runs straight ahead; the die comes from where the player sits.
        var heading = Calc.Euler(new(0, Camera.Main is { } camera ? Calc.Angles(camera.WorldRotation).Y : 0, 0));
        Rotation = heading;
        Position = place - Vector3.Transform(rest with { Y = rest.Y - Size / 2 }, heading);
        Active = true;
        _dice.Angles = DiceRotations[Math.Clamp(value, 1, 6) - 1];
        _rotator.Rotation = Quaternion.Inverse(simulation.Rotations[last]);
        for (var t = 0f; t < last - 1 && !token.IsCancellationRequested; t += Game.Delta * speed / DiceSimulation.Step)
        {
            var i = (int)t;
            var u = t % 1;
            _container.Position = Vector3.Lerp(simulation.Positions[i], simulation.Positions[i + 1], u);
            _container.Rotation = Quaternion.Slerp(simulation.Rotations[i], simulation.Rotations[i + 1], u);
            FollowWithShade();
            AvoidTransformsCollision();
            await Game.NextFrame();
        }
        _container.Position = rest;
        _container.Rotation = simulation.Rotations[last];
        FollowWithShade();
    }

    public void SetDiceHoleMaterials()
    {
        var body = Bodies.Value[LuckyNumber?.Invoke() ?? 0];
        _dice.Mesh = body.Mesh;
        _dice.Texture = body.Texture;
    }

    /// Steps aside from what is near, the more the nearer it is.
    public void AvoidTransformsCollision()
    {
        var die = _container.WorldPosition;
        foreach (var other in AvoidTransforms)
        {
            var way = other.WorldPosition - die;
            var distance = way.Length();
            if (!other.Shown || distance >= AvoidRadius)
                continue;
            way.Y = 0;
            if (way.LengthSquared() < 1e-10f)
                continue;
            var near = 1 - distance / AvoidRadius;
            WorldPosition -= Vector3.Normalize(way) * near * (AvoidForce - AvoidDamper) * Game.Delta;
        }
    }

    void FollowWithShade()
    {
        var height = _container.Position.Y - Size / 2;
        _shade.Position = _container.Position with { Y = 0 };
        _shade.Radius = Math.Max(0.1f, 0.42f - height * 0.2f) * BoardGameTileView.TileWidth;
    }
}
