namespace Olvix;

/// The settings of the game's own service. While somebody listens, it is asked now and then whether they have changed.
sealed class LocalRemoteConfig(ContentBackend content) : IRemoteConfigProvider
{
    const float SecondsBetweenLooks = 600;

    EventHandler<ConfigUpdate>? _listeners;
    Dictionary<string, string>? _fetched;
    bool _isWatching;

    public event EventHandler<ConfigUpdate>? ConfigUpdated
    {
        add
        {
            _listeners += value;
            if (!_isWatching)
                Watch().Forget();
        }
        remove => _listeners -= value;
    }

    public IReadOnlyDictionary<string, string> Values { get; private set; } = new Dictionary<string, string>();
    public DateTime FetchTime { get; private set; }
    public string LastFetchStatus { get; private set; } = "Nothing has been fetched yet.";

    public async Task Fetch(TimeSpan cacheExpiration)
    {
        if (_fetched != null && cacheExpiration > TimeSpan.Zero && OlvixApi.AssumedBackendTime - FetchTime < cacheExpiration)
            return;
        if (await FirebaseManager.BackendRemoteConfig.Ask(content) is not { } values)
            throw new ServiceException(LastFetchStatus = "The service has sent no settings.");
        _fetched = values;
        FetchTime = OlvixApi.AssumedBackendTime;
        LastFetchStatus = "The settings have been fetched.";
    }

    public Task<bool> Activate()
    {
        Values = _fetched ?? Values;
        return Task.FromResult(_fetched != null);
    }

    async Task Watch()
    {
        _isWatching = true;
        while (true)
        {
            await Game.Seconds(SecondsBetweenLooks, Game.RunToken, Clock.Real);
            if (_listeners != null && await Look() is { } update)
                _listeners?.Invoke(this, update);
        }
    }

    /// None when all is as it was.
    async Task<ConfigUpdate?> Look()
    {
        try
        {
            await Fetch(TimeSpan.Zero);
        }
        catch (ServiceException e)
        {
            return new([], e.Message);
        }
        var changed = _fetched!.Where(it => Values.GetValueOrDefault(it.Key) != it.Value).Select(it => it.Key).ToList();
        return changed.Count == 0 ? null : new(changed);
    }
}
