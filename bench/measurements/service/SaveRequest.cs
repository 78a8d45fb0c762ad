namespace Bench.Measurements;

/// Everybody uploads their document. It is made with the next number, so that it differs from the stored one.
sealed class SaveRequest : PlayerMeasurement
{
    public override string Name => "request: save a player";

    protected override (string, string, string) Call(int number) => ("player-data", BusyWorld.Document(number + 1).ToJsonString(), BusyWorld.Player(number));
}
