namespace Tallymar;

/// A countdown in the player's language: its format is a term, and at its end it says "Full".
public sealed class I2TextSetRemainingTime(Label timeText) : TextSetRemainingTime(timeText)
{
    public bool ShowFullText { get; init; } = true;

    protected override string Format => Terms.OrText(TotalFormat);
    protected override string OverText => ShowFullText ? Terms.Get("Full") : "";
}
