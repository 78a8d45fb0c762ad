namespace Wendlow;

/// Brings cards or a tile from the board before the player's eyes, and puts them back where they were.
public sealed class MoveItemToCamera : Node
{
    const float OffsetDistance = 0.04f, RandomPositionAmplitude = 0.12f, RandomRotationAmplitude = 8;

    /// How far from the eye they are held, and how far they first leap up from the board.
    const float Near = 2.9f, Leap = 0.5f;

    /// What lies on the board has its face up; before the camera its face looks back.
    static readonly Quaternion FaceToViewer = Calc.Euler(new(-90, 0, 0));

    static readonly Ease Lerp = Ease.InOutCubic;

    readonly Node3D _anchor = new() { Name = "MoveToRotateTransform", Position = new(0, 0.12f, Near) };
    readonly List<Held> _items = [];

    public void Init(BoardCamera boardCamera) => boardCamera.MainCamera.Add(_anchor);

    /// One after the other, `offset` seconds apart, fanned out in front of the camera.
    public void MoveToCamera(IReadOnlyList<Node3D> items, float duration, float offset)
    {
        for (var i = 0; i < items.Count; i++)
        {
            var loose = (float)i / items.Count;
            var roll = Calc.Euler(new(0, 0, loose * Game.Chance.Float(-RandomRotationAmplitude, RandomRotationAmplitude)));
            Fly(items[i], GetOffsetPosition(i, items.Count), roll, duration, i * offset);
        }
    }

    public void MoveToCamera(Node3D item, float duration) => Fly(item, Vector3.Zero, Quaternion.Identity, duration, 0);

    /// Where the i-th of some items is held.
    public static Vector3 GetOffsetPosition(int i, int count)
    {
        var aside = Game.Chance.InDisc((float)i / count * RandomPositionAmplitude);
        return new(aside, OffsetDistance * (i + 1));
    }

    public void MoveBackItemsInstantly()
    {
        foreach (var item in _items)
        {
            item.Flight?.Stop();
            item.PutBack();
        }
        _items.Clear();
    }

    /// A flight of one second each, `offset` seconds apart.
    public Task MoveBackItems(float offset)
    {
        var flights = _items.Select((item, i) =>
        {
            item.Flight?.Stop();
            var (place, turn) = (item.Node.WorldPosition, item.Node.WorldRotation);
            return new Tween(this, 0, 1, 1, weight =>
            {
                item.Node.WorldPosition = Vector3.Lerp(place, item.Place, weight);
                item.Node.WorldRotation = Quaternion.Slerp(turn, item.Turn, weight);
            }, Lerp, i * offset).Then(item.PutBack).Ended;
        }).ToArray();
        _items.Clear();
        return Task.WhenAll(flights);
    }

    void Fly(Node3D node, Vector3 offset, Quaternion roll, float duration, float delay)
    {
        var item = new Held(node, node.Parent!, node.WorldPosition, node.WorldRotation, node.Scale);
        _items.Add(item);
        item.Flight = new Tween(this, 0, 1, duration, weight =>
        {
            var start = item.Place + new Vector3(0, Leap * Math.Min(1, weight * 4), 0);
            node.WorldPosition = Vector3.Lerp(start, _anchor.ToWorld(offset), weight);
            node.WorldRotation = Quaternion.Slerp(item.Turn, _anchor.WorldRotation * roll * FaceToViewer, weight);
        }, Lerp, delay).Then(() =>
        {
            // From now on it moves with the camera.
            node.MoveTo(_anchor, keepPlace: true);
            (node.Position, node.Rotation) = (offset, roll * FaceToViewer);
        });
    }

    sealed record Held(Node3D Node, Node Parent, Vector3 Place, Quaternion Turn, Vector3 Scale)
    {
        public Tween? Flight { get; set; }

        public void PutBack()
        {
            Node.MoveTo(Parent);
            (Node.WorldPosition, Node.WorldRotation, Node.Scale) = (Place, Turn, Scale);
        }
    }
}
