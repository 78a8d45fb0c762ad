namespace Wendlow;

/// The pictures and sounds of a city. They are held while its board is on the table, and exactly what was taken is given back.
partial class CityConfig
{
    static readonly Vector2 LandmarkAnchor = new(0.5f, 0.1f);

    readonly List<string?> _heldImages = [];
    readonly List<string?> _heldPassportImages = [];
    readonly HashSet<string> _heldSounds = [];

    /// Addresses of the wide picture, the one for lists, the flag and the airport.
    public string? BackgroundImageReference { get; protected set; }
    public string? ListImageReference { get; protected set; }
    public string? FlagImageURL { get; private set; }
    public string? AirportImageURL { get; init; }

    /// There while the passport's pictures are loaded.
    public Picture? CityRoadmapImage { get; set; }
    public Picture? FlagImage { get; private set; }

    public Sound? AmbienceLoopClip { get; private set; }

    /// Those of its tunes that have come.
    public IReadOnlyList<Sound> MusicClips { get; private set; } = [];

    IEnumerable<string?> JobImages => JobItemConfigs.Select(job => job.Visuals.BackgroundURL);

    /// All that its board needs. Without `blur` the locals stay away.
    public async Task LoadContent(CreateBlurredSpriteAsset? blur, BackgroundImageCache images, AudioCache sounds, CancellationToken token)
    {
        await Task.WhenAll(
        [
            .. (blur == null ? [] : HelpCityPersonItemConfigs).Select(local => local.Visuals.LoadAssets(images, sounds, blur, token)),
            .. JobImages.Select(address => Hold(_heldImages, images, address)),
            .. SightItems.Select(sight => sight.Visuals.LoadAssets(images, token)),
            LoadSurroundings(images, sounds, token),
        ]);
        await LoadPassportImages(blur, images, token, loadLandmarkImage: false);
    }

    public void UnloadContent(BackgroundImageCache images, AudioCache sounds)
    {
        foreach (var local in HelpCityPersonItemConfigs)
            local.Visuals.UnloadAssets(images, sounds);
        foreach (var souvenir in SouvenirItemConfigs)
            souvenir.Visuals.UnloadAssets(images);
        foreach (var sight in SightItems)
        {
            sight.Visuals.UnloadAssets(images);
            sight.VisualsFor(VisualContexts.Photo).UnloadAssets(images);
        }
        Release(_heldImages, images);
        foreach (var address in _heldSounds)
            sounds.UnloadAudioClip(address);
        _heldSounds.Clear();
        UnloadPassportImages(images, unloadLandmarkImage: false);
        MusicClips = [];
        AmbienceLoopClip = null;
    }

    /// Flag, view, jobs, and of each landmark a square and a blurred picture.
    public async Task LoadPassportImages(CreateBlurredSpriteAsset? blur, BackgroundImageCache images, CancellationToken token, bool loadLandmarkImage)
    {
        var jobs = Task.WhenAll(JobImages.Select(address => Hold(_heldPassportImages, images, address)));
        foreach (var sight in SightItems)
        {
            if (loadLandmarkImage)
                await sight.Visuals.LoadAssets(images, token);
            if (blur == null || sight.Visuals.Icon is not { } picture || sight.VisualsFor(VisualContexts.Icon).HasOverrideSprite)
                continue;
            var square = blur.CreateSquareSprite(picture, LandmarkAnchor);
            sight.VisualsFor(VisualContexts.Icon).OverrideSprite(square);
            sight.VisualsFor(VisualContexts.Background).OverrideSprite(blur.Capture(square));
        }
        var flag = Hold(_heldPassportImages, images, FlagImageURL);
        var view = Hold(_heldPassportImages, images, BackgroundImageReference);
        await jobs;
        FlagImage = await flag;
        CityRoadmapImage = await view;
        ShowFlagOnKnowledge();
    }

    public void UnloadPassportImages(BackgroundImageCache images, bool unloadLandmarkImage)
    {
        foreach (var sight in SightItems)
        {
            if (unloadLandmarkImage)
                sight.Visuals.UnloadAssets(images);
            sight.VisualsFor(VisualContexts.Icon).DestroyOverrideSprite();
            sight.VisualsFor(VisualContexts.Background).DestroyOverrideSprite();
        }
        Release(_heldPassportImages, images);
        FlagImage = null;
        CityRoadmapImage = null;
        ShowFlagOnKnowledge();
    }

    /// For the time of the flight. What has come by then is not fetched again.
    public async Task PreloadAudio(AudioCache sounds) => MusicClips = [.. (await Task.WhenAll(MusicList.Select(tune => Hold(sounds, tune)))).OfType<Sound>()];

    /// What every place has: souvenirs, sounds, and what stands round the board.
    protected async Task LoadSurroundings(BackgroundImageCache images, AudioCache sounds, CancellationToken token)
    {
        var ambience = Hold(sounds, Ambience);
        IEnumerable<string?> pictures = [.. (Backdrops ?? []).Select(backdrop => backdrop.ImageUrl), .. ImageOptions.Values];
        await Task.WhenAll(
        [
            .. SouvenirItemConfigs.Select(souvenir => souvenir.Visuals.LoadAssets(images, token)),
            .. pictures.Select(address => Hold(_heldImages, images, address)),
            PreloadAudio(sounds),
        ]);
        AmbienceLoopClip = await ambience;
    }

    static Task<Picture?> Hold(List<string?> held, BackgroundImageCache images, string? address)
    {
        held.Add(address);
        return images.LoadImage(address);
    }

    /// A city holds each sound once. One that did not come is asked for again.
    Task<Sound?> Hold(AudioCache sounds, string? address)
    {
        if (string.IsNullOrEmpty(address))
            return Task.FromResult<Sound?>(null);
        var load = sounds.LoadAudio(address);
        if (!_heldSounds.Add(address))
            sounds.UnloadAudioClip(address);
        return load;
    }

    static void Release(List<string?> held, BackgroundImageCache images)
    {
        held.ForEach(images.UnloadImage);
        held.Clear();
    }

    void ShowFlagOnKnowledge() => (CityKnowledgeConfig?.GetItemVisualConfig(VisualContexts.Item) as CityKnowledgeItemVisuals)?.OverrideIcon(FlagImage);
}
