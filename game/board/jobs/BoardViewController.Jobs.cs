namespace Wendlow;

/// The newspaper finds the player one of the jobs that are still open in the city.
partial class BoardViewController
{
    /// The newspaper has no room for more.
    const int JobsOnOffer = 9;

    /// Milliseconds from the choice of a job to its first card.
    const int BeforeJob = 100;

    IEnumerable<JobItemConfig> OpenJobs => CurrentCityConfig.JobItemConfigs.Take(JobsOnOffer).Where(job => !job.IsCompleted);

    public async Task LoadJobQuestion(TileData? tile)
    {
        if (_currentJobItemConfig is not { } job || _cachedJobQuestion is not { Count: > 0 } questions)
            return;
        foreach (var question in questions)
            question.Difficulty = WendlowCityQuestionDifficulty.General;
        QuestionScreen.Init(QuestionType.JobQuestion, questions, job);
        QuestionScreen.InitJobRewards([.. CurrentCityConfig.JobQuestionRewards.Select(reward => reward.GetEconomyItem())]);
        QuestionScreen.Init(null, null, null, null);
        await Home.PublicSuspend(async () => SettleJob(job, await Stack.Push(QuestionScreen), tile));
        ForgetJobQuestions();
        if (FirebaseManager.GetRemoteConfigBoolValue("post_job_interstitial_enabled"))
            await WendlowManager.RewardedInterstitialsController.TryShowInterstitial(RewardedInterstitialsController.PostJob, Stack, Token);
    }

    async Task SearchAndDoJob(TileData? tile)
    {
        if (OpenJobs.ToArray() is not { Length: > 0 } open)
            return;
        _currentJobItemConfig = Game.Chance.Pick(open);
        var preloading = PreloadQuestions(tile);
        await Game.Delay(BeforeJob, Token);
        await Loading(preloading);
        await LoadJobQuestion(tile);
    }

    /// The last of the rewards is the job, with the step up to which it is done now.
    void SettleJob(JobItemConfig job, List<IEconomyItem> rewards, TileData? tile)
    {
        var done = rewards[^1].Amount;
        if (done > _economy.AmountOf(job))
            _economy.AddItem(job.Create(done - _economy.AmountOf(job)));
        GiveAnswerRewards(rewards[..^1], "Job Questions", tile);
        if (done < job.MaxAmount)
            return;
        TrackingListener?.OnJobCompleted(job.TypeName);
        Quests.JobsCompletedTracker.TriggerQuests();
        WendlowUserDataManager.AddCompletedJob(job.Id).Forget();
        var prize = CurrentCityConfig.JobCompletionReward.GetEconomyItem();
        var earlier = Task.WhenAll(_autoPopupAwaitTasks);
        LetFly(AddAndShowRewards([prize], "Job Completed", tile, Token, null, useMultiplier: false, awaitAnimation: true, after: earlier));
    }
}
