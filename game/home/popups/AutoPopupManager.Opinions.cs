namespace Wendlow;

/// Now and then the player is asked what she thinks of the game: by a form, or for a rating.
/// To her both are the same request, so they take turns, a week apart.
partial class AutoPopupManager
{
    /// Holds when the settings name none.
    const int FeedbackScore = 6;

    static bool HasSeenEnough => WendlowUserDataManager.GetCurrentPlayerScore(TopListPeriodType.AllTime)
        >= (FirebaseManager.GetRemoteConfigIntValue("min_feedback_level") is >= 1 and var least ? least : FeedbackScore);

    bool IsRatingDue => _settings.RateScreen != null && WendlowUserDataManager.HasData && RatePopupViewController.CanShowRatingPopup();

    async Task AskForRating(FlowStack stack)
    {
        if (IsRatingDue && !WasThisWeek(FeedbackViewController.LastAutoShown))
            await Open(stack, _settings.RateScreen!);
    }

    async Task AskForFeedback(FlowStack stack)
    {
        if (_settings.FeedbackScreen is not { } form)
            return;
        form.Init(() => HasSeenEnough);
        var lastRating = RatePopupViewController.LastSeen;
        // The form also comes at the start. Without waiting for its turn it would always be there before the rating.
        if (!form.ShouldAutoShow || WasThisWeek(lastRating) || (IsRatingDue && lastRating < FeedbackViewController.LastAutoShown))
            return;
        form.SetAutoShown();
        await Open(stack, form);
    }

    static bool WasThisWeek(long time) => time > OlvixApi.AssumedBackendTime.AddDays(-7).ToUnixTimestamp();
}
