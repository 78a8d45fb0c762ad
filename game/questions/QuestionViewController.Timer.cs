namespace Wendlow;

/// The time for an answer. It goes on while a shield forgives one; an answer that was given in time counts.
partial class QuestionViewController
{
    /// In real time; the game's speed is no help.
    double _questionTimeLimit = double.PositiveInfinity;

    void StartQuestionTimer()
    {
        var seconds = FirebaseManager.GetRemoteConfigIntValue(QuestionType == QuestionType.DailyQuestion ? "QuestionTimerDaily" : "QuestionTimer");
        if (!FirebaseManager.GetRemoteConfigBoolValue("QuestionTimerEnabled") || seconds <= 0)
            return;
        _questionTimeLimit = Game.RealTime + seconds;
        View.Card.Clock.StartTimer(_questionTimeLimit, seconds);
    }

    void CancelTimer()
    {
        _questionTimeLimit = double.PositiveInfinity;
        View.Card.Clock.StopTimer();
    }

    Task QuestionTimerTask(CancellationToken token) => Game.Until(() => Game.RealTime >= _questionTimeLimit, token);
}
