using System.Globalization;

namespace Wendlow;

/// Throws that a tutorial has settled in advance.
partial class BoardViewController
{
    /// The list is kept when the game closes, until the second city is reached.
    const string QueuedDiceRolls = "QueuedDiceRolls";

    int _queuedDiceRoll;
    List<int>? _queuedDiceRollList;
    BoardGameTileType _queuedTileType;

    /// For the next throw only.
    public void QueueDiceRoll(int diceRoll) => _queuedDiceRoll = diceRoll;

    /// The list itself is kept, and gets shorter with each throw.
    public void QueueDiceRolls(List<int> diceRolls) => StoreQueuedDiceRolls(diceRolls);

    /// The next throw that has such a tile ahead leads there.
    public void QueueTileType(BoardGameTileType tileType) => _queuedTileType = tileType;

    /// What is stored; none when nothing is. Whatever is no throw is passed over.
    public List<int>? GetQueuedDiceRolls() => Preferences.Player.Text(QueuedDiceRolls)?.Split(',')
        .Select(text => int.TryParse(text, CultureInfo.InvariantCulture, out var roll) ? roll : 0).Where(roll => roll > 0).ToList();

    /// Steps to the next tile of this kind, which after a whole lap may be the piece's own. 0 when there is none.
    public int GetAmountToMoveForTileWithType(BoardGameTileType tileType, CancellationToken token = default) =>
        PathFrom(Piece.PosIndex, _boardData.Tiles.Count - 1).FindIndex(tile => tile.Is(tileType)) + 1;

    /// Of what has been settled for this throw the later lines outrank the earlier ones, which are used up all the same.
    int NextValue(int? diceThrowOverride)
    {
        var value = _queuedDiceRoll >= 1 ? _queuedDiceRoll : DiceManager.RollDice();
        _queuedDiceRoll = 0;
        if (_queuedTileType != BoardGameTileType.Empty && GetAmountToMoveForTileWithType(_queuedTileType) is >= 1 and var steps)
        {
            value = steps;
            _queuedTileType = BoardGameTileType.Empty;
        }
        if (_queuedDiceRollList is [var first, ..] queued)
        {
            value = first;
            queued.RemoveAt(0);
            StoreQueuedDiceRolls(queued.Count > 0 ? queued : null);
        }
        return diceThrowOverride ?? value;
    }

    void StoreQueuedDiceRolls(List<int>? diceRolls)
    {
        _queuedDiceRollList = diceRolls;
        Preferences.Player.Set(QueuedDiceRolls, diceRolls == null ? null : string.Join(',', diceRolls));
        Preferences.Player.Save();
    }
}
