namespace Vistrel;

/// Spans in words: "2 days,3 hours". Units are always listed from days to seconds.
static partial class TimeSpanExtension
{
    /// How many of each unit make one of the next larger.
    static readonly int[] Whole = [0, 24, 60, 60];

    /// What is left out is rounded up into the last unit shown.
    public static string ToReadableString(
        this TimeSpan span, bool allowPluralText, int minValuesToShow = 1, int maxValuesToShow = 4, string separator = ",", string daysText = " day",
        string hoursText = " hour", string minutesText = " minute", string secondsText = " second", string floatFormat = "0", bool includeZeroValues = false)
    {
        var values = Components(span.Duration());
        // From the hours on one more than are left, so that fewer zeros fill up a text to `minValuesToShow`.
        int[] remaining = [4, 4, 3, 2];
        var shown = new bool[values.Length];
        var encounteredZero = false;
        for (var unit = 0; unit < values.Length; unit++)
            shown[unit] = ShouldShowReadableStringValue(
                values[unit], remaining[unit], shown.Count(it => it), minValuesToShow, maxValuesToShow, includeZeroValues, ref encounteredZero);
        var text = span.GetReadableString(daysText, hoursText, minutesText, secondsText, allowPluralText, separator, floatFormat, shown);
        return text == "" ? "0" + secondsText : text[..^separator.Length];
    }

    /// Each unit that is shown, with the separator after it. A unit that is rounded up to a whole larger one gives way to that.
    public static string GetReadableString(
        this TimeSpan span, string daysText, string hoursText, string minutesText, string secondsText, bool allowPluralText, string separator,
        string floatFormat, IReadOnlyList<bool> shouldShowValue)
    {
        string[] names = [daysText, hoursText, minutesText, secondsText];
        int[] values = [.. Components(span.Duration()), 0];
        bool[] shown = [.. shouldShowValue, false];
        var text = "";
        for (var unit = names.Length - 1; unit >= 0; unit--)
        {
            if (!shown[unit])
                continue;
            var number = GetReadableStringValueString(values[unit], values[unit + 1], shown[unit + 1], floatFormat);
            if (unit > 0 && number == Whole[unit].ToString())
            {
                shown[unit] = false;
                shown[unit - 1] = true;
            }
            else
                // The "s" goes by the number before it was rounded up.
                text = number + names[unit] + (allowPluralText && Components(span)[unit] > 1 ? "s" : "") + separator + text;
        }
        return text;
    }

    /// `valuesToShow` counts the units chosen so far. Without `includeZeroValues`, the first 0 after one of them ends the text.
    public static bool ShouldShowReadableStringValue(
        int value, int valuesRemaining, int valuesToShow, int minValuesToShow, int maxValuesToShow, bool includeZeroValues, ref bool encounteredZeroValue)
    {
        if (valuesToShow < minValuesToShow && (valuesRemaining <= minValuesToShow || value > 0))
            return true;
        if (valuesToShow >= maxValuesToShow)
            return false;
        encounteredZeroValue |= value <= 0 && valuesToShow > 0;
        return includeZeroValues ? value > 0 || valuesToShow > 0 : value > 0 && !encounteredZeroValue;
    }

    public static string GetReadableStringValueString(int value, int nextValue, bool shouldShowNextValue, string floatFormat) =>
        (value + (!shouldShowNextValue && nextValue >= 1 ? 1 : 0)).ToString(floatFormat);

    static int[] Components(TimeSpan span) => [span.Days, span.Hours, span.Minutes, span.Seconds];
}
