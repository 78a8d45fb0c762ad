namespace Wendlow;

/// A tile of the board: locked or open, lying on one side or the other, and what happens when somebody lands on it.
public class BoardGameTileView : BaseTileView
{
    /// The board's units for one width of a tile.
    public const float TileWidth = 0.75f;

    static readonly SKColor Dark = new(102, 102, 102);
    static readonly Vector3 Turned = new(0, 0, 180);

    readonly Model _mesh = new() { Casts = false };
    readonly Node3D _brick = new() { Name = "Tile" };
    readonly Node3D _flip = new();
    readonly Node3D _surface = new() { Name = "Surface" };
    readonly float _height;
    TileState _currentState = TileState.Unlocked;

    internal BoardGameTileView(Mesh mesh, SceneTexture texture)
    {
        _mesh.Mesh = mesh;
        _mesh.Texture = texture;
        _height = (mesh.Max.Y - mesh.Min.Y) * TileWidth;
        _mesh.Scale = new(TileWidth);
        _flip.Position = new(0, _height / 2, 0);
        _flip.Add(_mesh);
        _surface.Position = new(0, _height, 0);
        Children = [_brick, _surface];
        _brick.Add(_flip);
    }

    public BoardGameTileType TileType => GetItem()?.Kind ?? BoardGameTileType.Empty;

    public override Node3D BrickTransform => _brick;

    /// Lies on its other side: nothing is left to do here.
    public bool Flipped { get; private set; }

    public TileState CurrentState
    {
        get => _currentState;
        set
        {
            _currentState = value;
            _mesh.Tint = value == TileState.Locked ? Dark : SKColors.White;
        }
    }

    /// Tiles are reused: one that comes back begins anew.
    public override void Init(TileData item)
    {
        base.Init(item);
        CurrentState = TileState.Unlocked;
        Turn(false, animated: false);
    }

    /// A locked tile stays as it is.
    public void SetTileFlipped(bool flipped, bool animated)
    {
        if (CurrentState != TileState.Locked && flipped != Flipped)
            Turn(flipped, animated && Shown);
    }

    /// On the tile itself when the piece has come to stay, else on top of what lies there.
    public override Node3D SurfaceTransform(bool willCollect) => !willCollect && Find<TokenStack>()?.GetTopTransform() is { } top ? top : _surface;

    public override void Impact(float force, float delay, bool rotate, int direction)
    {
        base.Impact(force, delay, rotate, direction);
        Find<TokenStack>()?.Impact(force, delay, rotate: false, direction);
    }

    /// Turns the picture upright, whichever way the board runs here.
    public void KeepUpright() => _brick.WorldRotation = Quaternion.Identity;

    void Turn(bool flipped, bool animated)
    {
        Flipped = flipped;
        _flip.StopMoves();
        var rest = new Vector3(0, _height / 2, 0);
        if (!animated)
        {
            _flip.Angles = flipped ? Turned : Vector3.Zero;
            _flip.Position = rest;
            return;
        }
        _flip.TurnTo(flipped ? Turned : Vector3.Zero, 0.4f, Ease.InOutCubic);
        _flip.JumpToPosition(rest, 0.5f, 1, 0.4f);
    }
}
