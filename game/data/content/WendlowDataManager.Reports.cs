namespace Wendlow;

/// The questions that the player has seen last, and those with which she is not content.
public sealed partial class WendlowDataManager
{
    const string FlaggedKey = "FlaggedQuestions";
    const string AskedKey = "AskedQuestions";
    const int UsualRecentQuestions = 10, MostAsked = 200;

    readonly List<WendlowQuestion> _recentQuestions = [];

    List<long> Asked => field ??= Json.ReadWhatFits<List<long>>(Preferences.Player.Text(AskedKey) ?? "[]") ?? [];

    /// Those of this run, the oldest first.
    public IReadOnlyList<WendlowQuestion> GetRecentQuestions() => _recentQuestions;

    /// A full list loses its oldest question, even if it has the new one already.
    public void AddRecentQuestion(WendlowQuestion question)
    {
        var most = FirebaseManager.GetRemoteConfigIntValue("max_recent_questions");
        if (_recentQuestions.Count >= (most < 1 ? UsualRecentQuestions : most))
            _recentQuestions.RemoveAt(0);
        RemoveRecentQuestion(question);
        _recentQuestions.Add(question);
        Asked.Remove(question.QuestionId);
        Asked.Add(question.QuestionId);
        Preferences.Player.Set(AskedKey, Json.Write(Asked.TakeLast(MostAsked)));
    }

    /// Lately, also before the game was closed.
    public bool WasAsked(WendlowQuestion question) => Asked.Contains(question.QuestionId);

    public void RemoveRecentQuestion(WendlowQuestion question) => _recentQuestions.RemoveAll(other => other.QuestionId == question.QuestionId);

    /// About these she has still to be asked what is wrong. The oldest first.
    public List<WendlowQuestion> GetPendingReports() => Json.ReadWhatFits<List<WendlowQuestion>>(Preferences.Player.Text(FlaggedKey) ?? "[]") ?? [];

    public void AddPendingReport(WendlowQuestion question) => StorePendingReports([.. OtherPendingReports(question), question]);

    public void RemovePendingReport(WendlowQuestion question)
    {
        if (OtherPendingReports(question).ToList() is [_, ..] others)
            StorePendingReports(others);
        else
            ClearPendingReports();
    }

    public void ClearPendingReports() => Preferences.Player.Remove(FlaggedKey);

    public async Task<bool> ReportQuestion(long questionId, string reason) =>
        await Post<bool?>("report_question.php", insist: false,
            Field("l", (int)CurrentLocale), Field("q", questionId), ("r", reason), ("uid", OlvixApi.PlayerID)) is { Success: true, Code: 0 };

    static void StorePendingReports(IEnumerable<WendlowQuestion> questions) => Preferences.Player.Set(FlaggedKey, Json.Write(questions));

    IEnumerable<WendlowQuestion> OtherPendingReports(WendlowQuestion question) => GetPendingReports().Where(other => other.QuestionId != question.QuestionId);
}
