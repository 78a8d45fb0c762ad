namespace Wendlow.Server;

/// Refuses what no game would send, and says what it was.
static class Limits
{
    /// In bytes. A player who has everything sends a tenth of this. Whoever else writes waits while a document is stored, so that may not take long.
    public const int LargestCall = 256 << 10;

    public static void AtMost(int most, int? amount, string what)
    {
        if (amount > most)
            throw new Refusal(Refused.Unreadable, $"more than {most} {what}");
    }
}
