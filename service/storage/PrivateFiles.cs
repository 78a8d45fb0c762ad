namespace Wendlow.Server;

/// Folders and files that only the user can read.
static class PrivateFiles
{
    const UnixFileMode Own = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    static readonly JsonSerializerOptions Stored = new(Json.Indented) { IgnoreReadOnlyProperties = true };

    public static void CreateFolder(string folder)
    {
        try
        {
            if (OperatingSystem.IsWindows())
                Directory.CreateDirectory(folder);
            else Directory.CreateDirectory(folder, Own | UnixFileMode.UserExecute);
        }
        // So says the system of a place where nothing can be, such as a drive that is gone.
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            throw new UnauthorizedAccessException(e.Message, e);
        }
    }

    /// Replaces the file as a whole.
    public static void Write<T>(string file, T record)
    {
        var fresh = file + ".new";
        File.Delete(fresh);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = Own;
        using (var stream = new FileStream(fresh, options)) JsonSerializer.Serialize(stream, record, Stored);
        Move(fresh, file);
    }

    public static byte[] Read(string file) => FileErrors.Patiently(() => File.ReadAllBytes(file));

    /// Takes the place of what was there.
    public static void Move(string from, string to) => FileErrors.Patiently(() =>
    {
        File.Move(from, to, true);
        return to;
    });
}
