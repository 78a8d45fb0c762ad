namespace Vistrel;

/// Loads each asset once, however many ask for it, and keeps it until it is released.
public static class AddressablesManager
{
    /// Seconds for which a caller waits on the load of another: until a warning, and then until he loads for himself.
    const float Patience = 3, Grace = 1;

    static readonly PerRun<Dictionary<AssetReference, AssetHandle>> LoadedAssets = new(() => []);
    static readonly PerRun<Dictionary<string, AssetReference[]>> Labels = new(() => []);

    /// Gives several assets a name under which they can be loaded together.
    public static void Label(string label, IEnumerable<AssetReference> assetReferences) => Labels.Value[label] = [.. assetReferences];

    /// All assets of a label by their keys; none when the label is unknown or one of them fails.
    public static async Task<Dictionary<string, T>?> LoadAssets<T>(string label) where T : class
    {
        if (!Labels.Value.TryGetValue(label, out var references))
            return null;
        var loaded = await Task.WhenAll(references.Select(LoadAsset<T>));
        return loaded.Contains(null) ? null : references.Zip(loaded).ToDictionary(pair => pair.First.RuntimeKey, pair => pair.Second!);
    }

    /// None for an empty reference and when the load fails; the next call then tries again.
    public static async Task<T?> LoadAsset<T>(AssetReference? assetReference) where T : class
    {
        if (assetReference.IsNullOrEmptyRef())
            return null;
        var key = assetReference.RuntimeKey;
        while (LoadedAssets.Value.TryGetValue(assetReference, out var known))
        {
            var shared = known.IsValid && HandleLoading(known) && await EndsInTime(known, key);
            if (known.Result is { } asset)
            {
                Log.Info($"Returning cached asset: {key}");
                return (T)asset;
            }
            if (shared)
                return null;
            // Another who waited may have begun anew already.
            if (LoadedAssets.Value.GetValueOrDefault(assetReference) != known)
                continue;
            Log.Info($"Asset loaded was not valid: {key}");
            break;
        }
        Log.Info($"Loading asset: {key}");
        var handle = assetReference.LoadAssetAsync<T>();
        LoadedAssets.Value[assetReference] = handle;
        return (T?)await handle.Task;
    }

    /// Gives back a node that was made of an asset, or a loaded asset itself.
    public static void Release(object? asset)
    {
        if (asset is Node instance)
            instance.Destroy();
        else if (asset != null)
            LoadedAssets.Value.Values.FirstOrDefault(handle => handle.Result == asset)?.Release();
    }

    public static void ReleaseAsset(AssetReference? assetReference)
    {
        if (assetReference != null && LoadedAssets.Value.Remove(assetReference, out var handle))
            handle.Release();
    }

    /// True while the handle has nothing to say: it still loads, or was released.
    public static bool HandleLoading(AssetHandle? handle) => handle is not { IsValid: true, Task.IsCompleted: true };

    static async Task<bool> EndsInTime(AssetHandle handle, string key)
    {
        if (await handle.Task.Within(Patience))
            return true;
        Log.Warning($"Asset loading timed out: {key}");
        return await handle.Task.Within(Grace);
    }
}
