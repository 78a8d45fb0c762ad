namespace Wendlow;

/// A name on a plate that turns to the player. It is a card in the scene: as part of the interface, all of that would be drawn anew with each step.
public sealed class BoardGameUsername : Node3D
{
    /// In units of the board.
    const float PlateHeight = 0.24f;

    /// Instead of a storey: next to the face, where it hides none.
    public const int Beside = -1;

    /// Next to the face too, but towards the middle of the board, where somebody stands on the other side.
    public const int Inward = -2;

    const float HalfFace = 0.3f;

    /// So much closer to the camera, and smaller, it looks the same, and no landmark cuts it off.
    const float Closer = 0.15f;

    /// In points of the print: its height, and by how much it is wider than the name.
    const int PrintHeight = 72, Margin = 48;

    const int LongestName = 14;
    const float StoreyHeight = PlateHeight + 0.04f, ClimbTime = 0.2f, LeastMove = 0.03f;

    readonly Node3D _front = new() { Scale = new(1 - Closer) };
    readonly Vector3 _lowest;
    readonly ProfileMeshGenerator _plate = new() { Angles = new(-90, 0, 0), IgnoreLight = 1, Casts = false, CornerRadius = PlateHeight * 0.45f };
    Picture? _print;
    Camera? _worldCamera;

    /// How far it has moved to the right, away from the window's side.
    float _aside;

    bool _fits = true;

    /// 1 if the place next to the face is at its right, -1 at its left.
    int _side = 1;

    /// `height` is measured as the player sees it, since the figures lean back. The plate floats before its neighbours.
    public BoardGameUsername(float height) => Add(_front).Add(_plate).Position = _lowest = new(0, height, -0.3f);

    public string? Username { get; private set; }

    /// 0 right over the piece, more where a neighbour's name is in the way.
    public int Storey
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            _plate.PositionTo(PlaceOf(value), ClimbTime);
        }
    }

    /// The side away from the middle of the board: 1 for the right.
    int Outward => Vector3.Dot(WorldPosition, Right) < 0 ? -1 : 1;

    public Vector2 Size => _plate.Size;

    public void Init(string username)
    {
        Username = username;
        _worldCamera = BoardCamera.Instance?.MainCamera;
        var text = new Label { Text = Shortened(username), Style = Fonts.Heading.In(SKColors.White), Align = Align.Center };
        var width = (int)text.TextWidth + Margin;
        var earlier = _print;
        _print = Picture.Drawn(width, PrintHeight, canvas =>
        {
            canvas.Clear(Hues.Night);
            canvas.Translate(width / 2f, PrintHeight / 2f);
            text.Print(canvas);
        });
        _plate.GeneratedRect = new Vector2(width, PrintHeight) * (PlateHeight / PrintHeight);
        _plate.Generate(_print);
        earlier?.Dispose();
    }

    public bool IsBehindButtons(int storey) =>
        _worldCamera?.ToCanvas(ToWorld(PlaceOf(storey) + Vector3.UnitY * (PlateHeight / 2))) is { } top
        && top.Y > Canvas.Size.Y / 2 - HomeTabView.UpperRowFoot;

    /// Leaves the columns of buttons at the window's sides, and below them the very edge, as far as it stays at its piece.
    /// It vanishes unless it `stays`, and while its piece stands under them or beyond the window.
    public void LeaveColumns(bool stays)
    {
        var (aside, side, fits) = FindRoom();
        fits &= stays;
        if (fits != _fits)
            _plate.ScaleTo((_fits = fits) ? 1 : 0, ClimbTime);
        if (Math.Abs(aside - _aside) < LeastMove && side == _side)
            return;
        (_aside, _side) = (aside, side);
        _plate.PositionTo(PlaceOf(Storey), ClimbTime);
    }

    public bool IsInTheWayOf(BoardGameUsername other, int storey)
    {
        var apart = other.WorldPosition - WorldPosition;
        var moved = other.PlaceOf(storey) - PlaceOf(Storey);
        return Math.Abs(Vector3.Dot(apart, Right) + moved.X) < (Size.X + other.Size.X) / 2 && Math.Abs(Vector3.Dot(apart, Up) + moved.Y) < PlateHeight;
    }

    /// Whether it would lie over another's piece in that storey. It may touch the hair, as beside a face with somebody right behind.
    public bool Hides(Node3D piece, int storey)
    {
        var apart = piece.WorldPosition - WorldPosition;
        var place = PlaceOf(storey);
        return Math.Abs(place.X - Vector3.Dot(apart, Right)) < Size.X / 2 + 0.8f * HalfFace && place.Y - Vector3.Dot(apart, Up) is > 0 and < Pawn.Height;
    }

    protected override void LateUpdate()
    {
        if (_worldCamera == null)
            return;
        WorldRotation = _worldCamera.WorldRotation;
        _front.Position = Closer * ToLocal(_worldCamera.WorldPosition);
    }

    /// The camera has just gone round the board, and a popup may keep the first picture of it.
    protected override void FitWindow() => LateUpdate();

    protected override void Destroyed() => _print?.Dispose();

    Vector3 PlaceOf(int storey) => storey < 0
        ? _lowest + new Vector3((Size.X / 2 + HalfFace) * (storey == Beside ? _side : -Outward), -Pawn.Height / 2, 0)
        : _lowest + new Vector3(_aside, StoreyHeight * storey, 0);

    /// On the side away from the middle of the board there is nothing to hide, but perhaps no room.
    (float Aside, int Side, bool Fits) FindRoom()
    {
        if (_worldCamera?.ToCanvas(ToWorld(_lowest)) is not { } middle || _worldCamera.ToCanvas(ToWorld(_lowest + Vector3.UnitX)) is not { } next)
            return (0, Outward, true);
        var column = HomeTabView.ColumnReach;
        var edge = middle.Y < Canvas.Size.Y / 2 - column.Y ? 0 : column.X;
        var inward = -Math.Sign(middle.X);
        var room = (Canvas.WindowWidth / 2 - edge - Math.Abs(middle.X)) / (next.X - middle.X);
        return (inward * Math.Clamp(Size.X / 2 - room, 0, Size.X / 2 + HalfFace), room < HalfFace + Size.X ? inward : Outward, room > -HalfFace);
    }

    static string Shortened(string name) =>
        name.EnumerateRunes().Count() <= LongestName ? name : string.Concat(name.EnumerateRunes().Take(LongestName - 1)) + "…";
}
