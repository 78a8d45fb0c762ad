namespace Olvix;

/// Texts by key, in layers. A text that is empty or cannot be read lets the one below show through. Each is parsed once.
sealed class LayeredSettings
{
    static readonly int Layers = Enum.GetValues<Layer>().Length;

    readonly OrderedDictionary<string, string> _strongest = [];
    readonly Dictionary<string, Setting> _settings = [];

    public IReadOnlyDictionary<string, string> Texts => _strongest;

    public void Put(Layer layer, IReadOnlyDictionary<string, string> texts)
    {
        foreach (var (key, text) in texts)
            Put(layer, key, text);
    }

    /// Null takes away the text that the layer had; the key stays.
    public void Put(Layer layer, string key, string? text)
    {
        if (!_settings.TryGetValue(key, out var setting))
            _settings[key] = setting = new();
        if (setting.Layers[(int)layer]?.Text == text)
            return;
        setting.Layers[(int)layer] = text == null ? null : new(text);
        _strongest[key] = setting.Layers.LastOrDefault(it => it is { Text: not "" })?.Text ?? "";
    }

    /// The strongest value that is valid. `parse` gets the text and the game's default, and fails or gives none for a text that is no T.
    public bool TryRead<T>(string key, Func<string, string?, object?> parse, Func<T, bool>? valid, out T value)
    {
        var layers = _settings.GetValueOrDefault(key)?.Layers ?? [];
        var usual = layers.ElementAtOrDefault((int)Layer.Default)?.Text;
        for (var i = layers.Length - 1; i >= 0; i--)
        {
            if (layers[i] is not { Text: not ("" or "null") } entry || entry.Parsed<T>(key, parse, usual) is not T parsed)
                continue;
            if (valid?.Invoke(parsed) != false)
            {
                value = parsed;
                return true;
            }
            entry.Complain<T>(key, "It makes no sense.");
        }
        value = default!;
        return false;
    }

    sealed class Setting
    {
        public Entry?[] Layers { get; } = new Entry?[LayeredSettings.Layers];
    }

    sealed class Entry(string text)
    {
        readonly Dictionary<(Type, Delegate), object?> _parsed = [];
        readonly HashSet<Type> _complained = [];

        public string Text => text;

        public object? Parsed<T>(string key, Func<string, string?, object?> parse, string? usual)
        {
            if (_parsed.TryGetValue((typeof(T), parse), out var known))
                return known;
            try
            {
                known = parse(text, usual) ?? throw new FormatException($"\"{text}\" is none.");
            }
            catch (Exception e) when (e is JsonException or FormatException)
            {
                Complain<T>(key, e.Message);
            }
            return _parsed[(typeof(T), parse)] = known;
        }

        /// Writes a line for each type only once, since some settings are read in every frame.
        public void Complain<T>(string key, string reason)
        {
            if (_complained.Add(typeof(T)))
                Log.Error($"Could not get value {key} in type {typeof(T).FullName}. {reason}");
        }
    }
}

/// From the weakest to the strongest: `Served` is from the game's own service, `Remote` from the provider, `Override` from a developer here.
enum Layer
{
    Framework,
    Default,
    Served,
    Remote,
    Override,
}
