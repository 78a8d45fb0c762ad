namespace Vistrel;

/// A loader that is always asked for the same kind of view.
public sealed class TypedViewLoader<T>(ViewLoader viewLoader) : BaseTypedViewLoader where T : Node
{
    public ViewLoader ViewLoader => viewLoader;
    public bool PreferAsyncLoad => viewLoader.PreferAsyncLoad;
    public bool UnloadAfterUse => viewLoader.UnloadAfterUse;

    public Task<T?> GetViewAsync(CancellationToken token) => viewLoader.GetViewAsync<T>(token);

    public T? GetView() => viewLoader.GetView<T>();

    public void Unload() => viewLoader.Unload();
}
