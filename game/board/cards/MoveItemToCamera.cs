namespace Wendlow;

/// Lifts cards from their pile, or a landmark's postcard out of its tile, up to the player, and puts them back.
public sealed class MoveItemToCamera
{
    /// How far away things are held, as a share of the way to the board.
    const float Depth = 0.5f;

    /// How far behind each other several cards are held and how loosely they are fanned out, in heights of a card and in degrees.
    const float OffsetDistance = 0.035f, RandomPositionAmplitude = 0.16f, RandomRotationAmplitude = 18;

    /// Seconds in which the focus wanders, and of a flight back.
    const float Focusing = 0.5f, WayBack = 1;

    /// How high the point of departure rises, and in how many seconds.
    const float Lift = 0.6f * BoardGameTileView.TileWidth, Lifting = 0.3f;

    /// What lay with its face up looks back at the player.
    static readonly Quaternion Upright = Calc.Euler(new(-90, 0, 0));

    readonly Camera _camera;
    readonly Hand _hand;
    readonly List<Held> _items = [];
    readonly List<Vector3> _offsets = [];
    readonly List<Quaternion> _rotations = [];

    /// Things leave from here. It rises from where the first of them lay, so that they clear their neighbours.
    Vector3 _worldPosition;
    Tween? _worldPositionAnimation;

    /// The scale of what is held, in the window in which it set off.
    float _size = 1;

    public MoveItemToCamera(Camera camera)
    {
        _camera = camera;
        _hand = new(FollowWindow) { Name = "MoveToRotateParent", Rotation = Upright };
        camera.Add(_hand).Add(Anchor);
    }

    /// The place of the foremost item, which a clip may move. What is held lies in its space, with y towards the player.
    public Node3D Anchor { get; } = new() { Name = "MoveToRotateTransform" };

    /// Where on the canvas the next move holds its items, and how high a card stands there. A window that turns asks again.
    public Func<(Vector2 Middle, float Height)> Place { get; set; } = () => (Vector2.Zero, 900);

    /// How the items of a list lie, from the front.
    public IReadOnlyList<Vector3> Offsets => _offsets;
    public IReadOnlyList<Quaternion> Rotations => _rotations;

    public Task MoveToCamera(Node3D item, float duration, Clip? clip = null)
    {
        Begin(item, clip);
        return Fly(item, Vector3.Zero, Quaternion.Identity, duration, 0);
    }

    /// One after the other, `offset` seconds apart.
    public Task MoveToCamera(IReadOnlyList<Node3D> items, float duration, float offset, Clip? clip = null)
    {
        if (items.Count == 0)
            return Task.CompletedTask;
        Begin(items[0], clip);
        List<Task> flights = [];
        foreach (var (i, item) in items.Index())
        {
            _offsets.Add(GetOffsetPosition(i, items.Count));
            _rotations.Add(Calc.Euler(new(0, Game.Chance.Float(-RandomRotationAmplitude, RandomRotationAmplitude) * i / items.Count, 0)));
            flights.Add(Fly(item, _offsets[^1], _rotations[^1], duration, i * offset));
        }
        return Task.WhenAll(flights);
    }

    public Vector3 GetOffsetPosition(int i, int count)
    {
        var aside = Game.Chance.InDisc(RandomPositionAmplitude * i / count);
        return new Vector3(aside.X, -OffsetDistance * (i + 1), aside.Y) * _size;
    }

    public void MoveBackItemsInstantly()
    {
        foreach (var item in LetGo())
            item.PutBack();
    }

    public Task MoveBackItems(float offset) => Task.WhenAll([.. LetGo().Select((item, i) => item.FlyBack(WayBack, i * offset))]);

    void Begin(Node3D first, Clip? clip)
    {
        _size = Aim();
        _hand.Scale = Vector3.One;
        var start = _worldPosition = first.WorldPosition;
        _worldPositionAnimation?.Stop();
        _worldPositionAnimation = new(_hand, 0, Lift, Lifting, up => _worldPosition = start + Vector3.UnitY * up, Ease.OutQuad);
        Anchor.StopClip();
        Anchor.Position = Vector3.Zero;
        Anchor.Rotation = Quaternion.Identity;
        if (clip != null)
            Anchor.Play(clip);
        _camera.FindAbove<BoardCamera>()?.SetFieldOfViewFollowTarget(first, Focusing);
    }

    Task Fly(Node3D item, Vector3 offset, Quaternion rotation, float duration, float delay)
    {
        var held = new Held(item, item.Parent!, item.Position, item.Rotation, item.Scale);
        _items.Add(held);
        held.Flight = Anchor.Run(async token =>
        {
            if (delay > 0)
                await Game.Seconds(delay, token);
            var size = item.WorldScale.X;
            item.MoveTo(Anchor, keepPlace: true);
            item.Scale = new(size / Anchor.WorldScale.X);
            item.ScaleTo(_size, duration, Ease.InOutSine);
            item.TurnTo(rotation, duration, Ease.InOutSine);
            held.Way = new(item, 0, 1, duration, way => item.Position = Vector3.Lerp(Anchor.ToLocal(_worldPosition), offset, way), Ease.InOutSine);
            await held.Way.Ended;
        });
        return held.Flight.Ended;
    }

    Held[] LetGo()
    {
        Held[] held = [.. _items];
        foreach (var item in held)
        {
            item.Flight?.Stop();
            item.Way?.Stop();
            item.Node.StopMoves();
        }
        _items.Clear();
        _offsets.Clear();
        _rotations.Clear();
        _camera.FindAbove<BoardCamera>()?.SetFieldOfViewFollowTarget(null, Focusing);
        return held;
    }

    /// Moves the hand to its place before the camera, and returns how large it holds a card there.
    float Aim()
    {
        var (middle, height) = Place();
        var depth = _camera.Distance * Depth;
        _hand.Position = At(middle, depth);
        return 2 * Vector3.Distance(_hand.Position, At(middle + new Vector2(0, height / 2), depth));
    }

    void FollowWindow()
    {
        if (_items.Count > 0)
            _hand.Scale = new(Aim() / _size);
    }

    /// In the space of the camera.
    Vector3 At(Vector2 place, float depth) => _camera.ToLocal(_camera.ToWorld(Canvas.ToScreen(place), depth));

    sealed class Hand(Action followWindow) : Node3D
    {
        protected override void FitWindow() => followWindow();
    }

    sealed record Held(Node3D Node, Node Parent, Vector3 Position, Quaternion Rotation, Vector3 Scale)
    {
        public Routine? Flight { get; set; }
        public Tween? Way { get; set; }

        public void PutBack()
        {
            Node.MoveTo(Parent);
            Node.Position = Position;
            Node.Rotation = Rotation;
            Node.Scale = Scale;
            (Node as CardItemView)?.ResetAnim(ignoreLight: false);
        }

        public Task FlyBack(float duration, float delay)
        {
            var size = Node.WorldScale;
            Node.MoveTo(Parent, keepPlace: true);
            Node.Scale = size / Parent.WorldScale;
            Node.ScaleTo(Scale, duration, Ease.InOutSine, delay);
            Node.TurnTo(Rotation, duration, Ease.InOutSine, delay);
            return Node.PositionTo(Position, duration, Ease.InOutSine, delay).Ended;
        }
    }
}
