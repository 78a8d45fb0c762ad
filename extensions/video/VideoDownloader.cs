namespace Olvix;

/// Fetches a film into a file. All who ask for an address while it is on its way share one download.
public sealed partial class VideoDownloader : Node
{
    const string DownloadTag = "DOWNLOAD";

    /// Without any limit a server that never stops sending would fill the disk.
    const int UsualTimeout = 60;

    static readonly PerRun<Dictionary<string, VideoDownloader>> InstancesInProgress = new(() => []);

    string _url = "", _identifier = "";
    int _timeout = -1;
    bool _started;
    float _progress;
    Action? _onStarted, _onFinishUp;
    Action<string>? _onError, _onComplete;
    Action<float>? _onProgressUpdated;

    VideoDownloader()
    {
    }

    public enum RequestResult
    {
        InProgress,
        Success,
        ConnectionError,
        ProtocolError,

        /// The film came, but could not be written.
        DataProcessingError,
    }

    public bool DownloadCompleted { get; private set; }
    public string DestinationFilePath { get; private set; } = "";

    /// Stays at `InProgress` for a film that was there already: nothing was asked.
    public RequestResult RequestStatus { get; private set; }
    public bool DownloadInProgress => _started && RequestStatus == RequestResult.InProgress;
    public bool DownloadFailed => RequestStatus is RequestResult.ConnectionError or RequestResult.ProtocolError or RequestResult.DataProcessingError;

    /// Add the callbacks, then call `StartDownload`.
    public static VideoDownloader CreateRequest(string? url) => string.IsNullOrEmpty(url)
        ? throw new ArgumentNullException(nameof(url), "url cannot be null or empty.")
        : InstancesInProgress.Value.GetValueOrDefault(url) ?? CreateRequestInstance(url);

    /// Always a new download. `CreateRequest` first looks for one that is on its way.
    public static VideoDownloader CreateRequestInstance(string url)
    {
        var downloader = new VideoDownloader();
        downloader.InitInstance(url);
        return InstancesInProgress.Value[url] = downloader;
    }

    public static void Log(LogLevel type, string tag, string msg)
    {
        var line = $"<b>VIDEO DOWNLOADER ►</b> {(tag == "" ? "" : $" [{tag}] ► ")}{msg}";
        if (type == LogLevel.Error)
            OlvixLogger.LogError(line);
        else if (type == LogLevel.Warning)
            OlvixLogger.LogWarning(line);
        else
            OlvixLogger.LogMessage(line);
    }

    /// Every line is written, however talkative the log is meant to be.
    public static void Log(LogLevel type, int requiredVerbosity, string msg) => Log(type, "", msg);

    public void InitInstance(string url)
    {
        _url = url;
        _identifier = GetIdentifierFromURL(url);
        DestinationFilePath = GetFilePathFromIdentifier(_identifier);
        ForgetCallbacks();
        Name = "VideoDownloader_" + _identifier;
        Scene.Kept.Add(this);
    }

    public VideoDownloader OnStartedAction(Action action) => With(() => _onStarted += action);

    public VideoDownloader OnErrorAction(Action<string> action) => With(() => _onError += action);

    /// Told 0 to 1 in every frame.
    public VideoDownloader OnProgressUpdatedAction(Action<float> action) => With(() => _onProgressUpdated += action);

    /// Told the path of the file.
    public VideoDownloader OnCompleteAction(Action<string> action) => With(() => _onComplete += action);

    /// Called last, after a failure as well.
    public VideoDownloader OnFinishUpAction(Action action) => With(() => _onFinishUp += action);

    /// In seconds, for the whole download.
    public VideoDownloader SetTimeout(int timeout) => With(() => _timeout = timeout);

    public void StartDownload()
    {
        if (!DownloadInProgress)
            Run(DownloadVideoFile);
    }

    async Task DownloadVideoFile(CancellationToken token)
    {
        _started = true;
        RequestStatus = RequestResult.InProgress;
        Log(LogLevel.Info, DownloadTag, "Started downloading " + _url);
        var wasCached = IsVideoIdentifierCached(_identifier);
        DownloadCompleted = wasCached;
        Guard.CallAll(_onStarted);
        if ((wasCached ? null : await Fetch(token)) is { } error)
        {
            Guard.CallAll(_onError, error);
            Log(LogLevel.Error, DownloadTag, $"Downloading failed: {error} ({_url})");
        }
        else
        {
            DownloadCompleted = true;
            Guard.CallAll(_onComplete, DestinationFilePath);
            Log(LogLevel.Info, DownloadTag, $"Downloading completed! (Retrieved from cache: {wasCached}) ({_url})");
        }
        InstancesInProgress.Value.Remove(_url);
        Guard.CallAll(_onFinishUp);
        ForgetCallbacks();
        Destroy(after: 0.5f);
    }

    /// Says what went wrong, if anything did.
    async Task<string?> Fetch(CancellationToken token)
    {
        var call = new WebCall(_url) { ToFile = DestinationFilePath, Seconds = _timeout > 0 ? _timeout : UsualTimeout, Progress = part => _progress = part };
        var sending = Web.Send(call, token);
        await Game.Until(() =>
        {
            Guard.CallAll(_onProgressUpdated, _progress);
            return sending.IsCompleted;
        }, token);
        var reply = await sending;
        RequestStatus = reply switch
        {
            { Ok: true } => RequestResult.Success,
            { Status: 0 } => RequestResult.ConnectionError,
            { Status: >= 200 and < 300 } => RequestResult.DataProcessingError,
            _ => RequestResult.ProtocolError,
        };
        return reply.Error;
    }

    void ForgetCallbacks()
    {
        _onStarted = null;
        _onFinishUp = null;
        _onError = null;
        _onComplete = null;
        _onProgressUpdated = null;
    }

    VideoDownloader With(Action change)
    {
        change();
        return this;
    }
}
