/*
 * Paints houses on the shared canvas, from 0 at the top down to the ground at `h`. Parts go on
 * from back to front, because a later shape hides an earlier one, in the glow too, where walls and
 * roofs are black. The shapes come from the helpers shared with the other houses, and each window
 * moves the painter's row of lit and dark ones on, so a change of order also changes which windows
 * shine.
 */
namespace Wendlow;

/// Houses of cities that have run out of level ground and grow upwards.
sealed partial class HousePainter
{
    static readonly SKColor Forest = new(92, 176, 112), Timber = new(176, 128, 92);

    /// A steep green hill with small houses climbing it, each in another colour.
    public void Hillside()
    {
        Path(Forest, $"M0 {h} C4 {h * 0.5f} {w * 0.22f} 1 {w * 0.46f} 1 C{w * 0.72f} 1 {w - 4} {h * 0.55f} {w} {h}Z");
        Path(Times(Forest, 0.86f), $"M{w * 0.46f} 1 C{w * 0.72f} 1 {w - 4} {h * 0.55f} {w} {h} H{w * 0.7f} Q{w * 0.7f} 20 {w * 0.46f} 1Z");
        SKColor[] paints = [wall, trim, Cream, roof, Times(wall, 1.08f)];
        for (var row = 0; row < 4; row++)
            for (var i = 0; i < row + 2; i++)
            {
                // Row 0 holds two houses and row 3 five. Half of 13 for each house centres the
                // row, and a width of 12.4 leaves a gap of 0.6.
                var x = w / 2 - (row + 2) * 6.5f + i * 13;
                var y = h - 60 + row * 14 + (i + row) % 2 * 3;
                // Neighbours are two places apart in the list of five: row 1 takes 3, 0 and 2, so
                // roof, wall and Cream.
                Box(x, y, 12.4f, 18, paints[(row * 3 + i * 2) % paints.Length]);
                Box(x - 0.5f, y - 1, 13.4f, 2, _dark, 1);
                Window(x + 2, y + 3.5f, 3.2f, 4.5f, 0.6f);
                Window(x + 7.2f, y + 3.5f, 3.2f, 4.5f, 0.6f);
            }
    }

    public void Skyscraper()
    {
        Box(w / 2 - 0.8f, 0, 1.6f, 14, roof);
        Path(roof, $"M{w / 2} 7 L{w / 2 + 6} 20 H{w / 2 - 6}Z");
        Storeys(2, 20);
        Storeys(4, 36);
        Storeys(6, h * 0.6f);

        // A tier reaches from `top` to the ground, so the narrow ones must come first: the widths
        // are 16, 28 and 40, and a broader one covers the foot of the last.
        void Storeys(int bays, float top)
        {
            var left = w / 2 - bays * 3 - 2;
            Wall(left, top, bays * 6 + 4, h - top);
            Box(left, top, bays * 6 + 4, 2, _shade);
            for (var y = top + 5; y < h - 8; y += 11)
                for (var i = 0; i < bays; i++)
                    Window(left + 3.5f + i * 6, y, 3, 9, 0.5f);
        }
    }

    /// Flats with a fire escape down the front and a water tank on the roof.
    public void Tenement()
    {
        Box(9, 15, 1.4f, 8, _dark);
        Box(17.6f, 15, 1.4f, 8, _dark);
        Box(7.5f, 6, 13, 11, Timber, 1);
        Path(_dark, $"M14 0 L22 6.5 H6Z");
        Wall(2, 22, w - 4, h - 22);
        Box(0, 21, w, 3.5f, roof, 1);
        var floors = (int)((h - 42) / 14);
        for (var floor = 0; floor < floors; floor++)
        {
            var y = 28 + floor * 14;
            for (var i = 0; i < 4; i++)
                Window(4 + (w - 8) * (i + 0.5f) / 4 - 2.6f, y, 5.2f, 9, 0.6f);
            Box(w / 2 - 1, y + 9.5f, w / 2 - 2, 1.4f, _dark);
            // The ladder ends at y - 4, which is the balcony one floor of 14 higher; the top floor
            // has none above it.
            if (floor > 0)
                Path(_dark, $"M{w / 2 + 1} {y + 10} L{w - 8} {y - 4} h2 L{w / 2 + 3} {y + 10}Z");
        }
        // The shop gets what whole floors leave, from 13 to just under 27: a height of 86 gives
        // three floors and a shop of 15.
        Shop(29 + floors * 14f);
    }
}
