namespace Wendlow;

/// A job from its first card to its wages. Each checkpoint is paid with the answer that reaches it, and shown when the job is over.
partial class BoardViewController
{
    /// Seconds between two cards of the fan.
    const float JobCardGap = 0.1f;

    /// Seconds.
    const float BeforeJobCards = 0.2f, BeforeJobProgress = 1, NewspapersTurn = 0.3f;

    const float JobFocalLength = 100;

    /// The fan swings in from the side.
    Clip JobSplashAnimationClip => new Clip("JobSplash", 1.8f).Track(0, 1.8f, roll => _moveToCamera.Anchor.Angles = new(0, roll, 0), -25, 0, Ease.OutBack);

    public async Task LoadJobQuestion(TileData? tile)
    {
        if (_currentJobItemConfig is not { } job)
            return;
        if (_cachedJobQuestion.Count > 0)
            await Work(job, tile);
        if (FirebaseManager.GetRemoteConfigBoolValue("post_job_interstitial_enabled"))
            await WendlowManager.RewardedInterstitialsController.TryShowInterstitial(RewardedInterstitialsController.PostJob, Stack, Token);
    }

    async Task Work(JobItemConfig job, TileData? tile)
    {
        var bubble = _tileInfoHUDView.GetTileInfoForType<JobTileInfoItemView>(BoardGameTileType.JobToken, _economy)!;
        bubble.CompletedExplosions = Scene.First<CompletedExplosions>();
        using var wages = new JobWages(job, CurrentCityConfig, Items.Cash, Assets.Board.PlayOnMoment);
        QuestionScreen.Init(QuestionType.JobQuestion, _cachedJobQuestion, job);
        // Should the settings name a reward too few, the job itself is the last.
        QuestionScreen.InitJobRewards([.. CurrentCityConfig.JobQuestionRewards.Select(reward => reward.GetEconomyItem()), job.Create(1)]);
        QuestionScreen.CheckpointEarned = Pay;
        QuestionScreen.JobKept = Keep;
        try
        {
            await Home.PublicSuspend(() => AskJobQuestions(NewspaperFor(tile)?.Find<CardStack>()));
            await ShowWages(job, wages, bubble, BoardGame.TileView(tile) as BoardGameTileView);
        }
        finally
        {
            bubble.ReleaseProgress();
        }

        void Pay(int level, IEconomyItem? reward)
        {
            wages.Pay(level, reward);
            bubble.GiveProgress(job, level);
            if (!wages.Completed)
                return;
            _currentJobItemConfig = null;
            Keep(false);
            WendlowUserDataManager.Save().Forget();
            Guard.Call(() => TrackingListener?.OnJobCompleted(job.TypeName));
        }

        void Keep(bool kept)
        {
            _boardData.SaveData.JobOnTheLine = kept;
            WendlowUserDataManager.SetDirty().Forget();
        }
    }

    async Task AskJobQuestions(CardStack? pile)
    {
        pile?.AnimatedTakeCards(JobItemView.Steps);
        var cards = pile?.GetCurrentCards(JobItemView.Steps) ?? [];
        try
        {
            await Game.Seconds(BeforeJobCards, Token);
            _moveToCamera.Place = () => QuestionView.CardPlace;
            _moveToCamera.MoveToCamera(cards, CardFlight, JobCardGap, JobSplashAnimationClip).Forget();
            TakeSignsDown();
            BoardCamera.SetPopupVolumeProfileWeight(1, Dimming, delay: CardFlight, showDarkening: true);
            BoardCamera.FocalLengthOverride = JobFocalLength;
            QuestionScreen.Init(pile, cards, _moveToCamera, BoardCamera);
            await Stack.Push(QuestionScreen);
        }
        finally
        {
            ForgetJobQuestions();
            _moveToCamera.MoveBackItemsInstantly();
            pile?.AnimateInCardStack(JobItemView.Steps);
            BoardCamera.SetPopupVolumeProfileWeight(0, Dimming, delay: 0, showDarkening: true);
            BoardCamera.FocalLengthOverride = -1;
        }
    }

    async Task ShowWages(JobItemConfig job, JobWages wages, JobTileInfoItemView bubble, BoardGameTileView? tileView)
    {
        if (wages.Completed)
            AudioManager.Instance.PlayAudioClip("JobCompletion");
        wages.LeaveOutShown();
        foreach (var points in wages.EventCurrency)
        {
            LetFly(wages.Show(points, RewardOrigin, null, Token));
            await Game.Seconds(FlightGap, Token);
        }
        if (wages.Cash is { } cash)
            await wages.Show(cash, RewardOrigin, Items.GiftVisuals, Token);
        await Game.Seconds(BeforeJobProgress, Token);
        await bubble.GiveAndAnimateProgress(tileView, job, job.Create(wages.Level), wages.CompletionReward, Token);
        if (!wages.Completed)
            return;
        if (TurnNewspapers(animated: true))
            await Game.Seconds(NewspapersTurn, Token);
        await wages.ShowCompletionReward(RewardOrigin, Items.GiftVisuals, Token);
    }
}
