/*
 * Shows effects laid over finished pictures, and a background that changes from one city to the
 * next. Effects wraps copies of one gift in different effects, mirrors a half-drawn bow and runs a
 * shine over a button. MeltingPictures loads a new city into the same image on each click, using
 * one cache for all loads.
 */
namespace Gallery.Samples;

/// What can be done to a finished picture.
static class PictureEffectSamples
{
    public static Node2D Effects()
    {
        var shine = new ShineEffect { Children = [new PushButton("Claim")] };
        // The first cell has an effect with nothing set, as a measure for the five others.
        var grid = new Grid
        {
            Columns = 3,
            Gap = new(Gaps.L),
            Children =
            [
                new UIEffect { Children = [Gift()] },
                new UIEffect { EffectFactor = 1, Children = [Gift()] },
                new UIEffect { Color = Hues.Night, ColorFactor = 1, Children = [Gift()] },
                new UIEffect { BlurFactor = 0.7f, Children = [Gift()] },
                new HueEffect { Hue = 0.5f, Children = [Gift()] },
                new GradientEffect { Gradient = [SKColors.White, Hues.Event], Children = [Gift()] },
            ],
        };
        var mirrored = new MirroredImage { Picture = Picture.Drawn(200, 200, LeftHalfOfABow), Height = 200 };
        var card = new Card(Gaps.L) { Anchor = Anchor.Center, Width = 900, Children = [grid, mirrored, shine] };
        // The shine is scheduled only once the page is shown, at 1.2 on its timeline.
        return new OnShown(() => new Timeline(shine).At(1.2f, shine.Play)) { Children = [card] };

        static Image Gift() => new(Icons.Gift) { Size = new(220), Anchor = Anchor.Center };
    }

    /// A click shows the next city.
    public static Node2D MeltingPictures()
    {
        var cache = new BackgroundImageCache(cacheLocally: false);
        var picture = new OverlappingLoadableBackgroundImage();
        var button = new SimpleButton { Anchor = Anchor.Center, Size = new(720, 432), Children = [picture] };
        // Turns an archive name into a picture name: "cities/rome/list.png" becomes
        // "cities:rome/list". The slice cuts a fixed length from the front, so it relies on these
        // files lying under cities/.
        var cities = Archive.Names.Where(name => name.EndsWith("/list.png")).Select(name => "cities:" + name["cities/".Length..^".png".Length]).ToArray();
        var shown = 0;
        // The remainder leads back to the first city after the last. With no cities it would
        // divide by zero.
        button.OnClick += () => picture.Load(cache, cities[shown++ % cities.Length]);
        // Being shown counts as the first click, so a picture loads without a tap.
        return new OnShown(button.Clicked) { Children = [button] };
    }

    static void LeftHalfOfABow(SKCanvas canvas)
    {
        // The shape reaches x = 200, the right edge, and the disc has its centre on that edge, so
        // only its left half is inside. Mirroring there closes both without a seam.
        canvas.Shape(Hues.Title, new(10, 20), new(200, 80), new(200, 120), new(10, 180), new(50, 100));
        canvas.Disc(200, 100, 50, Hues.Gold);
    }
}
