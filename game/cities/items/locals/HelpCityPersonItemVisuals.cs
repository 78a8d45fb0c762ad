namespace Wendlow;

/// Face, voice and words of a local.
public sealed class HelpCityPersonItemVisuals : TemplatedVisuals
{
    readonly LocalBackendData _data;
    readonly ServedPicture _person;
    readonly string _assetName;
    AudioCache? _voiceFrom;
    int _voiceHolds;

    public HelpCityPersonItemVisuals(string assetNamePrefix, string assetNamePostfix, LocalBackendData data, IItemVisualConfig template,
        BackgroundImageCache imageCache) : base(template)
    {
        _data = data;
        _person = new(data.CharacterImageUrl);
        _assetName = $"{assetNamePrefix} {assetNamePostfix}";
        Color = data.Color.ToColor(Hues.Gold);
        SingularName = data.Name ?? "";
        Description = SingularName;
        InfoText1 = data.InfoTexts?.ElementAtOrDefault(0) ?? "";
        InfoText2 = data.InfoTexts?.ElementAtOrDefault(1) ?? "";
        SolutionInfoTexts = data.SolutionTexts;
        BackgroundImageCache = imageCache;
    }

    public SKColor Color { get; }
    public string Occupation => _data.Occupation ?? "";

    /// What troubles her, and what she says after each step of help.
    public string InfoText1 { get; set; }
    public string InfoText2 { get; set; }
    public List<string>? SolutionInfoTexts { get; set; }

    public string? PersonImageURL => _data.CharacterImageUrl;

    /// Her room, and what fills it. The views that show them load them.
    public string? BackgroundImageUrl => _data.AreaImageUrl;
    public string? ThingImageUrl => _data.ThingImageUrl;
    public BackgroundImageCache BackgroundImageCache { get; }

    /// Null until they are loaded.
    public Picture? PersonImage => _person.Picture;
    public Sound? AudioClip => _voiceHolds > 0 ? _voiceFrom?.GetAudioClip(_data.CharacterAudioClipUrl) : null;

    public Sound? CompletionAudioClip => AudioClip;

    /// What there is to say: troubles until the first step of help, then thanks, the newest first.
    public IReadOnlyList<string> TextsAfter(int steps) =>
        steps == 0 ? [.. new[] { InfoText1, InfoText2 }.Where(text => text != "")] : [.. (SolutionInfoTexts ?? []).Take(steps).Reverse()];

    /// Her picture is only shown sharp, so `blur` plays no part.
    public Task LoadAssets(BackgroundImageCache imageCache, AudioCache audioCache, CreateBlurredSpriteAsset? blur, CancellationToken token)
    {
        _voiceFrom = audioCache;
        _voiceHolds++;
        return Task.WhenAll(_person.Load(imageCache), audioCache.LoadAudio(_data.CharacterAudioClipUrl));
    }

    public override string ToString() => _assetName;

    /// Her face alone.
    public Task LoadSprite(BackgroundImageCache? imageCache = null) => _person.Load(imageCache ?? WendlowManager.TempImageCache);

    public void UnloadAssets(BackgroundImageCache imageCache, AudioCache audioCache)
    {
        _person.Unload(imageCache);
        if (_voiceHolds == 0)
            return;
        _voiceHolds--;
        audioCache.UnloadAudioClip(_data.CharacterAudioClipUrl);
    }
}
