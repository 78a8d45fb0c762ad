namespace Wendlow;

/// From a landmark's tile into its run, and what that has earned.
partial class BoardViewController
{
    /// Right answers from the start to the first checkpoint, and from one checkpoint to the next. Fewer earn no points in events.
    const int FirstStretch = 4, LaterStretch = 3;

    public SequenceTriggerHandle? LandmarkFailTrigger { get; set; }
    public GiveEventCurrencyMoment PlayOnCurrencyMoment { get; set; } = null!;

    internal MoveItemToCamera MoveToCamera => _moveToCamera;

    /// Only the home screen can make room for a run.
    public async Task EnterLandmark(IClosableViewController parentViewController, CancellationToken token)
    {
        var zoom = BoardCamera.OrthoSize;
        FollowPiece();
        if (GetSightsItemConfig() is not { } landmark)
            return;
        var run = (LandmarkViewController)LandmarkRun;
        PreloadLandmarkQuestions().Forget();
        run.Init(_boardData, landmark, CurrentCityConfig);
        var photo = landmark.VisualsFor(VisualContexts.Photo);
        photo.LoadAssets(Home.CityImageCache, token).Forget();
        if (parentViewController is not HomeViewController home)
            return;

        TrackingListener?.OnLandmarkVisited(0);
        var previousAmount = run.StoredProgress;
        var back = new TaskCompletionSource();
        var rewards = Task.CompletedTask;
        // The ride back is long. What she has earned is hers before it begins, and flies when she has arrived.
        run.Settled += Pay;
        try
        {
            await home.PublicSuspend(() => RunLandmark(run, token));
        }
        finally
        {
            run.Settled -= Pay;
            BoardCamera.SmoothZoomTo(zoom, 1).Forget();
            photo.UnloadAssets(Home.CityImageCache);
            _cachedLandmarkQuestions?.ForEach(question => question.UnloadImage(_landmarkQuestionImageCache));
            if (!token.IsCancellationRequested)
                StartCityAudio();
            back.SetResult();
        }
        await rewards;

        void Pay(bool completed, int banked) => rewards = GiveLandmarkRewards(completed, banked, previousAmount, back.Task);
    }

    /// The city's next landmark takes the stand.
    public Task SwapOutLandmark(CancellationToken token)
    {
        _boardWideSightsItemConfig = GetSightsItemConfig();
        if (LandmarkPicture is { } next)
            BoardGame.LandmarkItemOnStand.Prepare(next).Forget();
        return BoardGame.SwapToLandmark(_boardWideSightsItemConfig, token);
    }

    internal static bool EarnsEventCurrency(int previousAmount, int banked) =>
        previousAmount == 0 ? banked >= FirstStretch : banked >= LaterStretch && previousAmount >= FirstStretch;

    async Task RunLandmark(LandmarkViewController run, CancellationToken token)
    {
        StopCityAudio();
        var (completed, _) = await Stack.Push(run);
        if (completed)
        {
            TrackingListener?.OnLandmarkCompleted(0);
            WendlowUserDataManager.UpdatePlayerScore();
        }
        else if (LandmarkFailTrigger != null)
            await LandmarkFailTrigger.Trigger(token);
    }

    Task GiveLandmarkRewards(bool completed, int banked, int previousAmount, Task after)
    {
        var points = EarnsEventCurrency(previousAmount, banked) ? PlayOnCurrencyMoment.GetItems(banked) : [];
        var flying = AddAndShowRewards(points, "Landmark Questions", null, default, null, useMultiplier: true, awaitAnimation: false, after);
        if (!completed)
            return flying;
        var prize = CurrentCityConfig.LandmarkCheckpointRewards.LastOrDefault()?.GetEconomyItem();
        return Task.WhenAll(flying,
            AddAndShowRewards([prize], "Completed Landmark", null, Token, BigRewardVisualHandle, useMultiplier: true, awaitAnimation: true, after: flying));
    }
}
