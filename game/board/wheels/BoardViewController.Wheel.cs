namespace Wendlow;

/// The wheel that stands on the board, which offers a spin for a film.
partial class BoardViewController
{
    /// The home screen shows the wheel, so `stack` plays no part.
    public async Task OpenSpinWheel(FlowStack? stack, SpinWheelItem? item)
    {
        const float Near = 3, Closing = 0.3f, Opening = 0.2f;

        await Game.NextFrame(Token);
        if (_economy.AmountOf(Items.SpinWheelUnlock) < 1 || !item.IsAlive())
            return;
        var size = BoardCamera.OrthoSize;
        try
        {
            BoardCamera.FocusOn(item.WorldPosition, Closing).Forget();
            await BoardCamera.SmoothZoomTo(Near, Closing);
            await Home.OpenSpinWheel(FullscreenSpinWheelItem.SpinItemState.AD);
        }
        finally
        {
            if (BoardCamera.IsAlive())
            {
                ShowPiece();
                await BoardCamera.SmoothZoomTo(size, Opening);
            }
        }
    }
}
