namespace Wendlow;

/// The day on which teams open.
partial class BoardViewController
{
    /// Milliseconds in which the camera gets there.
    const int WayToBriefcase = 1000;

    public async Task DoBriefcaseUnlock()
    {
        BoardCamera.FocusOn(BoardGame.BriefcaseAnimated, releaseAfterReached: false, focusZoom: true, yOffset: 0);
        try
        {
            await Game.Delay(WayToBriefcase, Game.RunToken);
            BoardGame.BriefcaseAnimated.PlayPadlockOpen().Forget();
        }
        finally
        {
            BoardCamera.ReleaseFocus(resetZoom: true);
        }
    }
}
