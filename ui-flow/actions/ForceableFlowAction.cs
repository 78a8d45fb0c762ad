namespace Vistrel;

/// An action with a name, by which tutorials and buttons of other screens can mean it.
public class ForceableFlowAction : FlowAction, INamedFlowAction
{
    public ForceableFlowAction(string name, Func<CancellationToken, Task> interaction, Func<Task> handler, bool handleDeepLink = false)
        : base(interaction, handler)
    {
        ActionName = name;
        HandlesDeepLink = handleDeepLink;
    }

    public ForceableFlowAction(string name, Func<CancellationToken, Task> interaction, Action handler, bool handleDeepLink = false)
        : base(interaction, handler)
    {
        ActionName = name;
        HandlesDeepLink = handleDeepLink;
    }

    public string ActionName { get; }
    public bool HandlesDeepLink { get; }

    public override string ToString() => ActionName;
}
