namespace Wendlow;

/// The moments at which tutorials may go on. While one of them leads the player, the others wait.
partial class HomeViewController
{
    readonly List<SequenceTriggerHandle> _onboardingsToTrigger = [];
    IOnboardingItem? _onboardingCover;

    public TutorialAssets Tutorials => Assets.Tutorials;
    public ViewLoader OnboardingViewLoader { get; set; } = OnboardingOverlay.ArrowLoader();

    /// A tutorial waits to explain what a level has brought.
    public bool HasQueuedOnboarding => _onboardingsToTrigger.Any(trigger => trigger.IsActive);

    /// A tutorial or a button of another screen is leading the player somewhere.
    public bool IsLed => Stack.FlowPath.HasActiveSteps;

    /// It is triggered after the next flight of points, one at a time.
    public void AddOnboardingToTrigger(SequenceTriggerHandle triggerHandle)
    {
        if (!_onboardingsToTrigger.Contains(triggerHandle))
            _onboardingsToTrigger.Add(triggerHandle);
    }

    public void ForceHideMultiplier() => View.ForceHideMultiplier();

    public void ForceHideSpinWheel() => View.ForceHideSpinWheel();

    protected override IFlowAction AddTabOnboarding(OnboardingFlowActionT<int> action) =>
        action.AddOnboarding(tab => View.TabBar.GetTabButton(tab), _onboardingCover, ArrowDirection.Down, new(0.5f));

    async Task TriggerStartTutorials()
    {
        // First, or a traveller would be welcomed to her journey once more.
        var hasTravelled = Journey.CompletedBoards.Count >= 2;
        if (hasTravelled)
            Tutorials.AlreadyTravelledSkipHandle.Skip();
        await Tutorials.Onboardings.Trigger(Token);
        if (hasTravelled)
        {
            await Tutorials.JobsAvailableTrigger.Trigger(Token);
            await Tutorials.FirstHelpTrigger.Trigger(Token);
        }

        // The queue is not stored, and the game may have closed during a level's celebration.
        foreach (var (unlock, lesson) in Tutorials.UnlockLessons)
            if (lesson.IsActive && _economy.AmountOf(unlock) > 0)
                AddOnboardingToTrigger(lesson);
    }

    /// Jobs are found from the second city on.
    Task TriggerJobsAvailable(CancellationToken token) =>
        _currentCityConfig is { } city && Journey.UnlockOrder(city.CityId) == 1 ? Tutorials.JobsAvailableTrigger.Trigger(token) : Task.CompletedTask;

    async Task TriggerLocalsTutorials(CancellationToken token)
    {
        if (!LocalsTab.IsStartingCity())
            return;
        var canHelp = Tutorials.CanHelpLocalTriggerHandle;
        if (CanAffordLocal && !LocalsTab.AnyCityLocalCompleted() && !IsLed && Tutorials.FirstRoll.Completed())
            await canHelp.Trigger(token);
        if (IsLed || CurrentController != LocalsTab)
            return;
        // She has found the page by herself, and need not be shown the way.
        if (canHelp.IsActive)
        {
            Tutorials.HelpCitySkipHandle.Skip();
            // What has been triggered is not skipped again the next time.
            await canHelp.Trigger(token);
            await Tutorials.FirstHelpTrigger.Trigger(token);
        }
        await Tutorials.HelpCityViewShownTriggerHandle.Trigger(token);
    }

    async Task TriggerUnlockTutorials(CancellationToken token)
    {
        // On another page, or at a far place, the pointer would wait for a button that is not there.
        bool IsDue(SequenceTriggerHandle trigger) =>
            !IsLed && trigger.IsActive && CurrentController == HomeViewTabViewController && !TravelledToStarDestination;

        if (IsDue(Tutorials.SpinWheelTriggerPreSpin))
        {
            View.ShowSpinWheelAnimation();
            // Here and below the second call is for a lesson that waits for the same moment again. Today's does not, and nobody hears it.
            await Tutorials.SpinWheelTriggerPreSpin.Trigger(token);
            await Tutorials.SpinWheelTriggerPreSpin.Trigger(token);
        }
        if (IsDue(Tutorials.SpinWheelTriggerSpinTheWheel))
        {
            await Tutorials.SpinWheelTriggerSpinTheWheel.Trigger(token);
            _economy.PauseItemUpdatedCallbacks(Items.Experience);
            await OpenSpinWheel(FullscreenSpinWheelItem.SpinItemState.FREE);
            // The lesson has turned the camera to the start tile.
            Board.ShowPiece();
            await Tutorials.SpinWheelTriggerSpinTheWheel.Trigger(token);
            // The points of a new souvenir would wait for her next choice.
            await AnimateXpAndLevelUp(token);
        }
        if (IsDue(Tutorials.SpinWheelTriggerPostSpin))
            await Tutorials.SpinWheelTriggerPostSpin.Trigger(token);
        // Last, since a level that the wheel has brought may open it.
        if (IsDue(Tutorials.MultiplierAnimationTrigger))
        {
            View.ShowMultiplierAnimation();
            await Tutorials.MultiplierAnimationTrigger.Trigger(token);
        }

        // What was hidden for a tutorial that has been skipped, or never came, is hers all the same.
        if (!IsLed && _onboardingsToTrigger.Count == 0)
            View.ShowUnlocked();
    }

    Task TriggerShieldTutorial(CancellationToken token) =>
        !IsLed && _economy.AmountOf(Items.ShieldItemConfig) > 0 ? Tutorials.ShieldCollectedTriggerHandle.Trigger(token) : Task.CompletedTask;

    async Task TriggerQueuedOnboarding(CancellationToken token)
    {
        if (_onboardingsToTrigger is not [var first, ..])
            return;
        Log.Info("Triggering onboarding: " + first.Name);
        try
        {
            await first.Trigger(token);
        }
        finally
        {
            _onboardingsToTrigger.Remove(first);
        }
        await Game.NextFrame(token);
        await Tutorials.Onboardings.Trigger(token);
    }
}
