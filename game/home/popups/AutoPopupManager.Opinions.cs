namespace Wendlow;

/// Now and then the player is asked what she thinks of the game.
partial class AutoPopupManager
{
    /// Holds when the settings name none.
    const int FeedbackScore = 6;

    static bool HasSeenEnough => WendlowUserDataManager.GetCurrentPlayerScore(TopListPeriodType.AllTime)
        >= (FirebaseManager.GetRemoteConfigIntValue("min_feedback_level") is >= 1 and var least ? least : FeedbackScore);

    async Task AskForRating(FlowStack stack)
    {
        if (_settings.RateScreen is { } screen && WendlowUserDataManager.HasData && RatePopupViewController.CanShowRatingPopup())
            await Open(stack, screen);
    }

    async Task AskForFeedback(FlowStack stack)
    {
        if (_settings.FeedbackScreen is not { } form)
            return;
        form.Init(() => HasSeenEnough);
        if (!form.ShouldAutoShow)
            return;
        form.SetAutoShown();
        await Open(stack, form);
    }
}
