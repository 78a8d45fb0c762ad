namespace Bench.Measurements;

/// The piece walks round the board, the camera goes with it, and the whole home screen lies over them.
sealed class BoardMoving() : HomeMeasurement(1280, 720)
{
    public override string Name => "board moving";

    protected override void Begin()
    {
        base.Begin();
        Walk();
    }
}
