using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Wendlow;

/// Throws dice ahead of time in a world of their own, so that a roll seldom waits for physics.
/// The recordings lie in a ring; the one that was handed out last is being replayed, and is left alone.
public sealed class DiceSimulator : Node
{
    const float Gravity = -22;

    /// Nobody watches, so its clock may run ahead of the game's.
    const int StepsPerFrame = 40;

    /// Seconds after which an old throw is better than none.
    const float Patience = 2;

    /// The sides of the die in the order of their numbers.
    static readonly Vector3[] DiceSideNormals = [-Vector3.UnitZ, -Vector3.UnitY, Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];

    readonly World _world = new() { Gravity = new(0, Gravity, 0) };
    readonly DiceThrower[] _throwers;
    readonly DiceSimulation[] _simulations;
    readonly int _maxFrames;
    int _currentUsedOffset, _currentSimulatedOffset, _currentFrame;
    bool _awaitingSimulation = true;

    public DiceSimulator(int diceCount = 1, int bufferedThrows = 10, int maxFrames = 600)
    {
        var floor = _world.CreateRigidBody();
        floor.AddShape(new BoxShape(100, 1, 100));
        floor.Position = new(0, -0.5f, 0);
        floor.MotionType = MotionType.Static;
        floor.Friction = 0.6f;

        _maxFrames = maxFrames;
        // Side by side, flat over the board and away from the player.
        _throwers = [.. Enumerable.Range(0, diceCount).Select(i => new DiceThrower(new(0, 0.5f, 4.2f), new(16, 0, 4), 1, 7, new(i, 1.4f, 0), NewDie()))];
        _simulations =
            [.. Enumerable.Range(0, diceCount * bufferedThrows)
                .Select(_ => new DiceSimulation(new Vector3[maxFrames], new Quaternion[maxFrames], DiceSideNormals))];
        _currentUsedOffset = -diceCount;
    }

    public int FinishedThrows => (_currentSimulatedOffset - NextOffset + _simulations.Length) % _simulations.Length / _throwers.Length;

    int NextOffset => (_currentUsedOffset + _throwers.Length) % _simulations.Length;

    /// The next finished throw, a record for each die. It stays as it is until the next one is asked for.
    public async Task<DiceSimulation[]> WaitForSimulation()
    {
        var limit = Game.Time + Patience;
        while (FinishedThrows == 0 && (_currentUsedOffset < 0 || Game.Time < limit))
            await Game.NextFrame();
        if (FinishedThrows > 0)
            _currentUsedOffset = NextOffset;
        return _simulations[_currentUsedOffset..(_currentUsedOffset + _throwers.Length)];
    }

    /// The number of the side that lies on top, from 0.
    public static int GetLandingSide(RigidBody die) => GetLandingSide((Quaternion)die.Orientation);

    public static int GetLandingSide(Quaternion rotation)
    {
        var best = -1f;
        var side = 0;
        for (var i = 0; i < DiceSideNormals.Length; i++)
            if (Vector3.Transform(DiceSideNormals[i], rotation).Y is var up && up > best)
            {
                best = up;
                side = i;
            }
        return side;
    }

    protected override void Update()
    {
        for (var i = 0; i < StepsPerFrame && (!_awaitingSimulation || TryThrow()); i++)
        {
            _world.Step(DiceSimulation.Step, multiThread: false);
            if (Record())
                Finish();
            else
                _currentFrame++;
        }
    }

    protected override void Destroyed() => _world.Dispose();

    RigidBody NewDie()
    {
        var die = _world.CreateRigidBody();
        die.AddShape(new BoxShape(BoardGameDice.Size));
        die.Friction = 0.45f;
        die.Restitution = 0.35f;
        die.DeactivationTime = TimeSpan.FromSeconds(0.1);
        return die;
    }

    bool TryThrow()
    {
        if (_currentSimulatedOffset == (_currentUsedOffset + _simulations.Length) % _simulations.Length)
            return false;
        _awaitingSimulation = false;
        foreach (var thrower in _throwers)
        {
            var die = thrower.Dice;
            die.SetActivationState(true);
            die.Position = thrower.StartPosition;
            die.Orientation = JQuaternion.Identity;
            die.Velocity = thrower.Force + Game.Chance.InBall() * thrower.RandomForce;
            die.AngularVelocity = thrower.Torque + Game.Chance.InBall() * thrower.RandomTorque;
        }
        return true;
    }

    /// True when all dice lie still, or there is no room for another step.
    bool Record()
    {
        var still = true;
        for (var i = 0; i < _throwers.Length; i++)
        {
            var die = _throwers[i].Dice;
            _simulations[_currentSimulatedOffset + i].Positions[_currentFrame] = die.Position;
            _simulations[_currentSimulatedOffset + i].Rotations[_currentFrame] = die.Orientation;
            still &= !die.IsActive;
        }
        return still || _currentFrame == _maxFrames - 1;
    }

    void Finish()
    {
        for (var i = 0; i < _throwers.Length; i++)
        {
            ref var record = ref _simulations[_currentSimulatedOffset + i];
            record.LandingSide = GetLandingSide(_throwers[i].Dice);
            record.LandingFrame = _currentFrame;
        }
        _currentFrame = 0;
        _awaitingSimulation = true;
        _currentSimulatedOffset = (_currentSimulatedOffset + _throwers.Length) % _simulations.Length;
    }
}

/// How one die is thrown: its speed and spin, how much chance adds to each, and from where.
public readonly record struct DiceThrower(Vector3 Force, Vector3 Torque, float RandomForce, float RandomTorque, Vector3 StartPosition, RigidBody Dice);
