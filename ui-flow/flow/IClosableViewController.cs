namespace Vistrel;

/// A screen that can be asked to end. It ends in its own way, and its level of the stack with it.
public interface IClosableViewController
{
    bool IsClosing { get; }

    /// Whether the back key has ended it the last time: for a screen that has run it inside its own level, and ends with it.
    bool WasLeftByBackKey => false;

    void Close();
}
