namespace Wendlow;

/// The small wheel, which always brings some cash.
partial class BoardViewController
{
    const int Prizes = 8, LeastPrize = 10, MostPrize = 99;

    async Task SpinForCash(TileData tile, CancellationToken token)
    {
        var prizes = Enumerable.Range(0, Prizes).Select(_ => Items.Cash.Create(Game.Chance.Int(LeastPrize, MostPrize + 1))).ToArray();
        var won = Game.Chance.Int(0, Prizes);
        Assets.Board.Spinner.Init(prizes, won);
        var shown = Home.PublicSuspend(() => Stack.Push(Assets.Board.Spinner));
        AddAndShowRewards([prizes[won]], "Spin wheel", tile, token, null, useMultiplier: true, awaitAnimation: true, after: shown).Forget();
        await shown;
    }
}
