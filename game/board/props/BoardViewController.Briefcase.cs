/*
 * Plays the unlocking of the briefcase on the lawn while the camera is held on it, and opens the
 * team event's popup if that event is running.
 */
namespace Wendlow;

/// The day on which teams open.
partial class BoardViewController
{
    /// Seconds.
    const float WayToBriefcase = 1;

    public TeamChestEventContent TeamChestEventContent { get; set; } = null!;

    public async Task DoBriefcaseUnlock()
    {
        BoardCamera.FocusOn(BoardGame.BriefcaseAnimated, releaseAfterReached: false, focusZoom: true, yOffset: 0);
        try
        {
            await Game.Seconds(WayToBriefcase, Game.RunToken);
            BoardGame.BriefcaseAnimated.PlayPadlockOpen().Forget();
        }
        finally
        {
            // The focus does not end by itself, so it is given back here, even when the wait is
            // cancelled.
            BoardCamera.ReleaseFocus(resetZoom: true);
        }
    }

    async Task OpenTeamChest()
    {
        var running = Events.GetActiveFeatures().FindAll(tuple => tuple.FeatureContent == TeamChestEventContent);
        // Takes the first running feature with this content; with none, or an unfitting
        // controller, nothing opens.
        if (running is not [var chest, ..] || !TeamChestEventContent.IsActive
            || TeamChestEventContent.GetViewController() is not (IPVPGameEventPopupController popup and IViewController screen))
            return;
        popup.Init(chest);
        await Stack.Push(screen);
    }
}
