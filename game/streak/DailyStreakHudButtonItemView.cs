/*
 * Draws the HUD button through ShowDay, which keeps the date and length it drew in _shown. Init
 * calls it once, and Update compares that pair with the present and draws again only when one of
 * them differs, as at midnight.
 */
namespace Wendlow;

/// The way to the streak: how long it is, whether today's question is done, and what is left of the day.
public sealed class DailyStreakHudButtonItemView : GameEventButtonItemView
{
    readonly Label _currentStreakText = new()
    {
        Style = Fonts.Heading.In(SKColors.White, Hues.Ink),
        Align = Align.Center,
        Anchor = Anchor.FillBottom,
        Height = 60,
    };
    readonly CheckMark _completedObject = new() { Size = new(50), Anchor = Anchor.At(0.92f, 0.92f), Pivot = new(0.5f), Active = false };
    (DateTime Day, int Streak)? _shown;

    /// <summary>
    /// The day ends by the device's clock, as EndOfToday reckons it, so the timer does not follow
    /// server time.
    /// </summary>
    public DailyStreakHudButtonItemView() : base(Icons.Streak, Hues.Paper, new TimerText { ServerTime = false })
    {
        Button.Add(_currentStreakText);
        Button.Add(_completedObject);
    }

    public override void Init(FeatureContentTuple item)
    {
        base.Init(item);
        ShowDay();
    }

    protected override void Update()
    {
        if (WendlowUserDataManager.GetDailyStreak() is { } streak && _shown != (DeviceClock.Local.Date, streak.CurrentStreak))
            ShowDay();
    }

    void ShowDay()
    {
        // With no streak stored, the button shows 0.
        var streak = WendlowUserDataManager.GetDailyStreak()?.CurrentStreak ?? 0;
        _shown = (DeviceClock.Local.Date, streak);
        _currentStreakText.Text = streak.ToString();
        _completedObject.Active = WendlowUserDataManager.CompletedTodaysDailyQuestion();
        CountDownTo(DailyStreakView.EndOfToday);
    }
}
