namespace Engine;

/// How loud each group of sounds is, in decibels: 0 is as recorded, −80 is silence.
public static class Mixer
{
    public const float Silence = -80;

    static readonly PerRun<Dictionary<string, float>> Levels = new(() => []);

    public static float Level(string group) => Levels.Value.GetValueOrDefault(group);

    public static void SetLevel(string group, float decibels) => Levels.Value[group] = decibels;

    internal static float Gain(string group) => Level(group) is > Silence and var level ? MathF.Pow(10, level / 20) : 0;
}
