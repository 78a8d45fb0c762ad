/*
 * Collects pictures and layers while a film is being described, and writes them as one Lottie
 * document at the end. `Paint` turns a drawing into an embedded WebP picture at once, and `Show`
 * puts it on a layer by its id. Groups, pictures and filled shapes alike pass through `Add`, which
 * numbers the layer and ties it to a parent added earlier. A returned `Layer` can still be moved
 * until `ToBytes` gathers its tracks.
 */
using System.Text.Json.Nodes;

namespace Workshop;

/// A picture inside a film, with the point round which it turns.
sealed record Sprite(string Id, float PivotX, float PivotY);

/// Writes an animation in the Lottie format, with its pictures inside. What is added later lies on top.
sealed class Lottie(int width, int height, float seconds)
{
    public const int FrameRate = 60;

    const int ImageLayer = 2, EmptyLayer = 3, ShapeLayer = 4;

    readonly List<Layer> _layers = [];
    readonly JsonArray _assets = [];

    public static JsonArray Numbers(params float[] values) => new([.. values.Select(value => (JsonNode)value)]);

    /// `draw` paints round 0, 0, which becomes the pivot, and stays within `bounds`.
    public Sprite Paint(SKRectI bounds, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(bounds.Width, bounds.Height));
        // Shifts the drawing so that the upper left corner of the bounds falls on pixel 0, 0. With
        // bounds that begin at -104, -184 the pivot lies at 104, 184 in the picture.
        surface.Canvas.Translate(-bounds.Left, -bounds.Top);
        draw(surface.Canvas);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Webp, 92);
        var sprite = new Sprite($"picture{_assets.Count}", -bounds.Left, -bounds.Top);
        var address = "data:image/webp;base64," + Convert.ToBase64String(data.Span);
        _assets.Add(new JsonObject { ["id"] = sprite.Id, ["w"] = bounds.Width, ["h"] = bounds.Height, ["u"] = "", ["p"] = address, ["e"] = 1 });
        return sprite;
    }

    public Layer Group(Layer? parent) => Add(parent, EmptyLayer, []);

    public Layer Show(Layer parent, Sprite sprite) => Add(parent, ImageLayer, new() { ["refId"] = sprite.Id }, sprite.PivotX, sprite.PivotY);

    public Layer Disc(Layer parent, float radius, SKColor color) => Shapes(parent, [Circle(radius)], color);

    /// Each outline is x and y of its corners in turn.
    public Layer Polygons(Layer parent, IEnumerable<float[]> outlines, SKColor color) => Shapes(parent, outlines.Select(Outline), color);

    /// Fills the whole film with colours that run outwards from 0, 0.
    public Layer Glow(Layer parent, float radius, params SKColor[] colors)
    {
        // A stop is its offset, then red, green and blue: three colours give the offsets 0, .5 and
        // 1 and twelve numbers. Two colours are the least, as the offset divides by their count
        // less one.
        var stops = colors.SelectMany((color, i) => Parts(color).Take(3).Prepend(i / (colors.Length - 1f)));
        var fill = new JsonObject
        {
            ["ty"] = "gf",
            ["t"] = 2,
            ["s"] = Still(0, 0),
            ["e"] = Still(radius, 0),
            ["o"] = Still(100),
            ["g"] = new JsonObject { ["p"] = colors.Length, ["k"] = Still([.. stops]) },
        };
        return Add(parent, ShapeLayer, new() { ["shapes"] = new JsonArray(Circle(width), fill) });
    }

    /// <summary>
    /// Lottie lists the topmost layer first, so the order of adding is reversed. Call this once: a
    /// JSON node can have only one parent, and a second call would throw.
    /// </summary>
    public byte[] ToBytes() => JsonSerializer.SerializeToUtf8Bytes(new JsonObject
    {
        ["v"] = "5.7.0",
        ["fr"] = FrameRate,
        ["ip"] = 0,
        ["op"] = seconds * FrameRate,
        ["w"] = width,
        ["h"] = height,
        ["assets"] = _assets,
        ["layers"] = new JsonArray([.. _layers.Select(layer => layer.ToJson()).Reverse()]),
    });

    static JsonObject Still(params float[] value) => new Track(value).ToJson();

    static float[] Parts(SKColor color) => [color.Red / 255f, color.Green / 255f, color.Blue / 255f, 1];

    static JsonObject Circle(float radius) => new() { ["ty"] = "el", ["p"] = Still(0, 0), ["s"] = Still(2 * radius, 2 * radius) };

    static JsonObject Outline(float[] corners)
    {
        // A share of 0 gives each corner handles of no length, which makes the edges straight. An
        // odd count of numbers throws at the last corner.
        JsonArray Points(float share) => new([.. corners.Chunk(2).Select(corner => Numbers(corner[0] * share, corner[1] * share))]);
        var path = new JsonObject { ["c"] = true, ["v"] = Points(1), ["i"] = Points(0), ["o"] = Points(0) };
        return new() { ["ty"] = "sh", ["ks"] = new JsonObject { ["a"] = 0, ["k"] = path } };
    }

    Layer Shapes(Layer parent, IEnumerable<JsonObject> shapes, SKColor color)
    {
        // Alpha becomes percent, so 34 gives about 13. The fill goes last in the list, because it
        // colours the shapes before it.
        var fill = new JsonObject { ["ty"] = "fl", ["c"] = Still(Parts(color)), ["o"] = Still(color.Alpha / 2.55f) };
        return Add(parent, ShapeLayer, new() { ["shapes"] = new JsonArray([.. shapes, fill]) });
    }

    Layer Add(Layer? parent, int kind, JsonObject json, float pivotX = 0, float pivotY = 0)
    {
        json["ty"] = kind;
        json["ind"] = _layers.Count + 1;
        json["ip"] = 0;
        json["op"] = seconds * FrameRate;
        if (parent != null)
            json["parent"] = parent.Number;
        _layers.Add(new(json, pivotX, pivotY));
        return _layers[^1];
    }
}
