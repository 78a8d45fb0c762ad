namespace Engine;

/// The game's files on this machine. A file is there as a whole or not at all, even after a power cut.
public static class Files
{
    static readonly PerLoop<Folders> Folders = new(() => new());
    static int _written;

    /// What must not be lost.
    public static string Data
    {
        get => Folders.Value.Data;
        set => Folders.Value.Data = value;
    }

    /// What can be fetched or made again.
    public static string Cache
    {
        get => Folders.Value.Cache;
        set => Folders.Value.Cache = value;
    }

    /// Keeps the files in the player's own folders, under the game's name.
    public static void BelongTo(string game)
    {
        // Unverified: the folder is made with the first file, and where that fails the player is told.
        var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        Data = Path.Combine(home, game);
        Cache = Path.Combine(home, game, "cache");
    }

    /// Keeps `Data` to this program until disposed, or two games would overwrite each other's journey. Nothing when another one was first.
    public static IDisposable? Claim()
    {
        var mark = Path.Combine(Data, "running");
        try
        {
            Directory.CreateDirectory(Data);
            return Patiently(() => new FileStream(mark, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Where nothing can be written there is nothing to overwrite.
            return File.Exists(mark) ? null : Stream.Null;
        }
    }

    /// Null when there is no such file.
    public static Task<byte[]?> Read(string path) => Game.Outside(Task.Run(() =>
    {
        try
        {
            return Patiently(() => File.ReadAllBytes(path));
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
    }));

    /// Makes missing folders.
    public static Task Write(string path, byte[] bytes) =>
        Game.Outside(Task.Run(() => Replace(path, file => file.WriteAsync(bytes).AsTask())));

    /// Writes beside the file and takes its place only when everything is on the disk.
    internal static async Task Replace(string path, Func<Stream, Task> write)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var beside = $"{path}.{Interlocked.Increment(ref _written)}.new";
        try
        {
            await using (var file = new FileStream(beside, OnlyForTheUser()))
            {
                await write(file);
                file.Flush(flushToDisk: true);
            }
            Patiently(() =>
            {
                File.Move(beside, path, overwrite: true);
                return path;
            });
        }
        catch
        {
            File.Delete(beside);
            throw;
        }
    }

    /// On Windows a file is closed to us while somebody else has it open, such as a virus scanner. That is soon over.
    internal static T Patiently<T>(Func<T> work)
    {
        for (var left = 20; ; left--)
            try
            {
                return work();
            }
            catch (Exception e) when (OperatingSystem.IsWindows() && left > 0 && (e is UnauthorizedAccessException || IsHeld(e)))
            {
                Thread.Sleep(50);
            }
    }

    /// Another program has the file to itself. Windows and Linux say so by these numbers.
    internal static bool IsHeld(Exception e) => e is IOException { HResult: unchecked((int)0x80070020) or 11 };

    static FileStreamOptions OnlyForTheUser()
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return options;
    }
}
