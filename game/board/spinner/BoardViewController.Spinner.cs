namespace Wendlow;

/// The wheel of the spinner tile, which always brings some cash. The one that stands on the lawn is another.
partial class BoardViewController
{
    const int Prizes = 8, LeastPrize = 10, MostPrize = 99;

    async Task SpinForCash(CancellationToken token)
    {
        var spinner = Assets.Wheels.Spinner;
        spinner.Init([.. Enumerable.Range(0, Prizes).Select(_ => Items.Cash.Create(Game.Chance.Int(LeastPrize, MostPrize + 1)))]);
        var shown = Stack.Push(spinner);
        LetFly(AddAndShowRewards([spinner.Prize], "Spin wheel", token, null, useMultiplier: true, awaitAnimation: true, after: shown));
        await shown;
    }
}
