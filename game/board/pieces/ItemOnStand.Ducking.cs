namespace Wendlow;

/// A figure keeps below the tiles behind it, and makes itself small while the piece stands there.
partial class ItemOnStand
{
    const float Smallest = 0.4f, DuckingSpeed = 8;

    /// In widths of a tile: half the piece with its sign, and the way from its middle to its tile's edge.
    const float PieceReach = 0.45f;

    /// What is narrower than this leaves a tile's sign readable behind it.
    const float Spire = 0.48f;

    float _standing = 1, _fit = 1;

    /// How high and how broad the figure may be, in widths of a tile. Only a spire rises above it.
    public (float Shoulder, float Breadth)? Room
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    }

    public void GiveWayTo(Vector3 piece, Camera camera)
    {
        var sight = piece - camera.WorldPosition;
        var ahead = Vector3.Normalize(sight with { Y = 0 });
        var way = (piece - WorldPosition) with { Y = 0 } / BoardGameTileView.TileWidth;
        var behind = Vector3.Dot(way, ahead);
        // Either low enough or narrow enough will do.
        var clearHeight = (behind - PieceReach) * -sight.Y / (sight with { Y = 0 }).Length();
        var clearWidth = 2 * ((way - ahead * behind).Length() - PieceReach);
        var wanted = behind > PieceReach && Height > 0
            ? Math.Clamp(Math.Max(clearHeight / Height, clearWidth / (_figure.Size.X * _fit)), Smallest, 1)
            : 1;
        if (wanted == _standing || Math.Abs(wanted - _standing) < 0.005f && wanted < 1)
            return;
        _standing = Math.Abs(wanted - _standing) < 0.005f ? wanted : Calc.Mix(_standing, wanted, Math.Min(1, DuckingSpeed * Game.Delta));
        _figure.Scale = _foot.Scale * _standing * _fit;
    }

    void Fit()
    {
        if (Room is not var (shoulder, breadth))
            return;
        _fit = Math.Min(shoulder / Math.Max(shoulder, _figure.TopWiderThan(Spire)), breadth / Math.Max(breadth, _figure.Size.X));
        _figure.Scale = _foot.Scale * _standing * _fit;
    }
}
