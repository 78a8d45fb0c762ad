/*
 * Turns the endpoint, body and player that a subclass names for a number into one POST through the
 * busy world's envelope; the inherited Measure numbers the calls and times them.
 */
namespace Bench;

/// A signed and encrypted call of the player-data client.
abstract class PlayerMeasurement : RequestMeasurement
{
    static readonly byte[] Vector = new byte[16];

    protected abstract (string Endpoint, string Json, string Player) Call(int number);

    public override HttpRequestMessage Request(int number)
    {
        var (endpoint, json, player) = Call(number);
        return BusyWorld.Instance.Envelope.Call(HttpMethod.Post, endpoint, json, player, number, Vector);
    }
}
