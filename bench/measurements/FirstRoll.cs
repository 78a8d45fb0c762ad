namespace Bench.Measurements;

/// From the start of the program until a player who has been here before can roll.
sealed class FirstRoll : StartMeasurement
{
    const int Starts = 5;
    const string Home = "home screen";

    /// The newcomer stays until her arrival is saved.
    static readonly TimeSpan Saving = TimeSpan.FromSeconds(12);

    public override string Name => "start to home";

    public override Costs Measure() => InNewHome(home =>
        new Costs(Start(home, Home, Saving) == null ? [] : [.. Enumerable.Range(0, Starts).Select(_ => Start(home, Home)).OfType<double>()], 0));
}
