namespace Wendlow;

/// Coins below the lower edge of their parent, which cuts them off. They come into view as far as the pile is raised.
public sealed class CoinPile : Node2D
{
    const float Depth = 180;

    public CoinPile(float coinSize, int across)
    {
        Anchor = Anchor.FillBottom;
        Pivot = new(0.5f, 1);
        Height = Depth;
        Free = true;
        for (var row = 0; row * coinSize / 2 < Depth; row++)
            for (var i = 0; i <= across; i++)
                Add(new Image(Coin)
                {
                    Solid = false,
                    Anchor = Anchor.At((i + row % 2 * 0.5f) / across, 1),
                    Pivot = new(0.5f, 1),
                    Offset = new(0, -coinSize * (row * 0.5f + i % 3 * 0.06f)),
                    Size = new(coinSize),
                });
    }

    public static Picture Coin => Picture.Shipped("coin");
}
