/*
 * Asks the questions of a job and books how far the player got. `LoadJobQuestion` draws an open
 * job at random, fetches its questions and shows them through `Play`, which the city questions use
 * too. `Settle` then stores the progress and pays, and calls `Complete` once the last step is
 * reached.
 */
namespace Wendlow;

/// The newspaper finds the player one of the jobs that are still open in the city.
partial class BoardQuestions
{
    /// Fetched for one job; they come again when it needs more.
    const int JobQuestions = 13;

    async Task LoadJobQuestion(TileData tile, FlowStack stack, CancellationToken token)
    {
        var open = _cityConfig.JobItemConfigs.Where(job => !job.IsCompleted).ToArray();
        if (open.Length == 0)
            return;
        var job = Game.Chance.Pick(open);
        // Without questions the visit ends here: no screen opens and the job stays as it was.
        if (await QuestionsOf(job) is not { Count: > 0 } questions)
            return;
        foreach (var question in questions)
            question.Difficulty = WendlowCityQuestionDifficulty.General;
        QuestionScreen.Init(job, [.. _cityConfig.JobQuestionRewards.Select(reward => reward.GetEconomyItem())], questions);
        // `Play` returns only after the payout, so the interstitial cannot cut into it.
        await Play(() => stack.Push(QuestionScreen), rewards => Settle(job, rewards, tile, token));
        if (FirebaseManager.GetRemoteConfigBoolValue("post_job_interstitial_enabled"))
            await WendlowManager.RewardedInterstitialsController.TryShowInterstitial(RewardedInterstitialsController.PostJob, stack, token);
    }

    static Task<List<WendlowQuestion>?> QuestionsOf(JobItemConfig job) => job.QuestionSourceType == QuestionSourceType.Category
        ? WendlowManager.DataManager.GetQuestions(WendlowDataManager.CurrentLocale, job.QuestionId, JobQuestions)
        : WendlowManager.DataManager.GetJobQuestions(WendlowDataManager.CurrentLocale, job.QuestionId, JobQuestions);

    /// The last of the rewards is the job, with the step up to which it is done now.
    async Task Settle(JobItemConfig job, List<IEconomyItem> rewards, TileData tile, CancellationToken token)
    {
        // This amount is a total, not a gain: with 2 stored and 5 reached, 3 are added. A total
        // that is no higher changes nothing. The list must hold at least the job's entry, as `^1`
        // fails on an empty one.
        var done = rewards[^1].Amount;
        if (done > Wallet.Economy.AmountOf(job))
            Wallet.Economy.AddItem(job.Create(done - Wallet.Economy.AmountOf(job)));
        // The job's entry is cut off because it has been booked above. The payment is not awaited
        // yet, so completing the job can begin while it runs.
        var paid = WendlowManager.GiveEconomyRewardsSafely(rewards[..^1], "Job Questions", token, PlaceOf(tile), useMultiplier: true);
        var completed = done >= job.MaxAmount ? Complete(job, tile, token) : Task.CompletedTask;
        await paid;
        await completed;
    }

    /// <summary>
    /// The player's record and the team log are sent off without waiting; the returned task covers
    /// the payment alone.
    /// </summary>
    Task Complete(JobItemConfig job, TileData tile, CancellationToken token)
    {
        Assets.Home.Board.TrackingListener?.OnJobCompleted(job.TypeName);
        Assets.Quests.JobsCompletedTracker.TriggerQuests();
        WendlowUserDataManager.AddCompletedJob(job.Id).Forget();
        var done = new JobPayload { CityName = _cityConfig.CityName, JobName = job.Name };
        WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.JobCompleted, done).Forget();
        return WendlowManager.GiveEconomyRewardsSafely(_cityConfig.JobCompletionReward.GetEconomyItem(), "Job Completed", token, PlaceOf(tile));
    }
}
