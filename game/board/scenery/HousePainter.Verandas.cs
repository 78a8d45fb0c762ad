namespace Wendlow;

/// Houses of warm countries, with a shaded place to sit in front.
sealed partial class HousePainter
{
    /// Two floors of verandas behind cast-iron lace, under a tin roof.
    public void Terrace()
    {
        var balcony = h - 27;
        Box(5, 0, 6, 14, _shade, 1);
        Path(roof, $"M0 19 L5 7 H{w - 5} L{w} 19Z");
        for (var x = 7f; x < w - 6; x += 4)
            Box(x, 8, 0.8f, 11, _dark);
        Wall(1, 19, w - 2, h - 19);
        Window(9, 25, 8, balcony - 25, 1);
        Window(w - 17, 25, 8, balcony - 25, 1);
        Window(9, balcony + 9, 9, 12, 1);
        Box(w - 18, balcony + 8, 9, 19, trim, 1);
        for (var x = 3f; x < w - 5; x += 3.5f)
        {
            Box(x, 18, 3.2f, 4.5f, Cream, 1.6f);
            Box(x + 1, balcony - 7, 1.3f, 8, Cream);
            Box(x, balcony + 1, 3.2f, 4.5f, Cream, 1.6f);
        }
        Box(2, balcony - 8, w - 4, 1.5f, trim);
        Box(0, balcony, w, 2.5f, trim, 1);
        Box(1, 19, 2.2f, h - 19, trim);
        Box(w - 3.2f, 19, 2.2f, h - 19, trim);
    }

    /// A small shop with a painted band, a tin awning and a water tank on its roof.
    public void Duka()
    {
        var awning = h - 27;
        Box(w - 19, 0, 12, 12, Times(glass, 0.55f), 3);
        Wall(2, 11, w - 4, h - 11);
        Box(0, 10, w, 3, _shade, 1);
        for (var i = 0; i < 3; i++)
            Window(w * (i + 1) / 4 - 4, 16, 8, awning - 24, 1);
        for (var x = 3f; x < w - 8; x += 6)
            Path(trim, $"M{x} {awning} l3 -6 l3 6Z");
        Box(2, awning, w - 4, 27, trim);
        Window(6, awning + 10, w - 26, 10, 1);
        Box(w - 15, awning + 10, 9, 17, Cream, 1);
        Path(roof, $"M3 {awning} H{w - 3} L{w} {awning + 8} H0Z");
        for (var x = 4f; x < w - 3; x += 4)
            Box(x, awning, 0.9f, 8, _dark);
    }
}
