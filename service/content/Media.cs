using System.IO.Compression;

namespace Wendlow.Server;

/// The pictures and sounds of the build. Clients keep for ever what they have loaded, so an address changes with what lies behind it.
sealed class Media(string archive)
{
    public const string Path = "media";

    const string IntroFilm = "films/intro.json";

    /// So many go to one address at once. Each takes its whole size in memory until it has been read.
    const int MostAtOnce = 8;

    /// In bytes. Whoever takes longer than `Patience` for so much is hung up on, since others behind her address may be waiting.
    /// The system takes more only when it has sent a good part of the megabytes in its own buffer, for which a slow line needs a minute.
    const int Slice = 64 << 10;

    static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    static readonly Dictionary<string, string> Types = new()
    {
        [".png"] = "image/png",
        [".jpg"] = "image/jpeg",
        [".ogg"] = "audio/ogg",
        [".wav"] = "audio/wav",
    };

    readonly Dictionary<string, ZipArchiveEntry> _files = FileErrors.Patiently(() => ZipFile.OpenRead(archive)).Entries
        .Where(it => it.FullName == IntroFilm || Types.ContainsKey(System.IO.Path.GetExtension(it.FullName)))
        .ToDictionary(it => it.FullName);

    readonly Doors _doors = new(MostAtOnce);

    /// Path below the root of the service; empty for what does not exist.
    public string Address(string file) => _files.TryGetValue(file, out var entry) ? $"{Path}/{entry.Crc32:x8}/{file}" : "";

    public async Task Answer(HttpContext http)
    {
        var file = (string?)http.GetRouteValue("file") ?? "";
        // No page instead of a file: clients would keep it as a picture.
        if (!_files.TryGetValue(file, out var entry) || (string?)http.GetRouteValue("mark") != $"{entry.Crc32:x8}")
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        await Send(http, entry);
    }

    /// Its address never changes: clients fetch it anew each time.
    public Task AnswerIntroFilm(HttpContext http) => Send(http, _files[IntroFilm]);

    Task Send(HttpContext http, ZipArchiveEntry entry) => _doors.Enter(ContentWire.Address(http), async () =>
    {
        var bytes = Read(entry);
        http.Response.ContentType = Types.GetValueOrDefault(System.IO.Path.GetExtension(entry.Name), "application/json");
        http.Response.ContentLength = bytes.Length;
        for (var sent = 0; sent < bytes.Length; sent += Slice)
        {
            using var patience = CancellationTokenSource.CreateLinkedTokenSource(http.RequestAborted);
            patience.CancelAfter(Patience);
            await http.Response.Body.WriteAsync(bytes.AsMemory(sent, Math.Min(Slice, bytes.Length - sent)), patience.Token);
        }
    }, http.RequestAborted);

    byte[] Read(ZipArchiveEntry entry)
    {
        // The entries share one file and its position.
        lock (_files)
        {
            var bytes = new byte[entry.Length];
            using var stream = entry.Open();
            stream.ReadExactly(bytes);
            return bytes;
        }
    }
}
