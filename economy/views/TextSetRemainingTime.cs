namespace Tallymar;

/// Writes how long something still takes: "5h 12m", "12m 5s".
public sealed class TextSetRemainingTime(Label timeText)
{
    const string RefillAmount = "{REFILL_AMOUNT}";

    /// {0} is the time, {REFILL_AMOUNT} what it brings. May be a term.
    public string TotalFormat { get; set; } = "";

    /// For those who want another form of the time itself.
    public string TimeFormat { get; init; } = "";

    /// "07:05", also beyond an hour.
    public bool ShowOnlyMinutes { get; init; }

    /// The term for when the time is over.
    public string OverTerm { get; init; } = "";

    public void Show(TimeSpan remainingTime, IRechargingItemConfig? itemConfig = null)
    {
        if (remainingTime <= TimeSpan.Zero)
        {
            timeText.Text = Terms.Get(OverTerm);
            return;
        }
        var format = Terms.OrText(TotalFormat).Replace(RefillAmount, itemConfig?.UnitsPerGain.ToString() ?? "N/A");
        timeText.Text = format == "" ? Time(remainingTime) : string.Format(format, Time(remainingTime));
    }

    string Time(TimeSpan time) =>
        ShowOnlyMinutes ? $"{(int)time.TotalMinutes:D2}:{time.Seconds:D2}"
        : TimeFormat != "" ? time.ToString(TimeFormat)
        : time.ToASimplerReadableString();
}
