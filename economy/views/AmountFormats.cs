namespace Tallymar;

/// How amounts are written on counters, rewards and flights.
static class AmountFormats
{
    /// {0} is the number as it is written, {1} a plus sign when there is one. Without a format the number stands alone.
    public static string Signed(string format, int amount, string number) => format == "" ? number : string.Format(format, number, amount > 0 ? "+" : "");
}
