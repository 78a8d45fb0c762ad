namespace Vistrel;

/// Where the running stack is found by those who are made before it.
public class FlowStackHandle : SequenceStepDependency
{
    /// None before the services are built and after the last screen has ended.
    public FlowStack? FlowStack { get; set; }
}
