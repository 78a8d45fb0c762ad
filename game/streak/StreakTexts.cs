/*
 * Picks a term by number, then Counted replaces its "[x]" with the figure.
 */
namespace Wendlow;

/// How numbers of days are written.
static class StreakTexts
{
    public static string Days(int days) => Counted(days == 1 ? "DailyStreak/QuestionStreakTextSingular" : "DailyQuestionStreak/Days", days);

    /// <summary>
    /// Only 1 gets a term without a figure; 7 becomes "7" plus the term.
    /// </summary>
    public static string InARow(int days) => days == 1 ? Terms.Get("DailyStreak/FirstDay") : $"{days} {Terms.Get("DailyQuestionStreak/DayStreak")}";

    public static string Counted(string term, int number) => Terms.Get(term).Replace("[x]", number.ToString());
}
