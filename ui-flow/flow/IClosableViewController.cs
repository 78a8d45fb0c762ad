namespace Vistrel;

/// A screen that can be asked to end. It ends in its own way, and its level of the stack with it.
public interface IClosableViewController
{
    bool IsClosing { get; }

    /// Whether the back key has ended it the last time. Whoever opened it may then end too, or leave out what would follow.
    bool WasLeftByBackKey => false;

    void Close();
}
