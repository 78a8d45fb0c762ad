/*
 * Stages the piece's arrival in a city as one sequence that can be awaited, with room for a step
 * of the caller's in the middle and one at the end. One plane serves every arrival and is active
 * only meanwhile.
 */
namespace Wendlow;

partial class BoardGame
{
    readonly ArrivalPlane _airplane = new() { Active = false };

    /// The city rises out of the table while the plane lands beside the piece's tile; then the piece jumps out.
    public async Task PlayerArriveAnimation(CancellationToken token, bool firstTime, Func<Task>? midAnimationTaskAction = null,
        Func<Task>? endAnimationTaskAction = null)
    {
        var piece = PlayerItem!;
        piece.Active = false;
        _airplane.Active = true;
        try
        {
            _airplane.StandBeside(piece);
            new PlayAudioTriggerEffect(firstTime ? "FirstTimeArrive" : "CityArrive").Trigger();
            _airplane.Play(_airplane.ShowClip);
            Scene.First<SurroundingsView>()?.Rise(_airplane.ShowClip.Length);
            // Without a camera this ends at once. The token ends only the waiting, not the
            // camera's own animation.
            await (BoardCamera.Instance?.UnlockCityAnimation() ?? Task.CompletedTask).WaitAsync(token);
            if (midAnimationTaskAction != null)
                await midAnimationTaskAction();
            _airplane.Play(_airplane.HideClip);
            piece.Active = true;
            piece.Play(piece.PlayerJumpFromBus);
            BoardCamera.Instance?.FocusOn(piece, releaseAfterReached: true, focusZoom: false, yOffset: 0);
            // Both clips run side by side, so the longer one counts; otherwise the plane could
            // vanish in mid-flight.
            await Game.Seconds(Math.Max(_airplane.HideClip.Length, piece.PlayerJumpFromBus.Length), token);
        }
        finally
        {
            // Also after a cancellation or an error, which would otherwise leave the piece
            // invisible. The closing action is then skipped.
            piece.Active = true;
            _airplane.Active = false;
        }
        if (endAnimationTaskAction != null)
            await endAnimationTaskAction();
    }
}
