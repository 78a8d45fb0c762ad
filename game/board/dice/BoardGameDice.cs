namespace Wendlow;

/// The die on the board. It flies as a recorded throw did, turned beforehand so that the wanted number comes up.
public sealed class BoardGameDice : Node3D
{
    public const float Size = 0.54f * BoardGameTileView.TileWidth;

    const float AvoidRadius = 0.45f, AvoidForce = 2.4f, AvoidDamper = 0.6f, RandomOffset = 1.5f;

    /// Where the simple throw comes from.
    static readonly Vector3 InitAnimationPosition = new(-5, 3, -5);

    static readonly DiceRotation[] DiceRotations =
        [new(1, new(90, 0, 0)), new(2, new(180, 0, 0)), new(3, new(0, 0, 90)), new(4, new(0, 0, -90)), new(5, Vector3.Zero), new(6, new(-90, 0, 0))];

    static readonly PerRun<DieBodies> Bodies = new(() => new());

    readonly Shade _shade = new();
    readonly ThrownNumber _number = new();

    public BoardGameDice()
    {
        Children = [DiceContainer, _shade, _number];
        DiceContainer.Add(DiceRotator).Add(Dice);
        Position = SomewhereNear();
        Active = false;
    }

    /// Follows the flight.
    public Node3D DiceContainer { get; } = new() { Name = "DiceContainer" };

    /// Undoes the turn in which the recorded throw ends.
    public Node3D DiceRotator { get; } = new() { Name = "DiceRotator" };

    public Model Dice { get; } = new() { Name = "Dice" };

    /// What pushes the die aside on every board, and on this one.
    public List<Node3D> StartingAvoidTransforms { get; } = [];
    public List<Node3D> AvoidTransforms { get; private set; } = [];

    /// While this offer runs, the player's lucky number has pips of gold.
    public ITypedObject? PiggyBankFeature { get; set; }
    public EventFeatureController? OfferFeatureController { get; set; }

    /// Knows a free spot near a piece. Without it the die falls on the piece's own spot.
    public Func<Vector3, Vector3>? FindRestingPlace { get; set; }

    /// The number whose pips shine; 0 for none.
    public int ShownLuckyNumber { get; private set; }

    /// Called when something comes to lie before the board, since the thrown number would show through.
    public void HideNumber() => _number.Leave();

    /// Takes the die away until the next throw, as on a landmark's run, which is walked without it.
    public void Leave()
    {
        if (Shown)
            this.ScaleTo(0, 0.2f, Ease.InBack).Then(() => (Active, Scale) = (false, Vector3.One));
    }

    public void ResetAvoidTransforms() => AvoidTransforms = [.. StartingAvoidTransforms];

    /// Plays the throw so that it ends beside the piece with this number up. Cancelled, it lies there at once.
    public async Task Roll(Vector3 piecePosition, int value, float speed, DiceSimulation simulation, CancellationToken token)
    {
        SetDiceHoleMaterials();
        _number.Active = false;
        var last = simulation.LandingFrame;
        var rest = simulation.Positions[last];
        var spot = FindRestingPlace?.Invoke(piecePosition) ?? piecePosition with { Y = 0 };
        // The recording runs straight ahead; the die comes from where the player sits.
        Angles = new(0, Camera.Main is { } camera ? Calc.Angles(camera.WorldRotation).Y : 0, 0);
        Position = ((Parent as Node3D)?.ToLocal(spot) ?? spot) - Vector3.Transform(rest with { Y = rest.Y - Size / 2 }, Rotation);
        var home = Position;
        Active = true;
        Dice.Angles = RotationOf(value);
        DiceRotator.Rotation = Quaternion.Inverse(simulation.Rotations[last]);
        for (var t = 0f; t < last - 1 && !token.IsCancellationRequested; t += Game.Delta * speed / DiceSimulation.Step)
        {
            var i = (int)t;
            DiceContainer.Position = Vector3.Lerp(simulation.Positions[i], simulation.Positions[i + 1], t - i);
            DiceContainer.Rotation = Quaternion.Slerp(simulation.Rotations[i], simulation.Rotations[i + 1], t - i);
            AvoidTransformsCollision();
            // However it was pushed about on its way, it makes for the spot where it can be read.
            if (FindRestingPlace != null)
                Position = Vector3.Lerp(Position, home, Math.Min(1, Game.Delta * 20 * t / last));
            await Game.NextFrame();
        }
        DiceContainer.Position = rest;
        DiceContainer.Rotation = simulation.Rotations[last];
        _number.Show(value, rest);
    }

    /// A simpler throw without a recording: the die spins and bounces into the middle. The game plays recorded ones.
    public async Task Roll(int value)
    {
        var chance = Game.Chance;
        SetDiceHoleMaterials();
        _number.Active = false;
        Position = SomewhereNear() with { Y = BoardPlan.Lawn * BoardGameTileView.TileWidth };
        Active = true;
        DiceContainer.WorldPosition = InitAnimationPosition;
        DiceContainer.Angles = Vector3.Zero;
        Dice.WorldRotation = Calc.Euler(RotationOf(value));
        var duration = chance.Float(0.5f, 1);
        DiceContainer.TurnBy(new Vector3(Signed(chance.Int(1, 4)), Signed(chance.Float()), Signed(chance.Int(1, 4))) * 360, duration, Ease.OutSine);
        await DiceContainer.JumpToPosition(new(0, Size / 2, 0), chance.Float(0.4f, 0.6f), chance.Int(3, 6), duration, Ease.OutSine).Ended;

        // One way about as often as the other.
        float Signed(float turns) => chance.Int(0, 100) < 51 ? -turns : turns;
    }

    public void SetDiceHoleMaterials()
    {
        var pays = PiggyBankFeature is { } feature && OfferFeatureController?.IsFeatureActive(feature.TypeName) == true;
        ShownLuckyNumber = pays && WendlowUserDataManager.DiceLuckyNumber is >= 1 and <= 6 and var lucky ? lucky : 0;
        var body = Bodies.Value[ShownLuckyNumber];
        Dice.Mesh = body.Mesh;
        Dice.Texture = body.Texture;
    }

    /// Steps aside from what is near, the more the nearer it is.
    public void AvoidTransformsCollision()
    {
        var die = DiceContainer.WorldPosition;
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

    protected override void LateUpdate()
    {
        var height = DiceContainer.Position.Y - Size / 2;
        _shade.Position = DiceContainer.Position with { Y = 0 };
        _shade.Radius = Math.Max(0.1f, 0.42f - height * 0.2f) * BoardGameTileView.TileWidth;
    }

    static Vector3 RotationOf(int value) => Array.Find(DiceRotations, face => face.Roll == value).Rotation;

    static Vector3 SomewhereNear() => new(Game.Chance.Spread(RandomOffset), 0, Game.Chance.Spread(RandomOffset));
}

/// How the die lies when a number is up.
public readonly record struct DiceRotation(int Roll, Vector3 Rotation);
