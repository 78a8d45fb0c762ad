using System.Text;
using Newtonsoft.Json;

namespace Engine;

/// Small values that outlive the game: `Device` holds what belongs to this machine, `Player` what belongs to whoever plays.
public sealed class Preferences : IDisposable
{
    static readonly PerLoop<Parts> Open = new(() => new());

    readonly string _path;
    readonly Dictionary<string, object> _values;
    Task _saved = Task.CompletedTask;
    volatile bool _changed;
    bool _saveIsDue;

    Preferences(string name)
    {
        _path = Path.Combine(Files.Data, "preferences", name + ".json");
        _values = Load(_path);
    }

    public static Preferences Device => Open.Value.Device;
    public static Preferences Player => Open.Value.Player;

    /// From now on `Player` holds the values of this player.
    public static void UsePlayer(string id) => Open.Value.UsePlayer(id);

    public int Int(string key, int missing = 0) => _values.GetValueOrDefault(key) is int value ? value : missing;

    public float Float(string key, float missing = 0) => _values.GetValueOrDefault(key) is float value ? value : missing;

    public string? Text(string key) => _values.GetValueOrDefault(key) as string;

    public bool Has(string key) => _values.ContainsKey(key);

    public void Set(string key, int value) => Put(key, value);

    public void Set(string key, float value) => Put(key, value);

    /// Null removes the key; an empty text is a value.
    public void Set(string key, string? value)
    {
        if (value == null)
            Remove(key);
        else
            Put(key, value);
    }

    public void Remove(string key)
    {
        if (_values.Remove(key))
            Changed();
    }

    public void Clear()
    {
        _values.Clear();
        Changed();
    }

    /// Writes at once what would be written within a second.
    public void Save()
    {
        if (!_changed)
            return;
        _changed = false;
        var (text, before) = (Json.Write(_values), _saved);
        _saved = Task.Run(() => Write(text, before));
    }

    /// Returns when everything is on the disk.
    public void Dispose()
    {
        Save();
        _saved.Wait();
    }

    void Put(string key, object value)
    {
        if (value.Equals(_values.GetValueOrDefault(key)))
            return;
        _values[key] = value;
        Changed();
    }

    void Changed()
    {
        _changed = true;
        if (!_saveIsDue)
            SaveSoon().Forget();
    }

    async Task SaveSoon()
    {
        _saveIsDue = true;
        try
        {
            await Game.Delay(1000, clock: Clock.Real);
        }
        finally
        {
            _saveIsDue = false;
            Save();
        }
    }

    async Task Write(string text, Task before)
    {
        await before;
        try
        {
            await Files.Replace(_path, file => file.WriteAsync(Encoding.UTF8.GetBytes(text)).AsTask());
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _changed = true;
            Log.Error("Preferences could not be saved.", e);
        }
    }

    static Dictionary<string, object> Load(string path)
    {
        if (!File.Exists(path))
            return [];
        try
        {
            var stored = Json.Read<Dictionary<string, object>>(File.ReadAllText(path));
            return stored.ToDictionary(entry => entry.Key, entry => entry.Value switch
            {
                long number => (int)number,
                double number => (float)number,
                var other => other,
            });
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            File.Move(path, path + ".unreadable", overwrite: true);
            Log.Error("Preferences could not be read. The file was set aside, the game goes on without it.", e);
            return [];
        }
    }

    sealed class Parts : IDisposable
    {
        public Preferences Device { get; } = new("device");
        public Preferences Player { get; private set; } = new("nobody");

        public void UsePlayer(string id)
        {
            Player.Dispose();
            Player = new("player-" + Digest.Sha256(id)[..24]);
        }

        public void Dispose()
        {
            Device.Dispose();
            Player.Dispose();
        }
    }
}
