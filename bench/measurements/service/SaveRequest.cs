namespace Bench.Measurements;

/// Everybody uploads their document.
sealed class SaveRequest : PlayerMeasurement
{
    public override string Name => "request: save a player";

    protected override (string, string, string) Call(int number) => ("player-data", BusyWorld.Document(number + 1).ToJsonString(), BusyWorld.Player(number));
}
