using System.Globalization;

namespace Wendlow;

/// What the service adds to a city when it is asked: its place on the map, its sounds, what stands round its board.
partial class CityConfig
{
    readonly Dictionary<string, string> _imageOptions = [];

    /// x is east and z north. A city may lie a little beside its true place, so that its pin can be tapped.
    public Vector3 WorldMapPosition { get; set; }

    public SKColor AccentColor { get; private set; } = SKColors.Empty;

    /// Addresses of what is heard in its streets, and of its tunes.
    public string? Ambience { get; set; }
    public List<string> MusicList { get; } = [];

    /// Addresses of further pictures, by what they are for.
    public IReadOnlyDictionary<string, string> ImageOptions => _imageOptions;

    /// Null until the service has been asked.
    public IReadOnlyList<LocationBackdropBackendData>? Backdrops { get; set; }

    /// Whether it has all its options, and not only those for the map.
    public bool HasOptions { get; private set; }

    /// The surroundings in which its board stands.
    public string? SceneName { get; protected set; }

    /// All cities share one table, which is dressed anew for each.
    public ViewLoader SurroundingsViewLoader { get; } = new SurroundingsLoader();

    /// Tunes add up; of all else the last one holds.
    public void SetOptions(IEnumerable<LocationOptionBackendData>? dataOptions, bool allOptions)
    {
        if (dataOptions == null)
            return;
        HasOptions |= allOptions;
        foreach (var option in dataOptions)
        {
            if (TakeMedia(option))
                continue;
            if (option.OptionKey == "world_map_position")
                WorldMapPosition = Position(option.OptionValue) ?? WorldMapPosition;
            else if (option.OptionKey == "accent_color")
                AccentColor = option.OptionValue.ToColor(AccentColor, "Invalid accent color code: ");
        }
    }

    /// False for an option that is neither a sound nor a picture.
    protected bool TakeMedia(LocationOptionBackendData option)
    {
        var address = option.OptionValue ?? "";
        switch (option)
        {
            case { OptionKey: "city_ambient_sound" }:
                Ambience = address;
                return true;
            case { OptionKey: "city_music" }:
                if (!MusicList.Contains(address))
                    MusicList.Add(address);
                return true;
            case { OptionType: "IMAGE" }:
                _imageOptions[option.OptionKey ?? ""] = address;
                return true;
            default:
                return false;
        }
    }

    protected void ForgetOptions()
    {
        _imageOptions.Clear();
        Ambience = null;
        MusicList.Clear();
        HasOptions = false;
    }

    static Vector3? Position(string? text) =>
        (text ?? "").Split(',').Select(Number).ToArray() is [{ } x, { } y, { } z] ? new(x, y, z) : null;

    static float? Number(string text) =>
        float.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : null;
}
