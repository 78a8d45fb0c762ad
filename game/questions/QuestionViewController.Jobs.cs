namespace Wendlow;

/// A job asks until its ten steps are done, or until the boss has had enough. What lies behind a checkpoint stays.
partial class QuestionViewController
{
    readonly List<IEconomyItem> _reachedCheckpointRewards = [];
    IReadOnlyList<IEconomyItem> _jobCheckpointRewards = [];
    JobItemConfig? _job;

    /// With what was done on earlier days.
    int JobProgress => Wallet.Economy.AmountOf(_job!) + CorrectAnswers;

    bool HasNextJobQuestion => View.Job.BossPatience < JobBossPatience.Fired && _questions.Count > 0;

    /// The questions come again when the job needs more. There is a reward for each checkpoint.
    public void Init(JobItemConfig job, IReadOnlyList<IEconomyItem> jobCheckpointRewards, IReadOnlyList<WendlowQuestion> questions)
    {
        Init(new JobQuestionTypeData(job), questions);
        _job = job;
        _jobCheckpointRewards = jobCheckpointRewards;
        _reachedCheckpointRewards.Clear();
    }

    async Task AnimateProgress()
    {
        var progress = JobProgress;
        View.Job.GoTo(progress);
        var checkpoint = JobItemView.Checkpoints.IndexOf(progress);
        if (checkpoint < 0)
            return;
        _reachedCheckpointRewards.Add(_jobCheckpointRewards[checkpoint]);
        var done = checkpoint == JobItemView.Checkpoints.Length - 1;
        if (done)
            View.Job.SetBossPatience(JobBossPatience.JobCompleted);
        new PlayAudioTriggerEffect(done ? "JobCompletion" : "CheckpointLandmark").Trigger();
        await View.Announce(done ? Terms.Get("Completed!") : $"{Terms.Get("Checkpoint")}\n{Terms.Get("Reached")}", Token);
    }

    async Task LosePatience()
    {
        View.Job.SetBossPatience(View.Job.BossPatience + 1);
        if (View.Job.BossPatience == JobBossPatience.Fired)
            await View.Job.FallBackTo(SafeProgress, Token);
    }

    int SafeProgress => JobItemView.Checkpoints.LastOrDefault(checkpoint => checkpoint <= JobProgress);

    /// The last item is the job itself, with the step up to which it is done now.
    List<IEconomyItem> GetJobRewards() => [.. _reachedCheckpointRewards, _job!.Create(SafeProgress)];
}
