namespace Wendlow;

/// A far place as the board needs it, made for one visit. It has souvenirs and surroundings, but nobody lives there.
public sealed class SpecialDestinationConfig : CityConfig
{
    readonly Dictionary<string, string> _miscOptions = [];

    public SpecialDestinationBackendData Data { get; private set; } = new();

    /// What is neither a sound nor a picture, such as the colour of its fog.
    public IReadOnlyDictionary<string, string> MiscOptions => _miscOptions;

    public void Init(SpecialDestinationBackendData data, BackgroundImageCache backgroundImageCache, IReadOnlyList<ItemVisualConfig> souvenirVisualTemplates)
    {
        Data = data;
        CityName = data.Title ?? "";
        BackgroundImageReference = data.BoardImageUrl;
        ListImageReference = data.ListImageUrl;
        LocationId = data.Id;
        Backdrops = data.Backdrops;
        SouvenirItemConfigs =
        [
            .. (data.Souvenirs ?? []).Select(souvenir =>
                new SouvenirItemConfig(souvenir, index: 0, data.Id, cityIndex: 0, data.Title, data.CityColor, backgroundImageCache, souvenirVisualTemplates)),
        ];
        ForgetOptions();
        _miscOptions.Clear();
        foreach (var option in data.Options ?? [])
            if (!TakeMedia(option))
                _miscOptions[option.OptionKey ?? ""] = option.OptionValue ?? "";
        SceneName = data.SceneName;
    }

    /// `UnloadContent` gives it back.
    public Task LoadContent(BackgroundImageCache backgroundImageCache, AudioCache audioCache, CancellationToken token) =>
        LoadSurroundings(backgroundImageCache, audioCache, token);
}
