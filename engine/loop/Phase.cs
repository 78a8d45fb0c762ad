namespace Engine;

/// The moment of a frame at which a wait is looked at.
public enum Phase
{
    /// Before clicks are sent: the back key is asked here.
    Early,
    Update,
    /// After the picture was drawn.
    EndOfFrame,
}
