namespace Wendlow;

/// Lifts cards from their pile, or a tile from the board, up to the player, and puts them back.
public sealed class MoveItemToCamera(Camera camera)
{
    /// How far away things are held, as a share of the way to the board.
    const float Depth = 0.5f;

    /// How much nearer to the board each further one of several cards is held, and how loosely they are fanned out.
    const float OffsetDistance = 0.004f, RandomPositionAmplitude = 60, RandomRotationAmplitude = 8;

    /// What lay with its face up looks back at the player.
    static readonly Quaternion Upright = Calc.Euler(new(-90, 0, 0));

    readonly List<Held> _items = [];
    readonly List<Vector3> _offsets = [];

    /// The place of the foremost item, facing the player. What is held lies in its space.
    Node3D? _anchor;

    /// Where the items that are held lie, from the front.
    public IReadOnlyList<Vector3> Offsets => _offsets;

    /// The card stands upright then, `height` canvas units high, with its middle at `place`.
    public Task MoveToCamera(Node3D item, Vector2 place, float height, float duration) => Fly(item, place, height, 0, 0, duration, 0);

    /// One after the other, `offset` seconds apart.
    public Task MoveToCamera(IReadOnlyList<Node3D> items, Vector2 place, float height, float duration, float offset) =>
        Task.WhenAll(items.Select((item, i) =>
        {
            var loose = (float)i / items.Count;
            var roll = loose * Game.Chance.Float(-RandomRotationAmplitude, RandomRotationAmplitude);
            return Fly(item, place + Game.Chance.InDisc(loose * RandomPositionAmplitude), height, roll, i * OffsetDistance, duration, i * offset);
        }));

    public void MoveBackItemsInstantly()
    {
        foreach (var item in _items)
            item.PutBack();
        _items.Clear();
        _offsets.Clear();
    }

    /// A flight of one second each, `offset` seconds apart.
    public Task MoveBackItems(float offset)
    {
        var flights = _items.Select((item, i) => item.FlyBack(1, i * offset)).ToArray();
        _items.Clear();
        _offsets.Clear();
        return Task.WhenAll(flights);
    }

    Task Fly(Node3D item, Vector2 place, float height, float roll, float behind, float duration, float delay)
    {
        var depth = camera.Distance * (Depth + behind);
        var middle = At(place, depth);
        var top = At(place + new Vector2(0, height / 2), depth);
        _anchor ??= camera.Add(new Node3D { Rotation = Upright });
        if (_items.Count == 0)
            _anchor.Position = middle;
        _items.Add(new(item, item.Parent!, item.Position, item.Rotation, item.Scale));
        _offsets.Add(Vector3.Transform(middle - _anchor.Position, Quaternion.Inverse(Upright)));
        var size = item.WorldScale.X;
        item.MoveTo(_anchor, keepPlace: true);
        item.Scale = new(size);
        item.ScaleTo(2 * Vector3.Distance(middle, top), duration, Ease.InOutSine, delay);
        item.TurnTo(Calc.Euler(new(0, roll, 0)), duration, Ease.InOutSine, delay);
        return item.PositionTo(_offsets[^1], duration, Ease.InOutSine, delay).Ended;
    }

    /// In the space of the camera.
    Vector3 At(Vector2 place, float depth) => camera.ToLocal(camera.ToWorld(Canvas.ToScreen(place), depth));

    sealed record Held(Node3D Node, Node Parent, Vector3 Position, Quaternion Rotation, Vector3 Scale)
    {
        public void PutBack()
        {
            Node.StopMoves();
            Node.MoveTo(Parent);
            Node.Position = Position;
            Node.Rotation = Rotation;
            Node.Scale = Scale;
            (Node as CardItemView)?.ResetAnim(ignoreLight: false);
        }

        public Task FlyBack(float duration, float delay)
        {
            Node.StopMoves();
            Node.MoveTo(Parent, keepPlace: true);
            Node.ScaleTo(Scale, duration, Ease.InOutSine, delay);
            Node.TurnTo(Rotation, duration, Ease.InOutSine, delay);
            return Node.PositionTo(Position, duration, Ease.InOutSine, delay).Ended;
        }
    }
}
