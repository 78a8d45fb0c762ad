namespace Vistrel;

/// A screen that answers whoever opened it: `var city = await stack.Push(chooseCity);`. Otherwise like `ManagedViewController`.
public abstract class ManagedResultViewController<TResult, TView> : ManagedScreen<TView>, IResultViewController<TResult>
    where TView : Node, IDisplayableView
{
    public Task<TResult> Push(FlowStack stack, CancellationToken token) =>
        Play(stack, token, needsAnswer: true, (view, screenToken) => InternalPush(stack, view, screenToken));

    /// What happens while the screen is shown; its result is the answer.
    protected abstract Task<TResult> InternalPush(FlowStack stack, TView view, CancellationToken token);
}
