namespace Wendlow;

/// Gives the one board of a run. Its tiles take a while to print, so the start begins with them long before they are needed.
public sealed class BoardSceneLoader(Func<Task<BoardGame>> build) : ViewLoader
{
    Task<BoardGame>? _building;

    public override bool PreferAsyncLoad => true;

    public Task<BoardGame> Begin() => _building ??= build();

    public override async Task<T?> GetViewAsync<T>(CancellationToken token) where T : class
    {
        var board = await Begin().WaitAsync(token);
        View ??= Scene.Current.Add(board);
        return board as T;
    }

    /// The board stays for the whole run.
    public override void Unload() { }
}
