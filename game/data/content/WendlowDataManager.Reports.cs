namespace Wendlow;

/// Questions with which the player is not content.
public sealed partial class WendlowDataManager
{
    readonly List<WendlowQuestion> _reportQuestions = [];

    /// She is asked about it later, when nothing else goes on.
    public void AddPendingReport(WendlowQuestion question)
    {
        _reportQuestions.RemoveAll(other => other.QuestionId == question.QuestionId);
        _reportQuestions.Add(question);
    }

    public IReadOnlyList<WendlowQuestion> TakePendingReports()
    {
        WendlowQuestion[] pending = [.. _reportQuestions];
        _reportQuestions.Clear();
        return pending;
    }

    public Task<bool> ReportQuestion(long questionId, string reason) =>
        Ask<bool>("report_question.php", ("l", Number(WendlowI2Manager.GetLocale())), ("q", Number(questionId)), ("r", reason),
            ("uid", WendlowUserDataManager.PlayerID));
}
