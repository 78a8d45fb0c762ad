namespace Vistrel;

/// Builds the game's services.
public interface IAsyncDependencyInjector
{
    Task ResolveDependenciesAsync(CancellationToken cancelToken);
}
