/*
 * Waits for a result, and lets a path step say which result counts. `ForceableFlowActions` calls
 * `ForceSetResult` before the wait and the parameterless `IsResultValid` after it. That one only
 * returns the verdict which the typed overload stored.
 */
namespace Vistrel;

/// A named action with a result. `forceResultFunc` reads from a step which result it means.
public class ForceableFlowActionT<T> : FlowActionT<T>, INamedFlowAction, IForceableResultFlowAction
{
    FlowPathStep? _step;
    bool _resultValid;

    public ForceableFlowActionT(
        string name, Func<CancellationToken, Task<T>> interaction, Func<T, Task> handler, Func<FlowPathStep, T> forceResultFunc, bool handleDeepLink = false)
        : base(interaction, handler)
    {
        ActionName = name;
        HandlesDeepLink = handleDeepLink;
        ForceResultFunc = forceResultFunc;
        // Reads `_step` when it is run, not here, so a step set later still counts.
        ResultActionFunc = () => Handle(forceResultFunc(_step ?? default));
    }

    public ForceableFlowActionT(
        string name, Func<CancellationToken, Task<T>> interaction, Action<T> handler, Func<FlowPathStep, T> forceResultFunc, bool handleDeepLink = false)
        : this(name, interaction, result =>
        {
            handler(result);
            return Task.CompletedTask;
        }, forceResultFunc, handleDeepLink)
    {
    }

    public string ActionName { get; }
    public bool HandlesDeepLink { get; }

    protected Func<FlowPathStep, T> ForceResultFunc { get; }

    public virtual void ForceSetResult(FlowPathStep flowPathStep) => _step = flowPathStep;

    public virtual bool IsResultValid() => _resultValid;

    public override string ToString() => ActionName;

    /// <summary>
    /// Without a step any result passes, even null. With one, null fails, and so does a result
    /// unequal to the step's: 2 where it means 3 stores false.
    /// </summary>
    protected override bool IsResultValid(T result) =>
        _resultValid = _step is not { } step || result is not null && EqualityComparer<T>.Default.Equals(result, ForceResultFunc(step));
}
