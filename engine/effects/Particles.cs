namespace Engine;

/// Small things that fly about: confetti, sparks, coins. They start from the node's middle.
public sealed class Particles : Node2D
{
    /// The last part of its life in which a piece fades.
    const float Fading = 0.25f;

    [ThreadStatic] static SKPaint? _paint;

    // Not the game's own chance, which decides about dice.
    readonly Chance _chance = new((uint)Random.Shared.Next());
    readonly List<Piece> _pieces = [];
    float _emitting;
    float _due;

    public Particles() => Size = Vector2.Zero;

    public Particles(Burst look) : this() => Look = look;

    public Burst Look { get; set; } = new();

    /// How far from the middle the pieces start at most.
    public float Radius { get; set; }

    /// Instead of the look's colours; pictures are only faded by it.
    public SKColor? Tint { get; set; }

    /// All pieces end there, wherever it moves. The strength is 0 to 1.
    public Node2D? Pull { get; set; }
    public float PullStrength { get; set; } = 1;

    public bool Playing => _emitting > 0 || _pieces.Count > 0;

    public void Play()
    {
        _emitting = Look.Lasts;
        _due = 0;
        for (var i = 0; i < Look.Count; i++)
            _pieces.Add(Next());
    }

    /// What flies already finishes its way, unless it is cleared.
    public void Stop(bool clear = false)
    {
        _emitting = 0;
        if (clear)
            _pieces.Clear();
        Redraw();
    }

    protected override void Disappeared() => Stop(clear: true);

    /// It has no size: on a layer of its own, what flies far would be cut off.
    protected override bool FadesItself => true;

    protected override void Update()
    {
        if (!Playing)
            return;
        var seconds = Game.Delta;
        Emit(seconds);
        var drag = MathF.Exp(-Look.Drag * seconds);
        for (var i = _pieces.Count - 1; i >= 0; i--)
        {
            var piece = _pieces[i];
            piece.Age += seconds;
            piece.Speed = piece.Speed * drag - new Vector2(0, Look.Gravity * seconds);
            piece.Place += piece.Speed * seconds;
            if (piece.Age < piece.Life)
                _pieces[i] = piece;
            else
                _pieces.RemoveAt(i);
        }
        Redraw();
    }

    protected override void Draw(SKCanvas canvas)
    {
        _paint ??= new() { IsAntialias = true };
        var goal = Pull is { Alive: true } node ? FromCanvas(node.Box.Center) - new Vector2(Area.MidX, Area.MidY) : Vector2.Zero;
        foreach (var piece in _pieces)
        {
            var share = piece.Age / piece.Life;
            var place = new Vector2(piece.Place.X, -piece.Place.Y);
            if (Pull != null)
                place = Vector2.Lerp(place, goal, Calc.Smooth(share) * PullStrength);
            canvas.Save();
            canvas.Translate(Area.MidX + place.X, Area.MidY + place.Y);
            canvas.RotateDegrees(piece.Spin * piece.Age);
            var tilt = Look.Tumbles ? MathF.Cos(piece.Age * piece.Spin / 20) : 1;
            canvas.Scale(piece.Size / Look.Size.Most * tilt, piece.Size / Look.Size.Most);
            DrawPiece(canvas, piece.Kind, Alpha * Math.Min(1, (1 - share) / Fading));
            canvas.Restore();
        }
    }

    void DrawPiece(SKCanvas canvas, int kind, float alpha)
    {
        var size = Look.Size.Most;
        var color = Tint ?? (Look.Pictures.Count > 0 ? SKColors.White : Look.Colors[kind % Look.Colors.Count]);
        _paint!.Color = color.WithAlpha((byte)(color.Alpha * alpha));
        if (Look.Pictures.Count > 0)
            Look.Pictures[kind % Look.Pictures.Count].Draw(canvas, SKRect.Create(-size / 2, -size / 2, size, size), paint: _paint);
        else if (Look.Tumbles)
            canvas.DrawRoundRect(-size / 2, -size / 4, size, size / 2, size * 0.1f, size * 0.1f, _paint);
        else
            canvas.DrawCircle(0, 0, size / 2, _paint);
    }

    void Emit(float seconds)
    {
        if (_emitting <= 0)
            return;
        _due += Math.Min(seconds, _emitting) * Look.Rate;
        _emitting -= seconds;
        for (; _due >= 1; _due--)
            _pieces.Add(Next());
    }

    Piece Next()
    {
        var way = float.DegreesToRadians(Look.Direction + _chance.Float(-Look.Spread / 2, Look.Spread / 2));
        return new()
        {
            Place = _chance.InDisc() * Radius,
            Speed = new Vector2(MathF.Cos(way), MathF.Sin(way)) * Between(Look.Speed),
            Life = Between(Look.Life),
            Size = Between(Look.Size),
            Spin = Between(Look.Spin),
            Kind = _chance.Int(0, 1000),
        };
    }

    float Between((float Least, float Most) limits) => _chance.Float(limits.Least, limits.Most);

    struct Piece
    {
        public Vector2 Place, Speed;
        public float Age, Life, Size, Spin;
        public int Kind;
    }
}
