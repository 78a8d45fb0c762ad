namespace Bench.Measurements;

/// The whole board without the interface, and nothing happens.
sealed class HomeStanding() : BoardMeasurement(1080, 1920)
{
    public override string Name => "home standing";
}
