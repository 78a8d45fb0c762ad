namespace Wendlow.Server;

/// Folders and files that only the user can read.
static class PrivateFiles
{
    const UnixFileMode Own = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    static readonly JsonSerializerOptions Stored = new(Json.Indented) { IgnoreReadOnlyProperties = true };

    public static void CreateFolder(string folder)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, Own | UnixFileMode.UserExecute);
    }

    /// Replaces the file as a whole.
    public static void Write<T>(string file, T record)
    {
        var fresh = file + ".new";
        File.Delete(fresh);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = Own;
        using (var stream = new FileStream(fresh, options)) JsonSerializer.Serialize(stream, record, Stored);
        Move(fresh, file);
    }

    /// Takes the place of what was there. On Windows nothing can while somebody reads it, such as a guard against viruses. That is soon over.
    public static void Move(string from, string to)
    {
        for (var left = 20; ; left--)
            try
            {
                File.Move(from, to, true);
                return;
            }
            catch (Exception e) when (OperatingSystem.IsWindows() && left > 0 && e is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(50);
            }
    }
}
