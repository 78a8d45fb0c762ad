namespace Engine;

/// Where a loop keeps its files: until the game names itself, a temporary folder that goes with the loop, so that tests touch nothing of the player's.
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
