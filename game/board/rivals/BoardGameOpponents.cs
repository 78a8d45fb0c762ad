namespace Wendlow;

/// The pieces of the other travellers, one for each.
public sealed class BoardGameOpponents : Node3D
{
    /// From further up nobody could tell whose name it is.
    const int HighestStorey = 1;

    readonly IdentifiableItemViewPool<WendlowEventUserData, BoardGameOpponent> _itemViewPool;
    Vector3? _playerAt;

    public BoardGameOpponents() => _itemViewPool = new(this, () => new());

    public BoardGame? BoardGame { get; private set; }

    /// Off where the camera comes so near that the names would lie before everything else.
    public bool ShowsNames { get; set; } = true;

    public void Init(BoardGame boardGame) => BoardGame = boardGame;

    /// A new piece has no place yet.
    public BoardGameOpponent GetOpponent(WendlowEventUserData player) => GetExistingOpponent(player) ?? _itemViewPool.GetNewItemView(player);

    public BoardGameOpponent? GetExistingOpponent(WendlowEventUserData player) => _itemViewPool.GetItemView(player.ID);

    public void GiveBack(BoardGameOpponent opponent) => _itemViewPool.GiveBack(opponent);

    /// The pool's own list, which changes when one comes or goes.
    public IReadOnlyList<BoardGameOpponent> GetOpponents() => _itemViewPool.GetItemViews();

    public List<BoardGameOpponent> GetOpponentsByPosIndex(int posIndex) => [.. GetOpponents().Where(it => it.CurrentTileData?.PosIndex == posIndex)];

    public void RemoveOpponentsByPosIndex(int posIndex) => Remove(GetOpponentsByPosIndex(posIndex));

    /// Removes all pieces, also those that wait for their next use.
    public void Unload() => Remove([.. _itemViewPool.GetItemViewInstances()]);

    /// Neighbours have their names one above the other, and none hides a face, a local or the question of the day.
    /// A name that only has room behind the buttons, or high above, is away.
    /// Whoever is on the way keeps hers where it is, and so do all while the player is. This costs a few microseconds, so nobody has to tell what has moved.
    protected override void LateUpdate()
    {
        var player = BoardGame?.PlayerItem;
        var wasAt = _playerAt;
        _playerAt = player?.WorldPosition;
        if (_playerAt != wasAt)
            return;
        var opponents = GetOpponents();
        for (var i = 0; i < opponents.Count; i++)
            if (!opponents[i].IsOnTheWay)
            {
                var name = opponents[i].BoardGameUsername;
                name.LeaveColumns(stays: ShowsNames && name.Storey <= HighestStorey && !name.IsBehindButtons(name.Storey));
                name.Storey = StoreyOf(i);
            }
    }

    /// Over the piece, or next to it where the name would hide a face or lie behind the buttons.
    int StoreyOf(int index)
    {
        var above = FreeStorey(index);
        return !HidesFace(index, 0) && !GetOpponents()[index].BoardGameUsername.IsBehindButtons(above) ? above
            : IsFree(index, BoardGameUsername.Beside) ? BoardGameUsername.Beside
            : IsFree(index, BoardGameUsername.Inward) ? BoardGameUsername.Inward
            : above;
    }

    void Remove(List<BoardGameOpponent> opponents) => opponents.ForEach(opponent => _itemViewPool.GiveBack(opponent, hard: true));

    bool HidesFace(int index, int storey)
    {
        var opponents = GetOpponents();
        var name = opponents[index].BoardGameUsername;
        for (var i = 0; i < opponents.Count; i++)
            if (i != index && name.Hides(opponents[i], storey))
                return true;
        return BoardGame is { } board && (board.PlayerItem is { } player && name.Hides(player, storey) || HidesLocal(board, name, storey)
            || board.DailyQuestion.Shown && name.Hides(board.DailyQuestion, storey));
    }

    static bool HidesLocal(BoardGame board, BoardGameUsername name, int storey)
    {
        var locals = board.LocalsItemPool.GetItemViews();
        for (var i = 0; i < locals.Count; i++)
            if (name.Hides(locals[i], storey))
                return true;
        return false;
    }

    /// The lowest storey in which the name hides no face, and none of the names that have their place already.
    int FreeStorey(int index)
    {
        var storey = 0;
        while (!IsFree(index, storey))
            storey++;
        return storey;
    }

    bool IsFree(int index, int storey) => !HidesFace(index, storey) && !HidesName(index, storey);

    bool HidesName(int index, int storey)
    {
        var opponents = GetOpponents();
        for (var i = 0; i < opponents.Count; i++)
        {
            var other = opponents[i].BoardGameUsername;
            // Those before it have their place, and so has any that lies beside its piece.
            var isPlaced = i < index || (i > index && other.Storey < 0);
            if (isPlaced && other.IsInTheWayOf(opponents[index].BoardGameUsername, storey))
                return true;
        }
        return false;
    }
}
