namespace Wendlow;

/// Shows something that has a place on the board.
public class BaseTileView : Node3D, IItemView<TileData>, ITypedItemView<TileData>
{
    TileData? _item;
    Tween? _bounce;

    public virtual string TypeName => _item?.TileType ?? "";

    protected Economy? Economy { get; private set; }

    public virtual TileData? GetItem() => _item;

    public virtual void Init(TileData item) => _item = item;

    public virtual void Init(Economy economy) => Economy = economy;

    /// Where a piece stands on this view. With `willCollect` it takes what lies there, and so stands on the view itself and not on top of that.
    public virtual Node3D SurfaceTransform(bool willCollect) => this;

    public virtual Node3D ContentTransform => this;

    /// The part that gives way.
    public virtual Node3D BrickTransform => this;

    /// Bounces after a landing; what is only shaken by its neighbour (`rotate`) trembles at once, and only when the landing was hard.
    public virtual void Impact(float force, float delay, bool rotate, int direction)
    {
        const int Vibrato = 3;
        var shake = new Vector3(6 * force, 0, 6 * force);
        if (!rotate)
        {
            // A bounce that begins in mid-air would end there.
            _bounce?.Finish();
            _bounce = BrickTransform.JumpToPosition(BrickTransform.Position, 0.2f * force, 1, 0.2f, delay: delay);
            this.ShakeAngles(shake, 0.2f, Vibrato, delay + 0.1f);
        }
        else if (force > 1)
            this.ShakeAngles(shake, 0.1f, Vibrato);
    }

    public void RotateToNextTile(BaseTileView? next)
    {
        if (next == null)
            return;
        var way = next.WorldPosition - WorldPosition;
        WorldRotation = Calc.Euler(new(0, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)) + 90, 0));
    }
}
