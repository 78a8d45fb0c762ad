namespace Vistrel;

/// What flies through the air when there is something to celebrate.
public static class Bursts
{
    /// Thrown up, then it sails down.
    public static readonly Burst Confetti = new()
    {
        Colors = [Hues.Gold, Hues.Title, Hues.Go, Hues.Info, Hues.Event, Hues.Mythic],
        Count = 90,
        Life = (2.2f, 3.4f),
        Size = (26, 46),
        Speed = (900, 2600),
        Spread = 70,
        Gravity = 1100,
        Drag = 1.8f,
        Tumbles = true,
    };

    /// Opens like a flower and goes out.
    public static readonly Burst Firework = new()
    {
        Colors = [Hues.Gold, Hues.Gold.Pale(0.6f), SKColors.White],
        Count = 80,
        Life = (0.7f, 1.2f),
        Size = (8, 20),
        Speed = (500, 1300),
        Gravity = 500,
        Drag = 2.6f,
    };

    public static readonly Burst Money = new()
    {
        Pictures = [Icons.Cash],
        Count = 30,
        Life = (1.4f, 2.2f),
        Size = (70, 110),
        Speed = (900, 2000),
        Spread = 90,
        Gravity = 1900,
        Drag = 0.8f,
        Tumbles = true,
    };

    /// Around something precious, for as long as it is shown.
    public static readonly Burst Sparkles = new()
    {
        Pictures = [Picture.Shipped("sparkles")],
        Rate = 6,
        Lasts = float.PositiveInfinity,
        Life = (0.8f, 1.4f),
        Size = (30, 60),
        Speed = (10, 60),
        Spin = (-60, 60),
    };
}
