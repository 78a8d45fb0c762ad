using System.Security.Cryptography;
using System.Text.Json.Serialization;

namespace Wendlow.Server;

/// What the service must find again at the next start: its port and its secrets. The file belongs to the user alone.
sealed class Settings
{
    const string FileName = "service.json";

    public const string ThisMachine = "local";

    string _file = "";
    DateTime _written;

    /// Where the service was last reached from this machine.
    public string Host { get; set; } = "127.0.0.1";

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

    /// By name of a guest's machine: the player who has invited her.
    public Dictionary<string, string> Inviters { get; set; } = [];

    public static Settings Load(string folder, Action<string> log)
    {
        var file = Path.Combine(folder, FileName);
        var settings = Read(file, log) ?? new Settings();
        settings.AddMachine(ThisMachine);
        settings._file = file;
        settings.Save();
        return settings;
    }

    static Settings? Read(string file, Action<string> log)
    {
        if (!File.Exists(file))
            return null;
        try
        {
            return JsonSerializer.Deserialize<Settings>(PrivateFiles.Read(file), new JsonSerializerOptions { RespectNullableAnnotations = true });
        }
        catch (JsonException)
        {
            log($"{FileName} cannot be read. New keys are made, the old file is kept beside it.");
            PrivateFiles.Move(file, file + ".damaged");
            return null;
        }
    }

    /// What a service that is running has written down. The file is left as it is.
    public static Settings? Peek(string folder) => JsonSerializer.Deserialize<Settings>(PrivateFiles.Read(Path.Combine(folder, FileName)));

    public void Save() => PrivateFiles.Write(_file, this);

    /// One that is known keeps its key.
    public void AddMachine(string name)
    {
        if (string.IsNullOrEmpty(Machines.GetValueOrDefault(name)))
            Machines[name] = RandomNumberGenerator.GetHexString(40, true);
    }

    /// Name of the machine with this key, or none. A guest who has been let in since the start stands in the file alone.
    public string? MachineOf(string applicationKey) => Find(applicationKey) ?? (TakeNews() ? Find(applicationKey) : null);

    /// The player who has invited the guest of this machine. That may have happened since the start, and after the guest was let in.
    public string? InviterOf(string machine)
    {
        TakeNews();
        return Inviters.GetValueOrDefault(machine);
    }

    string? Find(string applicationKey) => Machines.FirstOrDefault(machine => machine.Value == applicationKey).Key;

    /// Takes over the guests let in since; false when nothing is new. Reads the file only if it has changed, or unknown keys would keep the service busy.
    bool TakeNews()
    {
        var written = File.GetLastWriteTimeUtc(_file);
        if (written == _written)
            return false;
        try
        {
            if (Peek(Path.GetDirectoryName(_file)!) is not { } newer)
                return false;
            _written = written;
            (Machines, Inviters) = (newer.Machines, newer.Inviters);
            return true;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            // Somebody else is at the file, so it is read again for the next guest.
            return false;
        }
    }

    /// Where friends on the network find the page that invites them; empty while only this machine is served.
    [JsonIgnore] public string InvitationLink { get; set; } = "";

    /// Clients throw their lists away only when these have changed, the addresses in them included.
    public void Remember(Uri address, string contentMark)
    {
        if (address.Host == Host && address.Port == Port && contentMark == ContentMark)
            return;
        if (contentMark != ContentMark)
            CacheIndex++;
        Host = address.Host;
        Port = address.Port;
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
