namespace Vistrel;

/// A screen that gives nothing back.
public interface IViewController : IBaseViewController
{
    /// Runs the screen to its end. The token ends with its level of the stack.
    /// Who calls this instead of `stack.Push` stays the top screen, and shares its level with this one.
    Task Push(FlowStack stack, CancellationToken token);
}
