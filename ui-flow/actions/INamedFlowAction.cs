namespace Vistrel;

/// An action that a flow path can mean: it points the player to it, or does it for her.
public interface INamedFlowAction : IFlowAction
{
    string ActionName { get; }

    /// Whether a link from outside the game may set it off.
    bool HandlesDeepLink { get; }
}
