namespace Wendlow;

/// The questions that the player has seen last, and those with which she is not content. Both are forgotten with the run.
public sealed partial class WendlowDataManager
{
    const int UsualRecentQuestions = 10;

    readonly List<WendlowQuestion> _recentQuestions = [];
    List<WendlowQuestion> _reportQuestions = [];

    /// The oldest first.
    public IReadOnlyList<WendlowQuestion> GetRecentQuestions() => _recentQuestions;

    public void AddRecentQuestion(WendlowQuestion question)
    {
        var most = FirebaseManager.GetRemoteConfigIntValue("max_recent_questions");
        if (_recentQuestions.Count >= (most < 1 ? UsualRecentQuestions : most))
            _recentQuestions.RemoveAt(0);
        RemoveRecentQuestion(question);
        _recentQuestions.Add(question);
    }

    public void RemoveRecentQuestion(WendlowQuestion question) => _recentQuestions.RemoveAll(other => other.QuestionId == question.QuestionId);

    public IReadOnlyList<WendlowQuestion> GetPendingReports() => _reportQuestions;

    /// She is asked about it later, when nothing else goes on.
    public void AddPendingReport(WendlowQuestion question)
    {
        RemovePendingReport(question);
        _reportQuestions.Add(question);
    }

    public void RemovePendingReport(WendlowQuestion question) => _reportQuestions.RemoveAll(other => other.QuestionId == question.QuestionId);

    /// Whoever has fetched the list before still has all of it.
    public void ClearPendingReports() => _reportQuestions = [];

    /// Whether the service has taken it.
    public async Task<bool> ReportQuestion(long questionId, string reason) =>
        await Post<bool?>("report_question.php", insist: false,
            Field("l", (int)CurrentLocale), Field("q", questionId), ("r", reason), ("uid", OlvixApi.PlayerID)) is { Success: true, Code: 0 };
}
