using Tests.Board;
using Wendlow;

namespace Tests.Streak;

/// For tests of the question of the day. A newcomer has to be given it first: by `SitUnlocked`, or later by `UnlockStreak`.
public abstract class StreakPlay : BoardPlay
{
    private protected static DateTime Today => DeviceClock.Local.Date;
    private protected static WendlowDailyStreakData Streak => WendlowUserDataManager.GetDailyStreak()!;
    private protected static DailyStreakView Screen => Scene.First<DailyStreakView>()!;
    private protected static DailyStreakHudButtonItemView HudButton => Scene.First<DailyStreakHudButtonItemView>()!;

    /// She has played so many days in a row, and the last of them was so many days ago.
    private protected static void Played(int days, int lastAgo)
    {
        foreach (var day in Enumerable.Range(1 - days - lastAgo, days).Select(offset => Today.AddDays(offset)))
            WendlowUserDataManager.AddDailyStreakDate(day, day, frozen: false, isRetro: false);
    }

    private protected static DateCellView Cell(DateTime day) => Screen.DateViewPool.GetItemViews().Single(cell => cell.Data.Date == day);

    private protected void SitUnlocked()
    {
        Sit();
        UnlockStreak();
    }

    private protected static void UnlockStreak()
    {
        Controller.Assets.Items.DailyStreakUnlock.AlwaysOwned = true;
        HomeScreen.ForceRefreshDaily();
        HomeScreen.HomeViewTabViewController.UpdateUI();
    }

    private protected void OpenScreen()
    {
        Loop.StepUntil(() => Scene.First<DailyStreakHudButtonItemView>() != null, what: "the streak's button");
        Player.Tap(HudButton.Button);
        Player.WaitFor("Daily streak");
    }

    /// Presses the cross until the screen closes: it does not listen while its rewards move.
    private protected void CloseScreen()
    {
        var screen = Screen;
        Loop.StepUntil(() =>
        {
            screen.CloseButton!.Press();
            return !screen.Shown;
        }, what: "the end of the streak's screen");
    }

    private protected void AnswerToday(int expectedStreak)
    {
        var asking = Ask(QuestionType.DailyQuestion);
        AnswerRight();
        Loop.Step();
        Assert.Equal(expectedStreak, Streak.CurrentStreak);
        Player.WaitFor("Daily streak");
        CloseScreen();
        Finish(asking);
    }
}
