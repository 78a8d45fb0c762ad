namespace Wendlow;

/// The pictures and sounds of a city. They are held while its board is on the table, and exactly what was taken is given back.
partial class CityConfig
{
    static readonly Vector2 LandmarkAnchor = new(0.5f, 0.1f);

    // One unload answers one load.
    readonly Queue<PictureLoad> _contentLoads = [];
    readonly Queue<PictureLoad> _passportLoads = [];
    readonly HashSet<string> _heldSounds = [];

    /// Addresses of the wide picture, the one for lists, the flag and the airport. The last is never set: the airport looks among the `ImageOptions`.
    public string? BackgroundImageReference { get; protected set; }
    public string? ListImageReference { get; protected set; }
    public string? FlagImageURL { get; private set; }
    public string? AirportImageURL { get; init; }

    /// The picture at `BackgroundImageReference`, there while the passport's pictures are loaded.
    public Picture? CityRoadmapImage { get; set; }
    public Picture? FlagImage { get; private set; }

    public Sound? AmbienceLoopClip { get; private set; }
    public IReadOnlyList<Sound> MusicClips { get; private set; } = [];

    IEnumerable<string?> JobImages => JobItemConfigs.Select(job => job.Visuals.BackgroundURL);

    /// All that its board needs. Without `blur` the locals stay away.
    public async Task LoadContent(CreateBlurredSpriteAsset? blur, BackgroundImageCache images, AudioCache sounds, CancellationToken token)
    {
        await Task.WhenAll(
        [
            .. (blur == null ? [] : HelpCityPersonItemConfigs).Select(local => local.Visuals.LoadAssets(images, sounds, blur, token)),
            .. SightItems.Select(sight => sight.Visuals.LoadAssets(images, token)),
            LoadSurroundings(images, sounds, token),
        ]);
        await LoadPassportImages(blur, images, token, loadLandmarkImage: false);
    }

    /// The sounds go with the last load.
    public void UnloadContent(BackgroundImageCache images, AudioCache sounds)
    {
        if (_contentLoads.TryDequeue(out var load))
        {
            load.Release();
            UnloadItems(images, sounds);
            UnloadPassportImages(images, unloadLandmarkImage: false);
        }
        if (_contentLoads.Count > 0)
            return;
        foreach (var address in _heldSounds)
            sounds.UnloadAudioClip(address);
        _heldSounds.Clear();
        MusicClips = [];
        AmbienceLoopClip = null;
    }

    /// Flag, view, jobs, and of each landmark a square and a blurred picture.
    public async Task LoadPassportImages(CreateBlurredSpriteAsset? blur, BackgroundImageCache images, CancellationToken token, bool loadLandmarkImage)
    {
        var load = new PictureLoad(images);
        _passportLoads.Enqueue(load);
        var jobs = Task.WhenAll(JobImages.Select(load.Hold));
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
        var flag = load.Hold(FlagImageURL);
        var view = load.Hold(BackgroundImageReference);
        await jobs;
        FlagImage = await flag;
        CityRoadmapImage = await view;
        ShowFlagOnKnowledge();
    }

    public void UnloadPassportImages(BackgroundImageCache images, bool unloadLandmarkImage)
    {
        if (_passportLoads.TryDequeue(out var load))
        {
            load.Release();
            if (unloadLandmarkImage)
                foreach (var sight in SightItems)
                    sight.Visuals.UnloadAssets(images);
        }
        if (_passportLoads.Count > 0)
            return;
        foreach (var sight in SightItems)
        {
            sight.VisualsFor(VisualContexts.Icon).DestroyOverrideSprite();
            sight.VisualsFor(VisualContexts.Background).DestroyOverrideSprite();
        }
        FlagImage = null;
        CityRoadmapImage = null;
        ShowFlagOnKnowledge();
    }

    /// Fetches the city's tunes already while the player flies there. What has come by then is not fetched again.
    public async Task PreloadAudio(AudioCache sounds) => MusicClips = [.. (await Task.WhenAll(MusicList.Select(tune => Hold(sounds, tune)))).OfType<Sound>()];

    /// What any place may have: souvenirs, jobs, sounds, and what stands round the board.
    protected async Task LoadSurroundings(BackgroundImageCache images, AudioCache sounds, CancellationToken token)
    {
        var load = new PictureLoad(images);
        _contentLoads.Enqueue(load);
        var ambience = Hold(sounds, Ambience);
        IEnumerable<string?> pictures = [.. JobImages, .. (Backdrops ?? []).Select(backdrop => backdrop.ImageUrl), .. ImageOptions.Values];
        await Task.WhenAll(
        [
            .. SouvenirItemConfigs.Select(souvenir => souvenir.Visuals.LoadAssets(images, token)),
            .. pictures.Select(load.Hold),
            PreloadAudio(sounds),
        ]);
        AmbienceLoopClip = await ambience;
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

    void UnloadItems(BackgroundImageCache images, AudioCache sounds)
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
    }

    void ShowFlagOnKnowledge() => (CityKnowledgeConfig?.GetItemVisualConfig(VisualContexts.Item) as CityKnowledgeItemVisuals)?.OverrideIcon(FlagImage);

    /// Notes what it takes: the city may have other addresses when it gives that back.
    sealed class PictureLoad(BackgroundImageCache images)
    {
        readonly List<string?> _held = [];

        public Task<Picture?> Hold(string? address)
        {
            _held.Add(address);
            return images.LoadImage(address);
        }

        public void Release() => _held.ForEach(images.UnloadImage);
    }
}
