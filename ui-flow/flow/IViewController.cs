namespace Vistrel;

/// A screen that gives nothing back.
public interface IViewController : IBaseViewController
{
    /// Runs the screen to its end. The token ends with its level of the stack.
    Task Push(FlowStack stack, CancellationToken token);
}
