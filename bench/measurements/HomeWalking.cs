namespace Bench.Measurements;

/// The piece walks round the board, and the camera with it.
sealed class HomeWalking() : BoardMeasurement(1080, 1920)
{
    public override string Name => "home walking";

    protected override void Begin()
    {
        Camera.FocusOn(Board.PlayerItem!, releaseAfterReached: false, focusZoom: true, 0);
        Board.Move(Data.PlayerData!, Data.MainSection!.Tiles, null, default).Forget();
    }
}
