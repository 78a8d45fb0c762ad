/*
 * Asks for the document of the player whom the number picks; it is unsealed because
 * OwnDocumentRequestBesideRankings times the same request under load.
 */
namespace Bench.Measurements;

/// Everybody loads their document.
class OwnDocumentRequest : RequestMeasurement
{
    public override string Name => "request: own document";

    public override HttpRequestMessage Request(int number) =>
        BusyWorld.Instance.Envelope.Call(HttpMethod.Get, "player-data", null, BusyWorld.Player(number), number, new byte[16]);
}
