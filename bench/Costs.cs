using System.Globalization;

namespace Bench;

/// What each of many runs took, and what it left for the garbage collector. `More` holds further figures as name=value.
sealed record Costs(double[] Milliseconds, double Bytes, params string[] More)
{
    public string Line(string name)
    {
        var sorted = Milliseconds.Order().ToArray();
        string At(double share) => sorted.Length == 0 ? "-" : sorted[(int)((sorted.Length - 1) * share)].ToString("0.000", CultureInfo.InvariantCulture);
        return string.Join('\t', [name, At(0.5), At(0.95), Bytes.ToString("0", CultureInfo.InvariantCulture), .. More]);
    }
}
