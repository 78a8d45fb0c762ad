namespace Vistrel;

/// Leads the screens along a path, each time from its first step.
public sealed class FlowPathSequenceStep(FlowPath flowPath) : BaseFlowPathSequenceStep
{
    protected override FlowPath GetPath() => flowPath;
}
