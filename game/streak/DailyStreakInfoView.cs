namespace Wendlow;

/// Tells how a streak grows, what saves it, and how a day is made up for.
public sealed class DailyStreakInfoView : DOTweenViewPopupAnimation
{
    public DailyStreakInfoView() => Popup = new(Terms.Get("DailyStreak/InfoTitle"), width: 920)
    {
        Children = [Line(Icons.Streak, "DailyStreak/InfoQuestion"), Line(Icons.Freeze, "DailyStreak/InfoFreeze"), Line(Icons.Film, "DailyStreak/InfoReplay")],
    };

    public Button CloseButton => Popup.Close;

    static Row Line(Picture icon, string term) => new(Gaps.M)
    {
        Children = [new Image(icon) { DieCut = true, Size = new(Sizes.Tool) }, new Label { Text = Terms.Get(term), Style = Fonts.Body, Wrap = true, Grow = 1 }],
    };
}
