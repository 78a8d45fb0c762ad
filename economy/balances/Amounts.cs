namespace Tallymar;

/// Sums are made in 64 bits, and fitted into a balance here.
static class Amounts
{
    public static int Saturate(long amount) => (int)Math.Clamp(amount, int.MinValue, int.MaxValue);

    public static int UpTo(long amount, int most) => (int)Math.Clamp(amount, 0, Math.Max(0, most));
}
