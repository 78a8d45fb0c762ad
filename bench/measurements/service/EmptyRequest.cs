namespace Bench.Measurements;

/// The web server alone. What the others need beyond this is ours.
sealed class EmptyRequest : RequestMeasurement
{
    public override string Name => "request: nothing";

    public override HttpRequestMessage Request(int number) => new(HttpMethod.Post, BusyWorld.Instance.Address + BusyWorld.EmptyPath);
}
