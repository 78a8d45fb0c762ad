namespace Vistrel;

public static class MathUtils
{
    public enum RoundMidBehavior
    {
        EvenBased = 0,
        AlwaysFloor = 1,
        AlwaysCeil = 2,
    }

    public static bool IsEven(int num) => (num & 1) == 0;

    /// The remainder as clocks and weekdays count it, never negative for a positive `b`.
    public static int Mod(int a, int b) => (a % b + b) % b;

    /// Halves go to the even neighbour.
    public static float Round(float value, int digits)
    {
        var places = MathF.Pow(10, digits);
        return MathF.Round(value * places, MidpointRounding.ToEven) / places;
    }

    /// Below zero only the even rule rounds to the nearest number, the others go down.
    public static int RoundInt(float value, RoundMidBehavior midBehavior) => (int)(midBehavior switch
    {
        RoundMidBehavior.AlwaysFloor => value % 1 > 0.5f ? MathF.Ceiling(value) : MathF.Floor(value),
        RoundMidBehavior.AlwaysCeil => value % 1 >= 0.5f ? MathF.Ceiling(value) : MathF.Floor(value),
        _ => MathF.Round(value, MidpointRounding.ToEven),
    });

    /// The direction between two points in degrees, counted counter-clockwise from straight up.
    public static float Calculate360Angle(Vector3 from, Vector3 to)
    {
        var way = to - from;
        return (float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y)) + 360) % 360;
    }

    public static float GetNormalizedValue(float x, float a, float b) => (x - a) / (b - a);

    /// Moves `x` from the range a to b into the range c to d.
    public static float RangeTransformation(float x, float a, float b, float c, float d, bool clamped = false)
    {
        var value = c + (x - a) * (d - c) / (b - a);
        return clamped ? Math.Clamp(value, Math.Min(c, d), Math.Max(c, d)) : value;
    }

    /// Stretches the disc of radius 1 to the square around it.
    public static void ConvertCoordinatesCircleToSquare(float u, float v, out float x, out float y)
    {
        x = Stretch(2 + u * u - v * v, u);
        y = Stretch(2 - u * u + v * v, v);
    }

    /// A point on the circle of that radius round the centre.
    public static Vector3 RandomPositionInSphere(Vector3 center, float radius)
    {
        var (sin, cos) = MathF.SinCos(Game.Chance.Float(0, MathF.Tau));
        return center + new Vector3(sin, cos, 0) * radius;
    }

    public static int GetRandomSigned(int value) => Game.Chance.Hit(0.5f) ? value : -value;

    public static float GetRandomSigned(float value) => Game.Chance.Hit(0.5f) ? value : -value;

    /// Zero counts as positive.
    public static bool HaveSameSign(int value1, int value2) => value1 < 0 == value2 < 0;

    /// Zero has a sign of its own.
    public static bool HaveSameSign(float value1, float value2) => MathF.Sign(value1) == MathF.Sign(value2);

    /// The size that touches the box from inside or, with `forceContain`, covers it; proportions stay.
    public static Vector2 GetAspectratioSize(float width, float height, float maxWidth, float maxHeight, bool forceContain = false) =>
        maxWidth / width < maxHeight / height != forceContain
            ? new Vector2(maxWidth, GetAspectRatioHeight(width, height, maxWidth))
            : new Vector2(GetAspectRatioWidth(width, height, maxHeight), maxHeight);

    public static float GetAspectRatioHeight(float width, float height, float newWidth) => newWidth / (width / height);

    public static float GetAspectRatioWidth(float width, float height, float newHeight) => newHeight / (height / width);

    public static float LerpOvershoot(float a, float b, float t) => Calc.MixFree(a, b, t);

    public static bool IsNumberWithinRange(float value, float min, float max) => min <= value && value <= max;

    public static bool IsNumberWithinRange(int value, int min, int max) => min <= value && value <= max;

    static float Stretch(float square, float side)
    {
        const float Slope = 2.828427f;
        // Rounding brings points on the rim just below zero.
        return (MathF.Sqrt(Math.Max(0, square + Slope * side)) - MathF.Sqrt(Math.Max(0, square - Slope * side))) / 2;
    }
}
