/*
 * Gives back copies of a vector with one axis set, shifted or scaled, and turns a point about a
 * pivot; the vector passed in stays as it is, so the result has to be assigned.
 */
namespace Vistrel;

public static class Vector3Extension
{
    public static Vector3 GetWithX(this Vector3 v, float x) => v with { X = x };

    public static Vector3 GetWithY(this Vector3 v, float y) => v with { Y = y };

    public static Vector3 GetWithZ(this Vector3 v, float z) => v with { Z = z };

    /// <summary>
    /// A negative addition moves back: −2 on (5, 1, 1) gives (3, 1, 1).
    /// </summary>
    public static Vector3 AddToX(this Vector3 v, float addition) => v with { X = v.X + addition };

    public static Vector3 AddToY(this Vector3 v, float addition) => v with { Y = v.Y + addition };

    public static Vector3 AddToZ(this Vector3 v, float addition) => v with { Z = v.Z + addition };

    /// <summary>
    /// A multiplier of −1 mirrors: (2, 5, 7) becomes (−2, 5, 7).
    /// </summary>
    public static Vector3 MultXWith(this Vector3 v, float multiplier) => v with { X = v.X * multiplier };

    public static Vector3 MultYWith(this Vector3 v, float multiplier) => v with { Y = v.Y * multiplier };

    public static Vector3 MultZWith(this Vector3 v, float multiplier) => v with { Z = v.Z * multiplier };

    /// The angles are degrees.
    public static Vector3 RotatePointAroundPivot(this Vector3 point, Vector3 pivot, Vector3 angles) =>
        Vector3.Transform(point - pivot, Calc.Euler(angles)) + pivot;
}
