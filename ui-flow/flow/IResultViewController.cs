namespace Vistrel;

/// A screen that answers whoever opened it.
public interface IResultViewController<T> : IBaseViewController
{
    Task<T> Push(FlowStack stack, CancellationToken token);
}
