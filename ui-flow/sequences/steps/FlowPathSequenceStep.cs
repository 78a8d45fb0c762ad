namespace Vistrel;

/// Leads the screens along a path. The sequence goes on when the last step is taken, before that step's action does its work.
public sealed class FlowPathSequenceStep(FlowPath flowPath) : ResumableSequenceStep<FlowStackHandle>
{
    protected override void Arm()
    {
        flowPath.OnComplete = Complete;
        flowPath.Reset();
        Required.FlowStack!.SetFlowPath(flowPath);
    }
}
