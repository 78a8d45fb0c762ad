namespace Tallymar;

/// Writes how long something still takes: "5h 12m", "12m 5s". Nothing when the time is over.
public class TextSetRemainingTime(Label timeText) : ISetRemainingTime
{
    const string RefillAmount = "{REFILL_AMOUNT}";

    public string TotalFormat { get; set; } = "";

    /// For those who want another form of the time itself.
    public string TimeFormat { get; init; } = "";

    /// "07:05", also beyond an hour.
    public bool ShowOnlyMinutes { get; init; }

    protected virtual string Format => TotalFormat;
    protected virtual string OverText => "";

    public void SetRemainingTime(TimeSpan remainingTime, IRechargingItemConfig? itemConfig = null)
    {
        if (remainingTime <= TimeSpan.Zero)
        {
            timeText.Text = OverText;
            return;
        }
        var format = Format.Replace(RefillAmount, itemConfig?.UnitsPerGain.ToString() ?? "N/A");
        timeText.Text = format == "" ? Time(remainingTime) : string.Format(format, Time(remainingTime));
    }

    string Time(TimeSpan time) =>
        ShowOnlyMinutes ? $"{(int)time.TotalMinutes:D2}:{time.Seconds:D2}"
        : TimeFormat != "" ? time.ToString(TimeFormat)
        : time.ToASimplerReadableString();
}
