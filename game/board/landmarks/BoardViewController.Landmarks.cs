/*
 * Takes the player from the home screen into a landmark run and settles afterwards what the run
 * has earned. EnterLandmark prepares the questions and the run's screen, then RunLandmark pushes
 * that screen while home is suspended. During the run the question code fills _tourPoints and
 * calls CompleteLandmark, which moves the save data on and leaves the showing of the prize in
 * _landmarkPrize. That prize waits for _rideBack, which EnterLandmark completes on the way out, so
 * these fields have to be renewed before each run.
 */
namespace Wendlow;

/// From a landmark's tile into its run, and back.
partial class BoardViewController
{
    /// Of each event all points of the tour fly together when the bus has brought her back.
    PaidRewards _tourPoints = new();
    /// <summary>
    /// Complete from the start, so nothing that awaits it outside a run can hang.
    /// </summary>
    Task _rideBack = Task.CompletedTask;
    Task _landmarkPrize = Task.CompletedTask;

    public LandmarkViewController LandmarkViewController { get; set; } = null!;

    internal MoveItemToCamera MoveToCamera => _moveToCamera;

    /// Only the home screen can make room for a run.
    public async Task EnterLandmark(IClosableViewController parentViewController, CancellationToken token)
    {
        // Read before the run, because the finally block brings the camera back to this size.
        var zoom = BoardCamera.OrthoSize;
        FollowPiece();
        if (GetSightsItemConfig() is not { } landmark)
            return;
        PreloadLandmarkQuestions().Forget();
        LandmarkViewController.Init(_boardData, landmark, CurrentCityConfig);
        if (parentViewController is not HomeViewController home)
            return;

        var photo = landmark.VisualsFor(VisualContexts.Photo);
        photo.LoadAssets(Home.CityImageCache, token).Forget();
        TrackingListener?.OnLandmarkVisited(0);
        var back = new TaskCompletionSource();
        // Must be in place before the run: CompleteLandmark picks up this task while the run is
        // still going, and it stays pending until the finally block.
        _rideBack = back.Task;
        _tourPoints = new();
        _landmarkPrize = Task.CompletedTask;
        try
        {
            await home.PublicSuspend(() => RunLandmark(token));
        }
        finally
        {
            BoardCamera.SmoothZoomTo(zoom, 1).Forget();
            photo.UnloadAssets(Home.CityImageCache);
            _cachedLandmarkQuestions?.ForEach(question => question.UnloadImage(_landmarkQuestionImageCache));
            if (!token.IsCancellationRequested)
                StartCityAudio();
            // The points are sent off before back is set. SetResult may resume PointsLanded at
            // once, and that goes straight on to wait for whatever is in flight.
            LetFly(ShowAll(_tourPoints, Token));
            back.SetResult();
        }
        // Without a completed landmark this task is already done and the wait costs nothing.
        await _landmarkPrize;
    }

    public Task SwapOutLandmark(CancellationToken token)
    {
        // Until this call the field keeps the landmark of the last swap. Where it becomes null,
        // AskOnTour and AskAtLandmark return without asking.
        _boardWideSightsItemConfig = GetSightsItemConfig();
        if (LandmarkPicture is { } next)
            BoardGame.LandmarkItemOnStand.Prepare(next).Forget();
        return BoardGame.SwapToLandmark(_boardWideSightsItemConfig, token);
    }

    /// With the last right answer the landmark is hers. What comes after only shows it.
    internal void CompleteLandmark()
    {
        // Fetched before LandmarkIndex goes up, so that the landmark added to the economy is the
        // one just finished.
        var landmark = GetSightsItemConfig()!;
        var saved = _boardData.SaveData;
        saved.LandmarkIndex++;
        saved.LandmarkCheckpoint = 0;
        saved.LandmarkVisited = false;
        saved.OnLandmarkRun = false;
        _economy.AddItem(landmark.Create(1));
        // With three rewards in the list the checkpoints pay entries 0 and 1, and this pays entry
        // 2. An empty list gives a null prize, which is passed on as it is.
        var prize = CurrentCityConfig.LandmarkCheckpointRewards.LastOrDefault()?.GetEconomyItem();
        _landmarkPrize = AddAndShowRewards([prize], "Completed Landmark", Token, Items.GiftVisuals, useMultiplier: true, awaitAnimation: true,
            after: PointsLanded());
        // The service has counted her answers already, and would count them twice if the tour began again.
        WendlowUserDataManager.Save().Forget();
        Guard.Call(() => TrackingListener?.OnLandmarkCompleted(0));
        var done = new LandmarkPayload { CityName = CurrentCityConfig.CityName, LandmarkName = LandmarkViewController.GetLandmarkName() };
        WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.LandmarkCompleted, done).Forget();

        // The prize flies last.
        async Task PointsLanded()
        {
            await _rideBack;
            await AllLanded();
        }
    }

    async Task RunLandmark(CancellationToken token)
    {
        var saved = _boardData.SaveData;
        saved.OnLandmarkRun = true;
        LetTileWait(false);
        StopCityAudio();
        try
        {
            var (completed, _) = await Stack.Push(LandmarkViewController);
            if (completed)
                WendlowUserDataManager.UpdatePlayerScore();
            else
                await Assets.Landmarks.LandmarkFailTrigger.Trigger(token);
        }
        finally
        {
            // CompleteLandmark has cleared the flag already, so that its save does not record a
            // run in progress. Here it is cleared for runs that fail or throw.
            saved.OnLandmarkRun = false;
        }
    }
}
