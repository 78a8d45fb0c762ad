using System.Globalization;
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
    volatile Exception? _failure;
    bool _saveIsDue;

    Preferences(string name)
    {
        _path = Path.Combine(Files.Data, "preferences", name + ".json");
        _values = Load(_path);
        // One file alone is one mishap away from none.
        _changed = Copies(_path).Count(File.Exists) == 1;
        Save();
    }

    public static Preferences Device => Open.Value.Device;
    public static Preferences Player => Open.Value.Player;

    /// Why the last write has failed; none when it has worked. `Save` tries again.
    public Exception? Failure => _failure;

    public static void UsePlayer(string id) => Open.Value.UsePlayer(id);

    public int Int(string key, int missing = 0) => _values.GetValueOrDefault(key) is int value ? value : missing;

    public float Float(string key, float missing = 0) => _values.GetValueOrDefault(key) is float value ? value : missing;

    public string? Text(string key) => _values.GetValueOrDefault(key) as string;

    /// A number that is kept as decimal text, such as a time. None if the text is no number.
    public long? Long(string key) => long.TryParse(Text(key), CultureInfo.InvariantCulture, out var value) ? value : null;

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
        var text = Json.Write(_values);
        var before = _saved;
        _saved = Task.Run(() => Write(text, before));
    }

    /// As `Save`, but ends only when everything is on the disk or has failed.
    public Task SaveAndWait()
    {
        Save();
        return Game.Outside(_saved);
    }

    /// Returns when everything is on the disk or has failed.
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
            await Game.Seconds(1, clock: Clock.Real);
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
            foreach (var path in Copies(_path))
                await Files.Replace(path, file => file.WriteAsync(Encoding.UTF8.GetBytes(text)).AsTask());
            _failure = null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _changed = true;
            if (_failure == null)
                Log.Error("Preferences could not be saved.", e);
            _failure = e;
        }
    }

    /// Preferences say who plays here. They are kept in two files, so that a damaged one does not cost a journey.
    static string[] Copies(string path) => [path, path + ".copy"];

    static Dictionary<string, object> Load(string path)
    {
        Dictionary<string, object>? values = null;
        Exception? held = null;
        foreach (var file in Copies(path).Where(File.Exists))
            try
            {
                var read = Read(file);
                values ??= read;
            }
            catch (Exception e) when (Files.IsHeld(e))
            {
                held = e;
            }
            catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
            {
                Log.Error($"{Path.GetFileName(file)} could not be read and is set aside, the game goes on without it.", e);
                Guard.Call(() => File.Move(file, file + ".unreadable", overwrite: true));
            }
        // A file that somebody else still reads is whole. To begin without it would cost her all that it holds.
        return values ?? (held == null ? [] : throw held);
    }

    static Dictionary<string, object> Read(string file) =>
        Json.Read<Dictionary<string, object>>(Files.Patiently(() => File.ReadAllText(file))).ToDictionary(entry => entry.Key, entry => entry.Value switch
        {
            long number => (int)number,
            double number => (float)number,
            var other => other,
        });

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
