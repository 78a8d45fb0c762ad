namespace Wendlow;

/// The small records of the whole game, kept as pages inside the player's document.
sealed class SavePages(Func<WendlowUserData> document, Action changed) : ISaveData
{
    readonly Dictionary<string, object?> _inUse = [];

    /// What each page was when it was last copied. Most stay as they are, and making their trees again is half the work of a save.
    readonly Dictionary<string, (string Text, JToken Tree)> _copied = [];

    public void SetData<T>(T saveData, string pageName)
    {
        if (string.IsNullOrEmpty(pageName))
        {
            // Spelt as in all logs before.
            Log.Error("Cannor save data with empty page name.");
            return;
        }
        _inUse[pageName] = saveData;
        changed();
    }

    public T GetData<T>(string pageName)
    {
        if (string.IsNullOrEmpty(pageName))
            Log.Error("Cannot get data with empty page name.");
        else if (_inUse.TryGetValue(pageName, out var page))
            return (T)page!;
        else if (document().Currencies?[pageName] is { Type: not JTokenType.Null } stored)
            try
            {
                return Json.Read<T>(stored.ToString(Formatting.None));
            }
            catch (JsonException e)
            {
                Log.Error($"The page {pageName} has another shape. It is kept beside the new one.", e);
                document().Currencies!["Unread_" + pageName] = stored;
                if (Json.ReadWhatFits<T>(stored.ToString(Formatting.None)) is { } rest)
                    return rest;
            }
        return typeof(T) == typeof(string) ? default! : Activator.CreateInstance<T>();
    }

    public void RemovePage(string pageName)
    {
        var wasInUse = _inUse.Remove(pageName);
        if (document().Currencies?.Remove(pageName) == true || wasInUse)
            changed();
    }

    public void Reset()
    {
        _inUse.Clear();
        document().Currencies = [];
        changed();
    }

    /// Brings the document up to date. A page that cannot be written keeps its last state and does not hold up the others.
    public void CopyToDocument()
    {
        var pages = document().Currencies ??= [];
        foreach (var (name, page) in _inUse)
            Guard.Call(() => Copy(page, name, pages));
    }

    void Copy(object? page, string name, JObject pages)
    {
        var text = Json.Write(page);
        if (_copied.TryGetValue(name, out var last) && last.Text == text && ReferenceEquals(last.Tree, pages[name]))
            return;
        var tree = page == null ? JValue.CreateNull() : Json.Tree(text);
        pages[name] = tree;
        _copied[name] = (text, tree);
    }
}
