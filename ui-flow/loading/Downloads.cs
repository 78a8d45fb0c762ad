using System.Text;

namespace Vistrel;

/// Fetches pictures and sounds from servers. What was fetched once is kept on the disk, if it could be read at all.
static class Downloads
{
    /// Where the bytes of an address are kept. The ending counts only when it is plain: files of all systems must bear it.
    public static string PathOf(string address)
    {
        var name = Uri.TryCreate(address, UriKind.Absolute, out var uri) ? uri.AbsolutePath : address;
        var ending = Path.GetExtension(name);
        return Path.Combine(Files.Cache, address.SHA1(Encoding.UTF8) + (ending.Skip(1).All(char.IsAsciiLetterOrDigit) ? ending : ""));
    }

    /// Where a thing comes from now: the kept file, if there is one.
    public static string SourceOf(string reference, bool isKept, bool liesBesideProgram) =>
        isKept && PathOf(reference) is var file && File.Exists(file) ? "file://" + file
        : liesBesideProgram ? "file://" + Path.Join(AppContext.BaseDirectory, reference)
        : reference;

    /// Without a file nothing is kept. Fails when there is no answer, or none that can be read.
    public static async Task<T> Load<T>(string address, string? file, Func<string, byte[], Task<T>> read)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri is { IsFile: true, IsUnc: false })
            return await read(address, await Files.Read(uri.LocalPath) ?? throw new FileNotFoundException("There is no such file."));
        if (file != null && await Kept(file) is { } kept)
            try
            {
                return await read(address, kept);
            }
            catch (InvalidDataException)
            {
                Log.Warning($"The kept copy of {address} is damaged and is fetched again.");
            }
        var reply = await Web.Send(new(address));
        if (!reply.Ok)
            throw new IOException(reply.Error);
        var thing = await read(address, reply.Body);
        if (file != null)
            await Keep(file, reply.Body);
        return thing;
    }

    static async Task<byte[]?> Kept(string file)
    {
        try
        {
            return await Files.Read(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not read from disk cache: {e.Message}");
            return null;
        }
    }

    static async Task Keep(string file, byte[] bytes)
    {
        try
        {
            await Files.Write(file, bytes);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not save to disk cache: {e.Message}");
        }
    }
}
