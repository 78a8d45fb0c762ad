namespace Engine;

/// Where a loop keeps its files. Until the game names itself that is a temporary folder, which goes with the loop: a test touches nothing
/// of the player's.
sealed class Folders : IDisposable
{
    DirectoryInfo? _temporary;
    string? _data;
    string? _cache;

    public string Data
    {
        get => _data ??= Temporary("data");
        set => _data = value;
    }

    public string Cache
    {
        get => _cache ??= Temporary("cache");
        set => _cache = value;
    }

    public void Dispose() => _temporary?.Delete(recursive: true);

    string Temporary(string name)
    {
        _temporary ??= Directory.CreateTempSubdirectory("game-");
        return Path.Combine(_temporary.FullName, name);
    }
}
