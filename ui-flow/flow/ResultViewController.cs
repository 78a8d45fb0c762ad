namespace Vistrel;

/// A question without a view of its own; the answer is the default value until a derived class knows better.
public abstract class ResultViewController<T> : BaseViewController, IResultViewController<T>
{
    public virtual Task<T> Push(FlowStack stack, CancellationToken token) => Task.FromResult(default(T)!);
}
