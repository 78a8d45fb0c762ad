/*
 * Moves the raider's ball through one raid: it swells up at its rest, flies at a local, bounces
 * off and shrinks away. ShowBall comes first, since it clears what the last throw left behind.
 * DoAttackAnimStepOne then moves `_ball` within `_ballParent`, so its offsets count from BallRest,
 * and HideBall shrinks the parent where the ball has got to.
 */
namespace Wendlow;

partial class PvpAttackAreaView
{
    /// <summary>
    /// WindUp and Impact are seconds from the start of the throw, Rebound counts from the impact: a
    /// throw lasts 1.15 + 0.6 = 1.75.
    /// </summary>
    const float BallRadius = 0.3f, WindUp = 0.55f, Impact = 1.15f, Rebound = 0.6f, ChestHeight = 0.6f;
    const int BallRings = 12;
    const string BallAppearSound = "CollectableAppear", BallThrownSound = "Whoosh", LocalFallsSound = "GiftImpact", ShieldSound = "Ring";

    static readonly Vector3 BallRest = new(0, BallRadius, -1.35f);
    static readonly Burst Puff = new() { Count = 14, Life = (0.3f, 0.6f), Size = (8, 16), Speed = (90, 180), Drag = 2 };

    readonly Node3D _ballParent = new() { Position = BallRest, Scale = Vector3.Zero };
    readonly Model _ball = new();
    readonly Node3D _ballSparks = new();
    readonly Node3D _target = new();
    readonly Image _shield = new(Icons.Shield) { DieCut = true, Solid = false, Size = new(130), Scale = Vector2.Zero };
    readonly Particles _hitSystem = new(Puff with { Pictures = [Icons.EventScore], Size = (16, 30) });
    readonly Particles _shieldSystem = new(Puff with { Colors = [Hues.Info, SKColors.White] });
    readonly Particles _ballSpawnParticles = new(Puff with { Colors = [Hues.Gold, SKColors.White] }), _ballHideParticles = new(Puff);
    readonly StateChanger<Local> _throwRotationStateSwitcher;

    public async Task ShowBall()
    {
        PutBallBack();
        AudioManager.Instance.PlayAudioClip(BallAppearSound);
        _ballSpawnParticles.Play();
        _ballParent.Play(Swelling("ShowBall", 0, 1, 0.05f, Ease.OutBack));
        // Returns while the ball still grows; the whole swelling takes 0.6 seconds.
        await Game.Seconds(0.2f);
    }

    /// A raid that was called off makes no smoke.
    public void HideBall(bool pressedX)
    {
        // A thrown ball goes where it lies, not where it was thrown from.
        _ball.StopClip();
        // Scaling works about the parent's origin, so the parent takes over the ball's offset;
        // otherwise shrinking would drag the ball back to its rest.
        _ballParent.Position = _ballSparks.Position = BallRest + _ball.Position;
        _ball.Position = Vector3.Zero;
        if (!pressedX)
            _ballHideParticles.Play();
        _ballParent.Play(Swelling("HideBall", _ballParent.Scale.X, 0, 0, Ease.InBack));
    }

    /// Ends as the ball strikes; it rebounds by itself.
    public async Task DoAttackAnimStepOne(int index, bool saved)
    {
        _throwRotationStateSwitcher.SetState((Local)index);
        // Read only after SetState has moved `_target`. For local 2: (0, 0.6, 0.35) - (0, 0.3,
        // -1.35) = (0, 0.3, 1.7).
        var hit = _target.Position - BallRest;
        var back = -Vector3.Normalize(hit with { Y = 0 }) * 0.5f;
        // Y = 0 is the resting height. `back` is 0.5 long, so the ball ends 1.5 short of a
        // shielded local and 0.7 short of one it has hit.
        var end = hit with { Y = 0 } + back * (saved ? 3 : 1.4f);
        _ball.Play(new Clip("ThrowBallStepOne", Impact + Rebound).Track(0, Impact + Rebound, time =>
        {
            _ball.Angles = new(Math.Max(0, time - WindUp) * 600, 0, 0);
            _ball.Position = time < WindUp ? Arc(Vector3.Zero, back, 0.2f, time / WindUp)
                : time < Impact ? Arc(back, hit, 1.3f, (time - WindUp) / (Impact - WindUp))
                : Arc(hit, end, 0.6f, (time - Impact) / Rebound);
        }, 0, Impact + Rebound, Ease.Linear));
        await Game.Seconds(WindUp);
        AudioManager.Instance.PlayAudioClip(BallThrownSound);
        await Game.Seconds(Impact - WindUp);
        AudioManager.Instance.PlayAudioClip(saved ? ShieldSound : LocalFallsSound);
        (saved ? _shieldSystem : _hitSystem).Play();
        if (saved)
            _shield.ScaleTo(1, 0.2f, Ease.OutBack).Then(() => _shield.ScaleTo(0, 0.3f, Ease.InBack, delay: 1.5f));
    }

    /// <summary>
    /// The parabola adds nothing at either end and the full height halfway; at 0.25 it adds 4 *
    /// 0.25 * 0.75 = 0.75 of it.
    /// </summary>
    static Vector3 Arc(Vector3 from, Vector3 to, float height, float way) => Vector3.Lerp(from, to, way) + Vector3.UnitY * (4 * height * way * (1 - way));

    static Mesh BallMesh()
    {
        var line = Enumerable.Range(0, BallRings + 1).Select(ring => MathF.SinCos(ring * MathF.PI / BallRings))
            .Select(at => new Vector2(at.Sin, -at.Cos) * BallRadius).ToArray();
        // The 13 points run from bottom to top. Neighbouring bands share points 5 and 7, so no gap
        // opens between the colours.
        return new MeshBuilder().Turned(20, Hues.Gold, line.AsSpan(0, 6)).Turned(20, Hues.Info, line.AsSpan(5, 3)).Turned(20, Hues.Gold, line.AsSpan(7))
            .Build();
    }

    /// <summary>
    /// The tracks overlap, so each one writes its own axis and keeps the other two.
    /// </summary>
    Clip Swelling(string name, float from, float to, float apart, Ease ease) => new Clip(name, 2 * apart + 0.5f)
        .Track(0, 0.4f, x => _ballParent.Scale = _ballParent.Scale with { X = x }, from, to, ease)
        .Track(apart, apart + 0.2f, y => _ballParent.Scale = _ballParent.Scale with { Y = y }, from, to, ease)
        .Track(2 * apart, 2 * apart + 0.5f, z => _ballParent.Scale = _ballParent.Scale with { Z = z }, from, to, ease);

    void PutBallBack()
    {
        // Clips stop first, as a running one would write over the values set below.
        _ball.StopClip();
        _ballParent.StopClip();
        _ball.Position = _ball.Angles = _ballParent.Scale = Vector3.Zero;
        _ballParent.Position = _ballSparks.Position = BallRest;
        _shield.StopMoves();
        _shield.Scale = Vector2.Zero;
    }
}
