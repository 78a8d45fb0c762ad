namespace Wendlow;

/// Decides what a roll shows. After a long time without a landmark or newspaper it may lead the piece exactly onto the next one.
public sealed class DiceManager
{
    /// Its own: what else the game draws depends on how long things take, and the same seed shall throw the same numbers.
    readonly Chance _chance = new((uint)Game.Chance.Int(int.MaxValue));

    BoardData? _board;
    Func<BoardGameTileType, bool> _isUnlocked = _ => true;
    int _rollsSinceLastLandmark;

    /// Rolls before the player may be helped.
    public float RollsBeforeSpecialTileChanceIncrease { get; set; } = 6;

    /// How much likelier help gets with each roll after that.
    public float LandmarkSpecialTileIncrease { get; set; } = 0.1f;

    /// Keeps the count of rolls: a new city does not make the player wait anew.
    public void Init(BoardData board, Func<BoardGameTileType, bool> isUnlocked)
    {
        _board = board;
        _isUnlocked = isUnlocked;
    }

    public void Reset() => _rollsSinceLastLandmark = 0;

    public int RollDice()
    {
        var late = ++_rollsSinceLastLandmark - RollsBeforeSpecialTileChanceIncrease;
        if (late >= 0 && _chance.Float(0, 1) < late * LandmarkSpecialTileIncrease)
        {
            // The help is used up, even if no landmark or newspaper is within reach.
            Reset();
            if (_board?.GetNextSpecialTileOffset(_isUnlocked, _board.SaveData.PlayerTileIndex) is >= 1 and <= 6 and var steps)
                return steps;
        }
        return _chance.Int(1, 7);
    }
}
