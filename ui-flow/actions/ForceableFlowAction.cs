namespace Vistrel;

/// An action with a name, by which tutorials and buttons of other screens can mean it.
public class ForceableFlowAction : FlowAction, INamedFlowAction
{
    public ForceableFlowAction(string name, Func<CancellationToken, Task> interaction, Func<Task> handler) : base(interaction, handler) => Name = name;

    public ForceableFlowAction(string name, Func<CancellationToken, Task> interaction, Action handler) : base(interaction, handler) => Name = name;

    public string Name { get; }

    public virtual void ForceSetResult(FlowPathStep step) { }

    public virtual bool IsResultValid() => true;

    public override string ToString() => Name;
}

/// The same for an interaction with a result. `resultOf` reads from a step which result it means.
public class ForceableFlowAction<T> : FlowAction<T>, INamedFlowAction
{
    readonly Func<FlowPathStep, T> _resultOf;
    FlowPathStep? _step;
    bool _valid;

    public ForceableFlowAction(string name, Func<CancellationToken, Task<T>> interaction, Func<T, Task> handler, Func<FlowPathStep, T> resultOf)
        : base(interaction, handler)
    {
        Name = name;
        _resultOf = resultOf;
    }

    public ForceableFlowAction(string name, Func<CancellationToken, Task<T>> interaction, Action<T> handler, Func<FlowPathStep, T> resultOf)
        : base(interaction, handler)
    {
        Name = name;
        _resultOf = resultOf;
    }

    public string Name { get; }

    public virtual void ForceSetResult(FlowPathStep step) => _step = step;

    public virtual bool IsResultValid() => _valid;

    public Func<Task> GetAction() => () => Handle(_resultOf(_step ?? default));

    protected override bool IsResultValid(T result) =>
        _valid = _step is not { } step || EqualityComparer<T>.Default.Equals(result, _resultOf(step));

    public override string ToString() => Name;
}
