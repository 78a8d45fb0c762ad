namespace Vistrel;

/// Base of the steps that lead the screens along a path. The sequence goes on when the last step is taken, before that step's action does its work.
public abstract class BaseFlowPathSequenceStep : ResumableSequenceStep<FlowStackHandle>
{
    FlowPath? _armed;

    /// Frees the screens from a path that is no longer wanted.
    internal void Withdraw()
    {
        if (Dependency?.FlowStack is { FlowPath.HasActiveSteps: true } stack && stack.FlowPath == _armed)
            stack.SetFlowPath(new FlowPath());
    }

    protected abstract FlowPath GetPath();

    protected override void Arm()
    {
        var stack = Required.FlowStack ?? throw new InvalidOperationException("There are no screens to lead through yet.");
        _armed = GetPath();
        _armed.OnComplete = Complete;
        _armed.Reset();
        stack.SetFlowPath(_armed);
    }
}
