namespace Bench.Measurements;

/// The whole board without the interface, in a small window, and nothing happens.
sealed class HomeStandingSmall() : BoardMeasurement(540, 960)
{
    public override string Name => "home standing small";
}
