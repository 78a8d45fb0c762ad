namespace Wendlow;

/// Something small that an entry of the main menu does in place of opening a screen.
public interface IMainMenuAction
{
    /// Takes a frame at least, as a screen would.
    Task Execute(FlowStack stack, CancellationToken token);
}
