namespace Wendlow.Server;

/// Refuses what no game would send, and says what it was.
static class Limits
{
    /// In bytes of JSON. Nothing that a game sends is larger than its player's document, and nothing else comes near.
    public const int LargestDocument = 2 << 20, LargestCall = 512 << 10;

    public static void AtMost(int most, int? amount, string what)
    {
        if (amount > most) throw new Refusal(Refused.Unreadable, $"more than {most} {what}");
    }
}
