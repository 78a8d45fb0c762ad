namespace Vistrel;

/// A screen that can be asked to end. It ends in its own way, and its level of the stack with it.
public interface IClosableViewController
{
    bool IsClosing { get; }
    void Close();
}
