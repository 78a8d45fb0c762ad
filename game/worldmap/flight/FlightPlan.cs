namespace Wendlow;

/// The measures of one flight, in units of the map and in seconds.
public readonly record struct FlightPlan(float Distance, float LongestSeconds = 10)
{
    /// The way that the aeroplane covers in six seconds. A newcomer is flown in from so far away.
    public const float Leg = 10;

    /// High enough for the shortest hop to clear the pins.
    const float OverThePins = 1.15f;

    public float Seconds => Math.Clamp(6 * Legs, 4, LongestSeconds);

    /// The way that the take-off needs, and the way before the city at which the cruise ends.
    public float TakeOff => Leg * (IsHop ? 0.05f : 0.15f);
    public float Approach => Leg * (IsHop ? 0.025f : 0.05f);

    public float CruiseHeight => OverThePins + 1.5f * Leg * Math.Clamp(0.02f * Legs, 0.002f, 0.04f);

    float Legs => Distance / Leg;
    bool IsHop => Legs <= 0.15f;
}
