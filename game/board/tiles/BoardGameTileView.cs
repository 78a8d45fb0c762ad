namespace Wendlow;

/// A tile of the board: locked or open, lying on one side or the other, and what happens when somebody lands on it.
public class BoardGameTileView : BaseTileView, IBoardUpdateListener
{
    /// The board's units for one width of a tile.
    public const float TileWidth = 0.75f;

    /// Each hop of a walk sounds higher than the one before.
    const float PitchStep = 0.06f, HighestPitch = 1.7f;

    static readonly Vector3 Turned = new(0, 0, 180);

    readonly Model _mesh = new() { Casts = false };
    readonly Node3D _brick = new() { Name = "Tile" };
    readonly Node3D _flip = new();
    readonly Node3D _surface = new() { Name = "Surface" };
    readonly TileBody _body;
    readonly float _height;
    BoardGame? _boardGame;
    JumpRewardView? _reward;

    internal BoardGameTileView(TileBodies bodies, BoardGameTileType kind)
    {
        TileType = kind;
        _body = bodies[kind];
        _mesh.Mesh = _body.Open;
        _mesh.Texture = bodies.Texture;
        _height = (_body.Open.Max.Y - _body.Open.Min.Y) * TileWidth;
        _mesh.Scale = new(TileWidth);
        _flip.Position = new(0, _height / 2, 0);
        _flip.Add(_mesh);
        _surface.Position = new(0, _height, 0);
        Children = [_brick, _surface];
        _brick.Add(_flip);
    }

    public BoardGameTileType TileType { get; }

    public override Node3D BrickTransform => _brick;

    /// What is set here looks away from the camera, not towards it as a `LookAtCamera` does. The tiles of the game have no such thing.
    public Node3D? LookAtCameraTransform { get; set; }

    /// Shows what there is to pick up here, once it is given a picture. In play it gets none.
    public ProfileMeshGenerator CollectItem => field ??= _surface.Add(new ProfileMeshGenerator { Height = 0.5f, Scale = new(TileWidth) });

    /// Lies on its other side: nothing is left to do here.
    public bool Flipped { get; private set; }

    public Picture? Sign => CurrentState == TileState.Locked ? Picture.Shipped("locked") : Flipped ? null : _body.Sign;

    public TileState CurrentState
    {
        get;
        set
        {
            field = value;
            _mesh.Mesh = value == TileState.Locked ? _body.Locked : _body.Open;
            _flip.Active = value != TileState.Removed;
        }
    } = TileState.Unlocked;

    /// Tiles are reused: one that comes back begins anew.
    public override void Init(TileData item)
    {
        base.Init(item);
        this.StopMoves(finish: true);
        CurrentState = TileState.Unlocked;
        Turn(false, animated: false);
    }

    public override void Init(Economy economy)
    {
        base.Init(economy);
        RefreshState();
    }

    public virtual void OnBoardUpdate() => RefreshState();

    public void SetBoard(BoardGame? boardGame) => _boardGame = boardGame;

    /// `hop` counts the tiles of this walk before it.
    public void LandEffect(int hop = 0)
    {
        if (AudioManager.IsCreated)
            AudioManager.Instance.PlayAudioClip("Hop", pitch: Math.Min(1 + PitchStep * hop, HighestPitch));
    }

    public void JumpReward(IEconomyItem? reward) => (_reward ??= _surface.Add(new JumpRewardView())).Show(reward?.Amount);

    /// A tile stays where it is for as long as its board does.
    public new void Remove()
    {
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

    public void KeepUpright() => _brick.WorldRotation = Quaternion.Identity;

    protected override void LateUpdate()
    {
        if (LookAtCameraTransform is { } part && BoardCamera.Instance is { } rig)
            part.LookAlong(part.WorldPosition - rig.MainCamera.WorldPosition);
    }

    protected virtual void OnFlipped(bool animated) { }

    /// A small body that belongs to the tile, but does not turn over with it.
    private protected Node3D AddMarker(Mesh mesh, SKColor tint, Vector3 place = default) =>
        _brick.Add(new Node3D { Position = place * TileWidth, Children = [new Model { Mesh = mesh, Tint = tint, Casts = false, Scale = new(TileWidth) }] });

    private protected static Clip Growing(string name, Node3D marker, float from, float to) =>
        new Clip(name, 0.4f).Track(0, 0.4f, size => marker.Scale = new(size), from, to, to > from ? Ease.OutBack : Ease.InBack);

    void RefreshState()
    {
        if (_boardGame != null)
            CurrentState = _boardGame.IsBrickUnlocked(TileType) ? TileState.Unlocked : TileState.Locked;
    }

    void Turn(bool flipped, bool animated)
    {
        Flipped = flipped;
        OnFlipped(animated);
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
