namespace Bench.Measurements;

/// From the start of the program to its first picture.
sealed class FirstPicture : StartMeasurement
{
    const int Starts = 9;

    public override string Name => "start";

    public override Costs Measure() => new([.. Enumerable.Range(0, Starts).Select(_ => InNewHome(home => Start(home, "first picture"))).OfType<double>()], 0);
}
