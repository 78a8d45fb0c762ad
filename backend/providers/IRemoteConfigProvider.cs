namespace Olvix;

/// Settings in two stages: what is fetched holds only once it has been activated.
public interface IRemoteConfigProvider
{
    /// The activated ones.
    IReadOnlyDictionary<string, string> Values { get; }

    DateTime FetchTime { get; }
    string LastFetchStatus { get; }

    /// New values have been fetched unasked, or listening for them has failed. Comes on the main thread.
    event EventHandler<ConfigUpdate>? ConfigUpdated;

    /// Asks the service, unless the last answer is younger than `cacheExpiration`. Fails without an answer.
    Task Fetch(TimeSpan cacheExpiration);

    /// False when nothing has been fetched that could be activated.
    Task<bool> Activate();
}

public sealed record ConfigUpdate(IReadOnlyList<string> UpdatedKeys, string? Error = null);
