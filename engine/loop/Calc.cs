namespace Engine;

/// Small sums that games need all day.
public static class Calc
{
    /// The middle when the limits have crossed.
    public static float Clamp(float value, float min, float max) => min > max ? (min + max) / 2 : Math.Clamp(value, min, max);

    /// The weight is kept within 0 and 1.
    public static float Mix(float from, float to, float weight) => MixFree(from, to, Math.Clamp(weight, 0, 1));

    public static float MixFree(float from, float to, float weight) => from + (to - from) * weight;

    public static SKColor Blend(SKColor from, SKColor to, float weight) => BlendFree(from, to, Math.Clamp(weight, 0, 1));

    /// Goes beyond either colour, as far as there are colours.
    public static SKColor BlendFree(SKColor from, SKColor to, float weight)
    {
        byte Part(byte a, byte b) => (byte)Math.Clamp(MixFree((float)a, b, weight) + 0.5f, 0, 255);
        return new(Part(from.Red, to.Red), Part(from.Green, to.Green), Part(from.Blue, to.Blue), Part(from.Alpha, to.Alpha));
    }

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

    /// The pitch, yaw and roll of a turn, 0 to 360 degrees.
    public static Vector3 Angles(Quaternion turn)
    {
        var right = Vector3.Transform(Vector3.UnitX, turn);
        var up = Vector3.Transform(Vector3.UnitY, turn);
        var ahead = Vector3.Transform(Vector3.UnitZ, turn);
        return new(Degrees(MathF.Asin(Math.Clamp(-ahead.Y, -1, 1))), Degrees(MathF.Atan2(ahead.X, ahead.Z)), Degrees(MathF.Atan2(right.Y, up.Y)));

        static float Degrees(float radians) => (float.RadiansToDegrees(radians) + 360) % 360;
    }

    /// The turn that makes +z look into a direction.
    public static Quaternion Looking(Vector3 direction, Vector3 up)
    {
        var ahead = Vector3.Normalize(direction);
        var right = Vector3.Cross(up, ahead);
        if (right.LengthSquared() < 1e-8f)
            right = Vector3.Cross(Vector3.UnitZ, ahead);
        right = Vector3.Normalize(right);
        up = Vector3.Cross(ahead, right);
        return Quaternion.CreateFromRotationMatrix(new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, 0, 0, 0, 1));
    }
}
