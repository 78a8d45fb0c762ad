namespace Vistrel;

/// Names something heavy that is loaded only when it is needed. Without a `load` of its own it is a picture, sound or file that ships with the game.
public class AssetReference(string runtimeKey = "", Func<Task<object?>>? load = null)
{
    public string RuntimeKey => runtimeKey;

    /// Its asset is the function that makes the node.
    public static AssetReference Template(string runtimeKey, Func<Node> make) => new(runtimeKey, () => Task.FromResult<object?>(make));

    /// Begins a load of its own. `AddressablesManager` shares one among all who ask.
    public AssetHandle LoadAssetAsync<T>() => new(runtimeKey, load ?? (() => Task.FromResult(Shipped<T>())));

    public override string ToString() => runtimeKey == "" ? "null" : runtimeKey;

    object? Shipped<T>() =>
        typeof(T) == typeof(Picture) ? Picture.Shipped(runtimeKey)
        : typeof(T) == typeof(Sound) ? Sound.Shipped(runtimeKey)
        : Archive.Read(runtimeKey);
}

public sealed class AssetReference<TAsset>(string runtimeKey, Func<Task<TAsset?>> load) : AssetReference(runtimeKey, async () => await load())
    where TAsset : class;
