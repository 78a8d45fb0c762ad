namespace Bench.Measurements;

/// Somebody taps a player to see the profile.
sealed class FindRequest : PlayerMeasurement
{
    public override string Name => "request: find a player";

    protected override (string, string, string) Call(int number) =>
        ("find", $$"""{"Type":"player","OrCriterias":[{"Key":"_id","Values":["{{BusyWorld.Player(number * 7919)}}"]}],"Limit":1}""", "");
}
