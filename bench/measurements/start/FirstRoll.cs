namespace Bench.Measurements;

/// From the start of the program until a player can roll who was here a week ago. The other players catch up that week meanwhile.
sealed class FirstRoll : StartMeasurement
{
    const int Starts = 5;

    public override string Name => "start to home";

    public override Costs Measure() => new([.. Enumerable.Range(0, Starts).Select(_ => InNewHome(ComeBack)).OfType<double>()], 0);

    static double? ComeBack(DirectoryInfo home)
    {
        Visit(home, away: TimeSpan.FromDays(7));
        return Start(home, "home screen");
    }
}
