/*
 * Plays a tile's effect on the player. PlayTileEffects checks the lock, PlayTile picks a handler
 * by kind, and the handler's task is awaited inside the try, so its failures end in one catch.
 * Questions go through Ask, while the spinner and the shield tile work out their rewards here and
 * pay them through WendlowManager.
 */
namespace Wendlow;

/// What the tiles do to whoever lands on them.
partial class BoardViewController
{
    /// Milliseconds to take a breath where nothing else happens.
    const int Breather = 500;

    const int Prizes = 8, LeastPrize = 10, MostPrize = 99;

    /// Whatever fails on a tile, the game goes on.
    async Task PlayTileEffects(TileData tile, CancellationToken token)
    {
        var kind = tile.Kind ?? BoardGameTileType.Empty;
        try
        {
            if (_boardGame.IsBrickUnlocked(kind))
                await PlayTile(kind, tile, token);
            else
                ShowInfo(_boardGame.TileView(tile) as BoardGameTileView);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // A cancellation is not caught and leaves the method, so the board update below is
            // skipped; after other failures it still runs.
            Log.Error($"The {kind} tile failed.", e);
        }
        _boardGame.OnBoardUpdate();
    }

    Task PlayTile(BoardGameTileType kind, TileData tile, CancellationToken token) => kind switch
    {
        BoardGameTileType.Question => Ask(QuestionType.CityQuestion, tile, token),
        BoardGameTileType.Newspaper => VisitSpecialTile(QuestionType.JobQuestion, tile, token),
        BoardGameTileType.Landmark => VisitSpecialTile(QuestionType.CityQuestion, tile, token),
        BoardGameTileType.Chance => DrawChanceCard(tile, token),
        BoardGameTileType.Spinner => SpinForCash(tile, token),
        BoardGameTileType.Shield => GiveShields(tile, token),
        BoardGameTileType.Local => Greet(tile, token),
        _ => Game.Delay(Breather, token),
    };

    Task Ask(QuestionType type, TileData tile, CancellationToken token) => Questions.LoadQuestionView(type, tile, Stack, token);

    /// The die need not lead here again soon.
    Task VisitSpecialTile(QuestionType type, TileData tile, CancellationToken token)
    {
        _diceManager.Reset();
        return Ask(type, tile, token);
    }

    Task SpinForCash(TileData tile, CancellationToken token)
    {
        // The upper bound is exclusive, hence the + 1: amounts run from 10 to 99, and the index
        // below from 0 to 7.
        var prizes = Enumerable.Range(0, Prizes).Select(_ => Items.Cash.Create(Game.Chance.Int(LeastPrize, MostPrize + 1))).ToArray();
        var won = Game.Chance.Int(0, Prizes);
        // The winner is drawn before the wheel is shown, and the same index picks the payment, so
        // the two must stay in step.
        Assets.Board.Spinner.Init(prizes, won);
        var shown = Home.PublicSuspend(() => Stack.Push(Assets.Board.Spinner));
        return WendlowManager.GiveEconomyRewardsSafely(prizes[won], "Spin wheel", token, PlaceOf(tile), useMultiplier: true, after: shown);
    }

    /// As many as the throw was worth. For those that the player cannot carry she gets dice.
    Task GiveShields(TileData tile, CancellationToken token)
    {
        var shield = Items.ShieldItemConfig;
        var wanted = WendlowUserDataManager.GetDiceMultiplier();
        // Uncapped shields take up room too and can push the sum past the maximum, hence the floor
        // of 0. With a maximum of 5, 4 held and a multiplier of 3, room is 1: one shield is
        // granted and 2 are left over for dice.
        var room = Math.Max(0, shield.MaxAmount - Wallet.Economy.AmountOf(shield) - Wallet.Economy.AmountOf(Items.NoCapShieldItemConfig));
        var granted = Math.Min(room, wanted);
        var rewards = new List<IEconomyItem>();
        if (granted > 0)
            rewards.Add(shield.Create(granted));
        // With the switch off the surplus is dropped, and the list may go out empty.
        if (wanted > granted && FirebaseManager.GetRemoteConfigBoolValue("ShieldTileOverflowEnabled"))
            rewards.Add(Items.Dice.Create(wanted - granted));
        return WendlowManager.GiveEconomyRewardsSafely(rewards, "Shield tile", token, PlaceOf(tile));
    }
}
