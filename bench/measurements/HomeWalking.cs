namespace Bench.Measurements;

/// The piece walks round the board, and the camera with it. `BoardMoving` has the interface, too.
sealed class HomeWalking() : BoardMeasurement(1080, 1920)
{
    public override string Name => "home walking";

    protected override void Begin() => Walk();
}
