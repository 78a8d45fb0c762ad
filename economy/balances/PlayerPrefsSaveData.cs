namespace Tallymar;

/// Pages among the player's preferences on this machine, for programs without a service, such as the gallery.
/// A text that was never written is "{}" here, and what changes in an object after `SetData` is not saved without another call.
public sealed class PlayerPrefsSaveData : ISaveData
{
    readonly Dictionary<string, object?> _cachedData = [];

    public void SetData<T>(T saveData, string pageName)
    {
        _cachedData[pageName] = saveData;
        Preferences.Player.Set(pageName, saveData as string ?? Json.Write(saveData));
    }

    public T GetData<T>(string pageName)
    {
        if (!_cachedData.TryGetValue(pageName, out var page))
            _cachedData[pageName] = page = Read<T>(Preferences.Player.Text(pageName));
        return (T)page!;
    }

    public void RemovePage(string pageName)
    {
        _cachedData.Remove(pageName);
        Preferences.Player.Remove(pageName);
    }

    /// Removes nothing, unlike elsewhere: the pages are only read anew from the preferences.
    public void Reset() => _cachedData.Clear();

    static object? Read<T>(string? text) => typeof(T) == typeof(string) ? text ?? "{}" : text == null ? Activator.CreateInstance<T>() : Json.Read<T>(text);
}
