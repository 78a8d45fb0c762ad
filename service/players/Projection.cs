namespace Wendlow.Server;

/// Copies chosen members of documents, as in "UserProfileData.ProfileColorIndex". What does not exist is left out.
sealed class Projection(IEnumerable<string> paths)
{
    readonly string[][] _paths = [.. paths.Select(it => it.Split('.'))];

    public JsonObject Pick(JsonObject document)
    {
        var picked = new JsonObject();
        foreach (var path in _paths)
            Copy(document, picked, path);
        return picked;
    }

    /// The document of which these members have these values.
    public static JsonObject Join(IReadOnlyList<string> paths, JsonArray values)
    {
        var document = new JsonObject();
        for (var i = 0; i < paths.Count; i++)
        {
            if (values[i] is not { } value)
                continue;
            values[i] = null;
            string[] path = paths[i].Split('.');
            path[..^1].Aggregate(document, Part)[path[^1]] = value;
        }
        return document;
    }

    static void Copy(JsonObject from, JsonObject to, ReadOnlySpan<string> path)
    {
        var name = path[0];
        if (!from.TryGetPropertyValue(name, out var value))
            return;
        if (path.Length == 1)
            to[name] = value?.DeepClone();
        else if (value is JsonObject inner)
            Copy(inner, Part(to, name), path[1..]);
        else if (value is JsonArray rows)
            CopyRows(rows, to, name, path[1..]);
    }

    static void CopyRows(JsonArray rows, JsonObject to, string name, ReadOnlySpan<string> path)
    {
        if (to[name] is not JsonArray picked)
            to[name] = picked = [.. rows.Select(_ => new JsonObject())];
        for (var i = 0; i < rows.Count; i++)
            if (rows[i] is JsonObject row && picked[i] is JsonObject part)
                Copy(row, part, path);
    }

    static JsonObject Part(JsonObject to, string name)
    {
        if (to[name] is not JsonObject part)
            to[name] = part = [];
        return part;
    }
}
