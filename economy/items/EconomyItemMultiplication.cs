namespace Tallymar;

public static class EconomyItemMultiplication
{
    /// A copy with so many times the amount, at most the largest number. What a bundle holds is not multiplied: take its `Parts`.
    public static IEconomyItem Times(this IEconomyItem item, int times)
    {
        var copy = item.Copy();
        copy.Amount = (int)Math.Clamp((long)item.Amount * times, -int.MaxValue, int.MaxValue);
        return copy;
    }
}
