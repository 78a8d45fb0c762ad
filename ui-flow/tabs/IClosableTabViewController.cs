namespace Vistrel;

/// A page with a close button of its own.
public interface IClosableTabViewController
{
    /// Set by the screen: leads where the back key leads.
    Func<Task>? OnTabClosed { get; set; }
}
