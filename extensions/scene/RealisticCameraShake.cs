namespace Olvix;

/// Sways for ever like a camera in somebody's hand. It overwrites its own `Position` and `Angles`, so put it between a camera and its stand.
public sealed class RealisticCameraShake : Node3D
{
    public float BasePositionAmplitude1 { get; set; }
    public float BasePositionAmplitude2 { get; set; }

    /// In degrees.
    public float BaseRotationAmplitude1 { get; set; }
    public float BaseRotationAmplitude2 { get; set; }

    /// Swings a second, roughly.
    public float BaseTime1 { get; set; }
    public float BaseTime2 { get; set; }

    protected override void Update()
    {
        // Each value begins at another place of the noise, so that none moves with another.
        var far = new Vector2(BasePositionAmplitude1, BasePositionAmplitude2);
        var wide = new Vector2(BaseRotationAmplitude1, BaseRotationAmplitude2);
        Position = new(Sway(562.42, 534.052, far), Sway(645.123, 634.745, far), Sway(344.734, 41.634, far));
        Angles = new(Sway(523.532, 132.934, wide), Sway(745.232, 963.2756, wide), 0);
    }

    float Sway(double first, double second, Vector2 amplitudes) =>
        (Noise(first + Game.Time * BaseTime1) - 0.5f) * amplitudes.X + (Noise(second + Game.Time * BaseTime2) - 0.5f) * amplitudes.Y;

    /// Smooth, between 0 and 1: it crosses the middle at each whole number, with a slope of its own.
    static float Noise(double at)
    {
        var whole = Math.Floor(at);
        var part = (float)(at - whole);
        return 0.5f + Calc.Mix(Slope(whole) * part, Slope(whole + 1) * (part - 1), Calc.Smooth(part));
    }

    static float Slope(double whole) => (float)(Math.Sin(whole * 12.9898) * 43758.5453 % 1);
}
