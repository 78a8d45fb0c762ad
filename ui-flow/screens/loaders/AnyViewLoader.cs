namespace Vistrel;

/// Stands for another loader, and answers exactly as that one does.
public sealed class AnyViewLoader(ViewLoader viewLoader) : ViewLoader
{
    public override bool UnloadAfterUse => viewLoader.UnloadAfterUse;
    public override bool PreferAsyncLoad => viewLoader.PreferAsyncLoad;

    public override T? GetView<T>() where T : class => viewLoader.GetView<T>();

    public override Task<T?> GetViewAsync<T>(CancellationToken token) where T : class => viewLoader.GetViewAsync<T>(token);

    public override void Unload() => viewLoader.Unload();
}
