using System.Globalization;

namespace Wendlow;

/// What the die shows.
partial class BoardViewController
{
    /// Numbers that are settled for the next throws, also when the game is closed meanwhile. They belong to the first city.
    const string QueuedDiceRolls = "QueuedDiceRolls";

    const float RollSpeed = 1.6f;

    public void QueueDiceRolls(params IEnumerable<int> diceRolls) => Preferences.Player.Set(QueuedDiceRolls, string.Join(',', diceRolls));

    /// Settles a throw. From now on the piece stands where it leads; that it flies and walks is only for the eye.
    public Throw ThrowDice(int? diceThrowOverride = null)
    {
        var rolled = _diceManager.RollDice();
        var queued = NextQueuedRoll();
        var value = diceThrowOverride ?? queued ?? rolled;
        var path = PathFrom(_boardData.PlayerData!.PosIndex, value);
        _boardData.SaveData.PlayerTileIndex = path[^1].PosIndex;
        WendlowUserDataManager.SetDirty().Forget();
        return new(value, path, _city.RewardPerJump.GetEconomyItem().Times(WendlowUserDataManager.GetDiceMultiplier()));
    }

    async Task ShowThrow(int value, CancellationToken token)
    {
        var tile = _boardData.TileWithIndex(_boardData.PlayerData!.PosIndex)!;
        LookAlong(tile);
        var place = _boardGame.PlaceForDie(_boardGame.PlayerItem!.WorldPosition, WayFrom(tile));
        AudioManager.Instance.PlayAudioClip("DiceRoll");
        await _boardGame.Dice1.Roll(place, value, RollSpeed, await _diceSimulator!.WaitForSimulation(), token);
        await Game.Delay(Pause, token);
    }

    int? NextQueuedRoll()
    {
        var queued = (Preferences.Player.Text(QueuedDiceRolls) ?? "").Split(',').ToList();
        // Whatever is no throw is passed over.
        queued.RemoveAll(text => !int.TryParse(text, CultureInfo.InvariantCulture, out var roll) || roll < 1);
        Preferences.Player.Set(QueuedDiceRolls, queued.Count > 1 ? string.Join(',', queued[1..]) : null);
        return queued.Count > 0 ? int.Parse(queued[0], CultureInfo.InvariantCulture) : null;
    }

    List<TileData> PathFrom(int index, int steps)
    {
        var path = new List<TileData>();
        for (; path.Count < steps && _boardData.NextTileForIndex(index) is { } next; index = next.PosIndex)
            path.Add(next);
        return path;
    }
}

/// What the die shows, the tiles over which it leads, and what each hop brings.
public sealed record Throw(int Value, IReadOnlyList<TileData> Path, IEconomyItem JumpReward);
