namespace Tallymar;

/// How amounts are written on counters, rewards and flights.
static class AmountFormats
{
    public static string Signed(string format, int amount, string number) => format == "" ? number : string.Format(format, number, amount > 0 ? "+" : "");
}
