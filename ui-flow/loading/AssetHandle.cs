namespace Vistrel;

/// One load of an asset. It keeps what it has loaded until it is released.
public sealed class AssetHandle
{
    internal AssetHandle(string key, Func<Task<object?>> load) => Task = Load(key, load);

    /// Returns none when the load has failed; the log says why.
    public Task<object?> Task { get; }

    /// Until it is released, also while it still loads or when that has failed.
    public bool IsValid { get; private set; } = true;

    /// None until the load has succeeded, and again after the release.
    public object? Result { get; private set; }

    public void Release()
    {
        IsValid = false;
        (Result as IDisposable)?.Dispose();
        Result = null;
    }

    async Task<object?> Load(string key, Func<Task<object?>> load)
    {
        try
        {
            Result = await load();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error($"The asset {key} could not be loaded.", e);
        }
        if (!IsValid)
            Release();
        return Result;
    }
}
