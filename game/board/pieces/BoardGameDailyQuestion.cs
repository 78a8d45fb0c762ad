namespace Wendlow;

/// A calendar sheet of card that wanders over the board: where it stands, today's question waits.
public sealed class BoardGameDailyQuestion : Node3D
{
    readonly ItemOnStand _sheet = new(0.7f);
    Timeline? _walk;

    public BoardGameDailyQuestion()
    {
        _sheet.Init(Picture.Shipped("spiral-calendar"));
        Add(_sheet);
        Hit = new(new(-0.3f, 0, -0.3f), new(0.3f, Pawn.Height, 0.3f));
        Active = false;
    }

    /// Where it stands. The id is the day on which it came to this board, and 0 before that.
    public TileData CurrentTileData { get; set; } = new() { TileType = TileData.DailyQuestion };

    public BoardGame? BoardGame { get; private set; }

    /// On a board to which she only comes back it `stays` on its tile: she may be on her way there.
    public void Init(BoardGame boardGame, bool stays)
    {
        BoardGame = boardGame;
        _walk?.Stop();
        CurrentTileData = new() { TileType = TileData.DailyQuestion, PosIndex = stays ? CurrentTileData.PosIndex : 0 };
        Active = false;
    }

    /// One hop for each place, then it turns as its tile lies.
    public void Walk(IReadOnlyList<Vector3> places, Quaternion rotation)
    {
        _walk?.Finish();
        _walk = new(this);
        foreach (var place in places)
            _walk.Then(this.JumpTo(place, 0.25f, 1, 0.25f));
        _walk.Then(this.TurnTo(rotation, 0.2f));
    }

    /// Figures of card turn to the player by themselves, and must not turn twice.
    protected override void LateUpdate() => _sheet.Rotation = Quaternion.Inverse(Rotation);
}
