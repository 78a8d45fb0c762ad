namespace Vistrel;

/// Where the running stack is found by those who are made before it.
public class FlowStackHandle : SequenceStepDependency
{
    /// Set before the services are built, so that they can use it. None after the last screen has ended.
    public FlowStack? FlowStack { get; set; }
}
