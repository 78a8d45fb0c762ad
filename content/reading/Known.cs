namespace Wendlow.Content;

/// What the files read so far have named; later files may refer to it and may not name it again.
sealed class Known
{
    readonly Dictionary<string, string> _taken = [];

    public HashSet<string> ItemTypes { get; } = [];
    public Dictionary<string, QuestionCategory> Categories { get; } = [];
    public HashSet<string> Pictures { get; set; } = [];

    public HashSet<string> Sounds { get; set; } = [];

    /// True for the first one; otherwise tells who was first.
    public bool Take(string kind, object name, string where, out string first)
    {
        var key = $"{kind} {name}";
        if (_taken.TryGetValue(key, out first!))
            return false;
        _taken[key] = first = where;
        return true;
    }
}
