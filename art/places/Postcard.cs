/*
 * Paints a scene from back to front on one canvas, so that each shape covers what was drawn before
 * it: sky, sun, clouds, hills, bushes, the river if the scene has a water colour, then the icons.
 * `Draw` works out places as shares of width and height and hands them to the static helpers,
 * which know nothing of the scene. The first icon is the landmark in the middle and the others
 * stand beside it, drawn through `cutouts` in the order of their feet.
 */
namespace Workshop;

/// A view of a city as on a postcard: sky, sun, two hills behind the ground, one large landmark and two small things, beside a river if there is one.
sealed class Postcard(Cutouts cutouts)
{
    /// They float. What is not listed stands on the bank.
    static readonly HashSet<string> Ships = ["art:bosphorus-ferry", "art:felucca", "sailboat"];

    public void Draw(SKCanvas canvas, float width, float height, CityPlan.View scene, bool mirrored)
    {
        var sky = SKColor.Parse(scene.Sky);
        var ground = SKColor.Parse(scene.Ground);
        float side = mirrored ? -1 : 1, middle = width / 2, shore = scene.Water == null ? height : height * .84f;
        // Takes a distance from the middle, not from the left edge, so mirroring only flips its
        // sign. At a width of 1000 the sun's .31 lands on 810, or on 190 when mirrored.
        float At(float x) => middle + side * x;

        canvas.Fill(new(0, 0, width, height), sky.Mix(new(0xFF2E93E6), .42f), sky.Mix(SKColors.White, .6f));
        Sun(canvas, At(width * .31f), height * .25f, height * .12f);
        Cloud(canvas, At(-width * .36f), height * .2f, height * .07f);
        Cloud(canvas, At(width * .13f), height * .13f, height * .045f);
        Cloud(canvas, At(width * .4f), height * .45f, height * .045f);

        var far = ground.Mix(new(0xFF5DAFA6), .5f);
        // Farthest first, since each hill hides the foot of the one before. The last reaches past
        // both edges and becomes the ground.
        Hill(canvas, height, At(-width * .3f), height * .42f, width * .62f, far);
        Hill(canvas, height, At(width * .34f), height * .52f, width * .7f, ground.Mix(far, .45f));
        Hill(canvas, height, At(-width * .05f), height * .68f, width * 1.5f, ground);
        foreach (var (x, y, size) in new[] { (-.46f, .76f, .05f), (-.39f, .78f, .035f), (.4f, .77f, .04f), (.47f, .8f, .055f), (-.2f, .74f, .03f),
            (.24f, .75f, .03f) })
            Bush(canvas, At(width * x), height * y, height * size, ground);
        if (scene.Water != null)
            River(canvas, width, height, shore, SKColor.Parse(scene.Water));

        // What swims comes nearer than what stands on the bank.
        float Foot(string icon, float onLand) => scene.Water == null ? onLand : Ships.Contains(icon) ? height * .97f : shore + height * .015f;
        // On a picture of 5 to 3 the small things stand .58 of the height from the middle; at 2 to
        // 1 it is about .65, so they spread as the picture widens.
        float aside = height * (.58f + (width / height - 5 / 3f) * .2f);
        // The second icon goes to the left and the next to the right, or the reverse when
        // mirrored. A lower foot means nearer, so sorting by it lets near things cover far ones.
        var small = scene.Icons.Skip(1).Select((icon, i) => (icon, x: At(i == 0 ? -aside : aside), foot: Foot(icon, height * .9f)))
            .OrderBy(it => it.foot).ToArray();
        var large = scene.Icons[0];
        var foot = Foot(scene.Icons[0], height * .94f);
        // Without a river the small feet at .9 lie above the landmark's .94, so they are drawn
        // behind it. With one, a ship at .97 comes in front of a landmark on the bank at .855.
        foreach (var it in small.Where(it => it.foot <= foot))
            Small(it);
        cutouts.Stand(canvas, large, middle, foot, height * .86f, foot - height * .09f);
        foreach (var it in small.Where(it => it.foot > foot))
            Small(it);

        void Small((string Icon, float X, float Foot) it) => cutouts.Stand(canvas, it.Icon, it.X, it.Foot, height * .42f, height * .4f);
    }

    static void Sun(SKCanvas canvas, float x, float y, float radius)
    {
        canvas.Disc(x, y, radius * 2.1f, new(255, 246, 205, 60));
        canvas.Disc(x, y, radius * 1.5f, new(255, 244, 200, 90));
        canvas.Disc(x, y, radius, new(0xFFFFE48A));
    }

    static void Cloud(SKCanvas canvas, float x, float y, float size)
    {
        // All three shapes go into one path and are filled once. Drawn singly, the half-clear
        // white would show denser where they overlap.
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(new SKRoundRect(SKRect.Create(x - size * 2, y, size * 4, size), size / 2));
        builder.AddCircle(x - size * .6f, y, size * .85f);
        builder.AddCircle(x + size * .6f, y + size * .1f, size * .65f);
        using var path = builder.Detach();
        using var white = Brush.Ink(SKColors.White.WithAlpha(225));
        canvas.DrawPath(path, white);
    }

    /// A round back with its top at x and y, and light falling on it.
    static void Hill(SKCanvas canvas, float height, float x, float y, float breadth, SKColor color)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(x - breadth, height);
        // `breadth` is the reach to each side, so the foot is twice as wide. The handles next to
        // the top lie at its own height, which lets both halves meet without a kink.
        builder.CubicTo(x - breadth * .5f, y, x - breadth * .3f, y, x, y);
        builder.CubicTo(x + breadth * .3f, y, x + breadth * .5f, y, x + breadth, height);
        builder.Close();
        using var path = builder.Detach();
        using var paint = Brush.Ink(color);
        paint.Shader = SKShader.CreateLinearGradient(new(0, y), new(0, height), [color.Mix(SKColors.White, .3f), color.Mix(new(0xFF3C7A4E), .08f)],
            SKShaderTileMode.Clamp);
        canvas.DrawPath(path, paint);
    }

    static void Bush(SKCanvas canvas, float x, float y, float size, SKColor ground)
    {
        var leaves = ground.Mix(new(0xFF3C8A55), .45f);
        canvas.Disc(x - size * .8f, y, size * .75f, leaves);
        canvas.Disc(x + size * .8f, y + size * .1f, size * .65f, leaves);
        canvas.Disc(x, y - size * .35f, size, leaves.Mix(SKColors.White, .12f));
    }

    static void River(SKCanvas canvas, float width, float height, float shore, SKColor water)
    {
        using var sand = Brush.Ink(new(0xFFF8EBCB));
        canvas.DrawRect(0, shore, width, height * .022f, sand);
        canvas.Fill(new(0, shore + height * .022f, width, height), water.Mix(SKColors.White, .25f), water);
        using var ripple = Brush.Ink(SKColors.White.WithAlpha(150));
        // The remainder scatters the ripples the same way each time, in three rows. Ripple 3
        // starts at 1.11 % 1 = .11 of the width in the first row, ripple 4 at .48 in the second.
        for (var i = 0; i < 9; i++)
            canvas.DrawRoundRect(width * (i * .37f % 1), shore + height * (.05f + i % 3 * .035f), height * .09f, height * .009f, height * .005f,
                height * .005f, ripple);
    }
}
