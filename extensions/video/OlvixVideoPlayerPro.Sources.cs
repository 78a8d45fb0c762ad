namespace Olvix;

/// What is to be played, and how it is fetched. Of several sources the one that stands first here is taken.
partial class OlvixVideoPlayerPro
{
    Film? _videoSource;
    AssetReference? _videoRefSource;
    MediaReference? _mediaSource;
    AssetReference? _mediaRefSource;
    string _videoUrlSource = "";
    bool _stream;
    IReadOnlyList<Sound?> _audioClipsSources = [];
    IReadOnlyList<AssetReference?> _audioClipsRefsSources = [];

    Film? _videoClip;
    MediaReference? _media;
    string? _videoFilePath;
    string? _downloadedAddress;
    bool _isPreparing;

    /// What was gathered for whoever wants to play sounds beside the film.
    public IReadOnlyList<Sound> AudioClips { get; private set; } = [];

    public void SetVideoSource(Film videoClip) => _videoSource = videoClip;

    public void SetVideoSource(MediaReference media) => _mediaSource = media;

    public void SetVideoSource(AssetReference<Film> videoClipRef) => _videoRefSource = videoClipRef;

    public void SetVideoSource(AssetReference<MediaReference> mediaRef) => _mediaRefSource = mediaRef;

    /// Without `stream` the film is downloaded first.
    public void SetVideoSource(string videoClipURL, bool stream)
    {
        _videoUrlSource = videoClipURL;
        _stream = stream;
    }

    public void SetAudioSources(IEnumerable<Sound?> audioClips) => _audioClipsSources = [.. audioClips];

    public void SetAudioSources(IEnumerable<AssetReference?> audioClips) => _audioClipsRefsSources = [.. audioClips];

    /// False only without any source: when a download fails, `Play` tries the address itself. A download may take a minute.
    public async Task<bool> PrepareMedia()
    {
        if (IsPrepared)
            return true;
        if (_videoSource == null && _mediaSource == null && _videoRefSource.IsNullOrEmpty() && _mediaRefSource.IsNullOrEmpty() && _videoUrlSource == "")
            return false;
        ForgetStart();
        _isPreparing = true;
        try
        {
            await FetchVideo();
            await GatherAudio();
            IsPrepared = true;
            return true;
        }
        finally
        {
            _isPreparing = false;
        }
    }

    public void ReleaseAssetReferences()
    {
        if (!ReleaseAssetsOnDone)
            return;
        foreach (var reference in _audioClipsRefsSources.Prepend(_mediaRefSource).Prepend(_videoRefSource))
            AddressablesManager.ReleaseAsset(reference);
    }

    async Task FetchVideo()
    {
        if (_videoSource != null)
            _videoClip = _videoSource;
        else if (!_videoRefSource.IsNullOrEmpty())
            _videoClip = await AddressablesManager.LoadAsset<Film>(_videoRefSource);
        else if (_mediaSource is { } media)
        {
            _media = media;
            if (media.MediaPath is { Type: MediaPathType.AbsolutePathOrURL, Path: var address } && PathUtils.IsValidURL(address))
                await Download(address, file => media.MediaPath = new(file));
        }
        else if (!_mediaRefSource.IsNullOrEmpty())
            _media = await AddressablesManager.LoadAsset<MediaReference>(_mediaRefSource);
        else if (!_stream)
            await Download(_videoUrlSource, file => _videoFilePath = file);
    }

    async Task GatherAudio()
    {
        List<Sound> clips = [.. _audioClipsSources.OfType<Sound>()];
        foreach (var reference in _audioClipsRefsSources)
            if (await AddressablesManager.LoadAsset<Sound>(reference) is { } clip)
                clips.Add(clip);
        AudioClips = clips;
    }

    Task Download(string address, Action<string> onComplete)
    {
        _downloadedAddress = address;
        var finished = new TaskCompletionSource();
        VideoDownloader.CreateRequest(address).OnCompleteAction(onComplete).OnFinishUpAction(finished.SetResult).StartDownload();
        return finished.Task.WaitAsync(Game.RunToken);
    }

    /// A damaged file that stayed would be taken for the film the next time.
    void RemoveDamagedDownload()
    {
        if (_downloadedAddress == null)
            return;
        VideoDownloader.RemoveVideoFromCache(_downloadedAddress);
        _media?.MediaPath = new(_downloadedAddress);
    }

    void RemoveDownload()
    {
        if (ReleaseAssetsOnDone && _videoUrlSource != "" && !_stream)
            VideoDownloader.RemoveVideoFromCache(_videoUrlSource);
    }
}
