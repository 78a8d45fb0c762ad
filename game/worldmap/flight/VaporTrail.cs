/*
 * While `Emitting` is set, leaves a puff at the wing's place at even intervals. Models are added
 * until there are twelve, and then reused in turn.
 */
namespace Wendlow;

/// Puffs that a wing leaves behind, and that shrink away.
public sealed class VaporTrail(Node3D source) : Node3D
{
    const int Puffs = 12;
    const float Life = 0.9f;

    readonly Mesh _puff = new MeshBuilder().Turned(6, SKColors.White, new(0, -0.04f), new(0.035f, -0.02f), new(0.035f, 0.02f), new(0, 0.04f)).Build();
    readonly List<Model> _puffs = [];
    int _next;
    double _due;

    public bool Emitting { get; set; }

    protected override void LateUpdate()
    {
        if (!Emitting || Game.Time < _due)
            return;
        // 0.9 / 12 = 0.075 s between puffs, so a model's turn comes round again after 0.9 s, when
        // it has just shrunk to nothing.
        _due = Game.Time + Life / Puffs;
        if (_puffs.Count < Puffs)
            _puffs.Add(Add(new Model { Mesh = _puff, Casts = false, Unlit = 0.7f }));
        var puff = _puffs[_next++ % _puffs.Count];
        puff.StopMoves();
        puff.WorldPosition = source.WorldPosition;
        puff.Scale = Vector3.One;
        puff.ScaleTo(0, Life, Ease.InQuad);
    }

    protected override void Destroyed() => _puff.Dispose();
}
