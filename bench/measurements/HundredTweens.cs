/*
 * Sends a hundred coins out from the centre and back, each on its own tween, so that a frame has a
 * hundred moves to work out.
 */
namespace Bench.Measurements;

/// A hundred things that move at once.
sealed class HundredTweens : FrameMeasurement
{
    public override string Name => "100 tweens";

    protected override Node2D Build()
    {
        var all = new Node2D();
        for (var i = 0; i < 100; i++)
        {
            var coin = all.Add(new Image(Icons.Cash) { Anchor = Anchor.Center, Size = new(80) });
            var turn = i * 3.6f;
            // The float division spreads the fourth argument from 1 to 1.99; whole numbers would
            // make it 1 for all.
            _ = new Tween(coin, 0, 400, 1 + i / 100f, way => coin.Shift = new(way * MathF.Cos(turn), way * MathF.Sin(turn)), Ease.InOutQuad).Loop(back: true);
        }
        return all;
    }
}
