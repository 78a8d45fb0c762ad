namespace Engine;

/// Small sums that games need all day.
public static class Calc
{
    /// The middle when the limits have crossed.
    public static float Clamp(float value, float min, float max) => min > max ? (min + max) / 2 : Math.Clamp(value, min, max);

    /// The weight is kept within 0 and 1.
    public static float Mix(float from, float to, float weight) => MixFree(from, to, Math.Clamp(weight, 0, 1));

    public static float MixFree(float from, float to, float weight) => from + (to - from) * weight;

    /// Degrees, the shorter way round.
    public static float MixAngle(float from, float to, float weight) => from + Turn(from, to) * Math.Clamp(weight, 0, 1);

    /// The shorter way from one direction to the other, −180 to 180 degrees.
    public static float Turn(float from, float to)
    {
        var turn = (to - from) % 360;
        return turn > 180 ? turn - 360 : turn < -180 ? turn + 360 : turn;
    }

    /// Slow at both ends.
    public static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// Pitch, yaw and roll in degrees; the roll turns first.
    public static Quaternion Euler(Vector3 angles) => Quaternion.CreateFromYawPitchRoll(
        float.DegreesToRadians(angles.Y), float.DegreesToRadians(angles.X), float.DegreesToRadians(angles.Z));
}
