namespace Wendlow;

/// The time for an answer. It goes on while a shield forgives one; an answer that was given in time counts.
partial class QuestionViewController
{
    /// The moment at which the time is over. It is in real time, so a slower game does not help the player.
    double _questionTimeLimit;

    bool _questionTimerExpired;
    Routine? _timerFailWatch;

    /// Without a duration the question is not timed.
    public void StartQuestionTimer()
    {
        var seconds = FirebaseManager.GetRemoteConfigIntValue(_questionType == QuestionType.DailyQuestion ? "QuestionTimerDaily" : "QuestionTimer");
        CancelTimer();
        if (seconds <= 0)
            return;
        _questionTimeLimit = Game.RealTime + seconds;
        _timerFailWatch = View.Run(TimerFailWatch);
        View.StartTimer(_questionTimeLimit, seconds);
    }

    public void CancelTimer()
    {
        _timerFailWatch?.Stop();
        _timerFailWatch = null;
        View?.StopTimer();
    }

    public async Task QuestionTimerTask(CancellationToken token)
    {
        // It may have run out while a shield flew, and an action that is over at once does not count.
        await Game.NextFrame(token);
        await Game.Until(() => _questionTimerExpired && !_currentQuestionAnswered, token);
    }

    async Task TimerFailWatch(CancellationToken token)
    {
        await Game.Until(() => Game.RealTime >= _questionTimeLimit, token);
        _questionTimerExpired = true;
    }

    void StartTimerIfEnabled()
    {
        if (FirebaseManager.GetRemoteConfigBoolValue("QuestionTimerEnabled"))
            StartQuestionTimer();
    }

    /// Counts as a wrong answer that no shield forgives.
    async Task TimeOver()
    {
        TriggerWrongEffect();
        Reveal("Question/TimeOver");
        await Game.Seconds(Revealed, Token);
        if (HasJob)
            await AnnoyBoss(pause: 0, Token);
        await NextQuestion(View, failed: true, first: false);
    }
}
