namespace Engine;

/// How loud each group of sounds is, in decibels: 0 is as recorded, −80 is silence.
public static class Mixer
{
    public const float Silence = -80;

    /// So many decibels more are heard as ten times as loud.
    const float Tenfold = 33.2f;

    static readonly PerRun<Dictionary<string, float>> Levels = new(() => []), Boosts = new(() => []);

    public static float Level(string group) => Levels.Value.GetValueOrDefault(group);

    public static void SetLevel(string group, float decibels) => Levels.Value[group] = decibels;

    /// Lifts a whole group, whatever its level is.
    public static void Boost(string group, float decibels) => Boosts.Value[group] = decibels;

    /// The level that somebody hears as this share of the full loudness, 0 to 1.
    public static float Decibels(float loudness) => loudness <= 0 ? Silence : Math.Max(Silence, Tenfold * MathF.Log10(loudness));

    public static float Loudness(float decibels) => decibels <= Silence ? 0 : MathF.Pow(10, decibels / Tenfold);

    /// A window that is put away is silent.
    internal static float Gain(string group) =>
        Level(group) is > Silence and var level && !App.Paused ? MathF.Pow(10, (level + Boosts.Value.GetValueOrDefault(group)) / 20) : 0;
}
