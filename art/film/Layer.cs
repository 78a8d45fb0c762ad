using System.Text.Json.Nodes;

namespace Workshop;

/// Something in a film that moves as a whole and carries its children along. Y runs down, angles run clockwise, sizes are percent.
sealed class Layer(JsonObject json, float pivotX = 0, float pivotY = 0)
{
    public int Number => (int)json["ind"]!;
    public Track Place { get; } = new(0, 0);
    public Track Size { get; } = new(100, 100);
    public Track Angle { get; } = new(0);
    public Track Opacity { get; } = new(100);

    public Layer At(float x, float y)
    {
        Place.Set(x, y);
        return this;
    }

    /// Upright on a circle round its parent; 0 degrees is the top.
    public Layer OnCircle(float radius, float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        Angle.Set(degrees);
        return At(radius * sin, -radius * cos);
    }

    /// Not there before this time; then it grows a little too large and settles.
    public Layer PopsAt(float time, float seconds = .45f, float size = 100)
    {
        Size.Set(0, 0).Move(time, time + seconds, Easing.Pop, size, size);
        return this;
    }

    public JsonObject ToJson()
    {
        json["ks"] = new JsonObject
        {
            ["a"] = new Track(pivotX, pivotY).ToJson(),
            ["p"] = Place.ToJson(),
            ["s"] = Size.ToJson(),
            ["r"] = Angle.ToJson(),
            ["o"] = Opacity.ToJson(),
        };
        return json;
    }
}
