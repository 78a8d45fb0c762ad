namespace Bench.Measurements;

/// The same in a small window.
sealed class HomeStandingSmall() : BoardMeasurement(540, 960)
{
    public override string Name => "home standing small";
}
