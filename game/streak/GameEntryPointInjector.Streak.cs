namespace Wendlow;

/// Reminds the player of the question of the day.
partial class GameEntryPointInjector
{
    static readonly float[] StreakRepetitionHours = [24, 48, 72, 168];

    void ScheduleStreakPushes()
    {
        if (!DailyStreakEventContent.RunsIn(assets.Events.EventFeatureController))
            return;
        var now = DeviceClock.Local;
        // She has just turned away from the game, so no call comes within two hours.
        var inTime = !WendlowUserDataManager.CompletedTodaysDailyQuestion() && StreakReminder.TimeOn(now) >= now.AddHours(2);
        PushManager.SchedulePush("DailyQuestionPush0", Terms.Get("DailyQuestionStreak/Push0"), now.Date.AddDays(1).AddHours(16), StreakRepetitionHours);
        StreakReminder.Schedule(inTime ? now : now.AddDays(1));
    }
}
