using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Wendlow;

/// Throws a die ahead of time, out of sight, so that a roll never waits for physics.
public sealed class DiceSimulator : Node
{
    const int MaxFrames = 600, BufferedThrows = 9;
    const float Gravity = -22, RandomForce = 1, RandomTorque = 7;

    /// Thrown flat over the board, away from the player.
    static readonly Vector3 StartPosition = new(0, 1.4f, 0), Force = new(0, 0.5f, 5.2f), Torque = new(16, 0, 4);

    /// The sides of the die in the order of their numbers less one.
    static readonly Vector3[] SideNormals = [-Vector3.UnitZ, -Vector3.UnitY, Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];

    readonly Queue<DiceSimulation> _throws = new();
    readonly World _world = new() { Gravity = new(0, Gravity, 0) };
    readonly RigidBody _die;

    public DiceSimulator()
    {
        var floor = _world.CreateRigidBody();
        floor.AddShape(new BoxShape(100, 1, 100));
        floor.Position = new(0, -0.5f, 0);
        floor.MotionType = MotionType.Static;
        floor.Friction = 0.6f;
        _die = _world.CreateRigidBody();
        _die.AddShape(new BoxShape(BoardGameDice.Size));
        _die.Friction = 0.45f;
        _die.Restitution = 0.35f;
        _die.DeactivationTime = TimeSpan.FromSeconds(0.1);
    }

    public async Task<DiceSimulation> WaitForSimulation()
    {
        while (_throws.Count == 0)
            await Game.NextFrame();
        return _throws.Dequeue();
    }

    /// The number of the side that lies on top, from 0.
    public static int GetLandingSide(Quaternion rotation)
    {
        var best = -1f;
        var side = 0;
        for (var i = 0; i < SideNormals.Length; i++)
            if (Vector3.Transform(SideNormals[i], rotation).Y is var up && up > best)
            {
                best = up;
                side = i;
            }
        return side;
    }

    /// One whole throw a frame, until enough are ready.
    protected override void Update()
    {
        if (_throws.Count < BufferedThrows)
            _throws.Enqueue(Throw());
    }

    protected override void Destroyed() => _world.Dispose();

    DiceSimulation Throw()
    {
        _die.SetActivationState(true);
        _die.Position = StartPosition;
        _die.Orientation = JQuaternion.Identity;
        _die.Velocity = Force + Game.Chance.InBall() * RandomForce;
        _die.AngularVelocity = Torque + Game.Chance.InBall() * RandomTorque;
        var positions = new List<Vector3>();
        var rotations = new List<Quaternion>();
        do
        {
            _world.Step(DiceSimulation.Step, multiThread: false);
            positions.Add(_die.Position);
            rotations.Add(_die.Orientation);
        }
        while (_die.IsActive && positions.Count < MaxFrames);
        return new(GetLandingSide(rotations[^1]), [.. positions], [.. rotations]);
    }
}
