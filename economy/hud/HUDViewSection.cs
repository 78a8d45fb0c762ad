namespace Tallymar;

/// A part of a bar over the screens that brings actions of its own to the screen below.
public abstract class HUDViewSection : View
{
    public abstract void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token);
}
