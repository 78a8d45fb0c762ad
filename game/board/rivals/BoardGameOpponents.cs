namespace Wendlow;

/// The pieces of the other travellers, one for each.
public sealed class BoardGameOpponents : Node3D
{
    readonly IdentifiableItemViewPool<WendlowEventUserData, BoardGameOpponent> _itemViewPool;

    public BoardGameOpponents() => _itemViewPool = new(this, () => new());

    public BoardGame? BoardGame { get; private set; }

    public void Init(BoardGame boardGame) => BoardGame = boardGame;

    /// A new piece has no place yet.
    public BoardGameOpponent GetOpponent(WendlowEventUserData player) => GetExistingOpponent(player) ?? _itemViewPool.GetNewItemView(player);

    public BoardGameOpponent? GetExistingOpponent(WendlowEventUserData player) => _itemViewPool.GetItemView(player.ID);

    public void GiveBack(BoardGameOpponent opponent) => _itemViewPool.GiveBack(opponent);

    /// The pool's own list, which changes when one comes or goes.
    public IReadOnlyList<BoardGameOpponent> GetOpponents() => _itemViewPool.GetItemViews();

    public List<BoardGameOpponent> GetOpponentsByPosIndex(int posIndex) => [.. GetOpponents().Where(it => it.CurrentTileData?.PosIndex == posIndex)];

    public void RemoveOpponentsByPosIndex(int posIndex) => Remove(GetOpponentsByPosIndex(posIndex));

    /// Also those that wait for their next use.
    public void Unload() => Remove([.. _itemViewPool.GetItemViewInstances()]);

    /// Neighbours have their names one above the other. Whoever is on the way keeps hers where it is.
    protected override void LateUpdate()
    {
        var opponents = GetOpponents();
        for (var i = 0; i < opponents.Count; i++)
            if (!opponents[i].IsOnTheWay)
                opponents[i].BoardGameUsername.Storey = FreeStorey(opponents, i);
    }

    void Remove(List<BoardGameOpponent> opponents) => opponents.ForEach(opponent => _itemViewPool.GiveBack(opponent, hard: true));

    static int FreeStorey(IReadOnlyList<BoardGameOpponent> opponents, int index)
    {
        var storey = 0;
        for (var i = 0; i < index; i++)
            if (opponents[i].BoardGameUsername.IsInTheWayOf(opponents[index].BoardGameUsername, storey))
            {
                storey++;
                i = -1;
            }
        return storey;
    }
}
