namespace Wendlow;

/// The board makes room for the map of the world, and comes into view when the player lands.
partial class BoardViewController
{
    /// Off, nothing of the board is seen or drawn.
    public bool IsOnTable
    {
        get => BoardCamera.Active;
        set
        {
            foreach (var part in new Node[] { BoardCamera, Surroundings, BoardGame })
                part.Active = value;
            // The page that covered the board when the player left has switched the camera off.
            if (value)
                BoardCamera.SetRenderingEnabled(true);
        }
    }
}
