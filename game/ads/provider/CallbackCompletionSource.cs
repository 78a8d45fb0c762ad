namespace Wendlow;

/// Makes the next call of somebody's callback a task. `setAction` attaches a handler, `resetAction` takes it off again, also when the token ends.
public sealed class CallbackCompletionSource
{
    readonly Task _task;

    public CallbackCompletionSource(CancellationToken token, Action<Action> setAction, Action<Action> resetAction) =>
        _task = Tasks.Next(setAction, resetAction, token);

    public Task Task() => _task;
}

/// The same for a callback that brings a value.
public sealed class CallbackCompletionSourceT<T>
{
    readonly Task<T> _task;

    public CallbackCompletionSourceT(CancellationToken token, Action<Action<T>> setAction, Action<Action<T>> resetAction) =>
        _task = Tasks.Next(setAction, resetAction, token);

    public Task Task() => _task;

    public Task<T> TaskT() => _task;
}
