namespace Bench.Measurements;

/// All of the home screen in an upright window.
sealed class HomeBusy() : HomeMeasurement(1080, 1920)
{
    public override string Name => "home busy";
}
