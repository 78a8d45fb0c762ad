using System.Security.Cryptography;

namespace Wendlow.Server;

/// What the service must find again at the next start: its port and its secrets. The file belongs to the user alone.
sealed class Settings
{
    const string FileName = "service.json";

    /// The machine that the service itself runs on.
    public const string ThisMachine = "local";

    string _file = "";

    public int Port { get; set; }

    /// Clients keep lists of cities until this number changes. It begins with the time, so that a new file does not repeat the old one's.
    public int CacheIndex { get; set; } = (int)(DateTime.UtcNow - new DateTime(2025, 1, 1)).Duration().TotalSeconds;

    /// The lists for which the cache index stands.
    public string ContentMark { get; set; } = "";

    public string ApiSecret { get; set; } = RandomNumberGenerator.GetHexString(64);
    public string FirstSalt { get; set; } = RandomNumberGenerator.GetHexString(6, true);
    public string SecondSalt { get; set; } = RandomNumberGenerator.GetHexString(10, true);
    public string ContentKey { get; set; } = RandomNumberGenerator.GetHexString(64);
    public string AnalyticsToken { get; set; } = RandomNumberGenerator.GetHexString(8, true);
    public string AnalyticsSecret { get; set; } = RandomNumberGenerator.GetHexString(40, true);
    public string PushToken { get; set; } = RandomNumberGenerator.GetHexString(8, true);
    public string PushSecret { get; set; } = RandomNumberGenerator.GetHexString(40, true);

    /// Application keys by name of the machine. Installations remember the name, so a new key costs nobody a journey.
    public Dictionary<string, string> Machines { get; set; } = [];

    public static Settings Load(string folder, Action<string> log)
    {
        var file = Path.Combine(folder, FileName);
        var settings = Read(file, log) ?? new Settings();
        if (string.IsNullOrEmpty(settings.Machines.GetValueOrDefault(ThisMachine)))
            settings.Machines[ThisMachine] = RandomNumberGenerator.GetHexString(40, true);
        settings._file = file;
        settings.Save();
        return settings;
    }

    static Settings? Read(string file, Action<string> log)
    {
        if (!File.Exists(file)) return null;
        try
        {
            return JsonSerializer.Deserialize<Settings>(File.ReadAllBytes(file), new JsonSerializerOptions { RespectNullableAnnotations = true });
        }
        catch (JsonException)
        {
            log($"{FileName} cannot be read. New keys are made, the old file is kept beside it.");
            File.Move(file, file + ".damaged", true);
            return null;
        }
    }

    public void Save()
    {
        var fresh = _file + ".new";
        File.Delete(fresh);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(fresh, options)) JsonSerializer.Serialize(stream, this, Json.Indented);
        File.Move(fresh, _file, true);
    }

    /// Name of the machine with this key, or none.
    public string? MachineOf(string applicationKey) => Machines.FirstOrDefault(machine => machine.Value == applicationKey).Key;

    /// Clients throw their lists away only when these have changed, the addresses in them included.
    public void Remember(int port, string contentMark)
    {
        if (port == Port && contentMark == ContentMark) return;
        if (contentMark != ContentMark) CacheIndex++;
        Port = port;
        ContentMark = contentMark;
        Save();
    }

    public Connection Connect(Uri address, string machine) => new()
    {
        Address = address.ToString(),
        ApplicationKey = Machines[machine],
        ApiSecret = ApiSecret,
        FirstSalt = FirstSalt,
        SecondSalt = SecondSalt,
        ContentKey = ContentKey,
        AnalyticsToken = AnalyticsToken,
        AnalyticsSecret = AnalyticsSecret,
        PushToken = PushToken,
        PushSecret = PushSecret,
    };
}
