namespace Vistrel;

/// A path of one step: the player has to press this, or it is pressed for her.
public sealed class FlowPathStepSequenceStep(FlowPathStep flowPathStep) : BaseFlowPathSequenceStep
{
    protected override FlowPath GetPath() => new([flowPathStep]);
}
