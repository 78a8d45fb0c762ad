namespace Bench.Measurements;

/// A game loads its player while nothing else goes on.
class OwnDocumentRequest : RequestMeasurement
{
    static readonly byte[] Vector = new byte[16];

    public override string Name => "request: own document";

    protected override int Games => 1;

    public override HttpRequestMessage Request(int number) =>
        BusyWorld.Instance.Envelope.Call(HttpMethod.Get, "player-data", null, BusyWorld.Player(number * 7919), number, Vector);
}
