namespace Wendlow;

/// The board makes room for the map of the world, and comes into view when the player lands.
partial class BoardViewController
{
    /// Off, nothing of the board is seen or drawn.
    public bool IsOnTable
    {
        get => Camera.Active;
        set
        {
            foreach (var part in new Node[] { Camera, _surroundings!, _boardGame })
                part.Active = value;
            // The page that covered the board when the player left has switched the camera off.
            if (value)
                Camera.SetRenderingEnabled(true);
        }
    }

    /// The city rises out of the table, and the piece drops into it.
    public async Task PlayArrival()
    {
        var piece = _boardGame.PlayerItem!;
        AudioManager.Instance.PlayAudioClip("CityArrive");
        _surroundings!.Rise(2.4f);
        piece.Active = false;
        try
        {
            await Camera.UnlockCityAnimation();
        }
        finally
        {
            piece.Active = true;
        }
        piece.Lift();
        LookAlong(_boardData.TileWithIndex(_boardData.PlayerData!.PosIndex)!);
    }
}
