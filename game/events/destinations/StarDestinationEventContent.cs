namespace Wendlow;

/// The event of whichever far place the player visits: its goals, and her team's score there.
public sealed class StarDestinationEventContent : BaseGameEvent, IPVPEventContent, IActivatedFeatureContent, IExpireCollectableFeatureContent
{
    public const string ClaimDataPrefsKey = "StarDestinationEventToClaim";

    // No schedule ends it, so nothing is ever queued in play: the visit itself is the result that waits.
    readonly StoredTimestamp _queue = new(ClaimDataPrefsKey);
    readonly PendingPeriod _pending = new(ClaimDataPrefsKey);
    GameEvent? _gameEvent;
    bool _isActive;

    public StarDestinationsPopupViewController PopupViewController { get; set; } = null!;
    public StarDestinationCollectViewController CollectViewController { get; set; } = null!;

    /// The place that was visited last.
    public SpecialDestinationConfig? Config { get; private set; }

    /// The lowest goal first.
    public IReadOnlyList<StarDestinationRewardItem> Tiers { get; private set; } = [];
    public long CachedScore { get; set; }

    public bool IsActive => _isActive && IsUnlocked;

    static bool InTeam => WendlowManager.TeamsManager.InTeam;
    GameEvent? Unclaimed => InTeam && _gameEvent is { } bound && bound.IsJoined() && !bound.IsClaimed() ? bound : null;

    public void Init(SpecialDestinationConfig config, GameEvent gameEvent)
    {
        Config = config;
        _gameEvent = gameEvent;
        Tiers = config.Data.GetDestinationRewards();
    }

    public async Task<long> UpdateScore() =>
        CachedScore = await (_gameEvent ?? throw new InvalidOperationException("No far place has been visited yet.")).GetLocalPlayerScore();

    public override BaseViewController GetViewController() => PopupViewController;

    public IViewController GetCollectViewController() => CollectViewController;

    public GameEvent? GetGameEvent(long timestamp) => _gameEvent;

    public GameEvent? GetGameEvent(IFeature? feature) => _gameEvent;

    public bool CanGiveCurrency(GameEvent? gameEvent) =>
        gameEvent != null && EventsManager.IsEventJoined(gameEvent) && Tiers is [.., var last] && Wallet.Economy.AmountOf(this) < last.Goal;

    public void Activate(IFeature feature) { }

    public void StartSession(IFeature feature)
    {
        _isActive = true;
        if (InTeam)
            EventsManager.GetGroupPlayers<WendlowEventTeamUserData>(_gameEvent).Forget();
    }

    public void EndSession(IFeature feature) => _isActive = false;

    public void Deactivate(long timestamp)
    {
        if (!InTeam || _gameEvent?.IsJoined() != true)
            return;
        _pending.Hold(timestamp);
        CheckPending();
    }

    /// Only a row of her own queues a result. That of a team reaches her through the list of places that she has joined.
    public async Task FetchEventAndCheckIfClaimViable(GameEvent gameEvent, long timestamp)
    {
        if (await EventsManager.GetGroupPlayers<WendlowEventTeamUserData>(gameEvent) is not { } rows)
            return;
        if (rows.Find(row => row.PlayerId == OlvixApi.PlayerID) is { Score: > 0 } && Tiers is [var first, ..] && CachedScore >= first.Goal)
            _queue.Set(timestamp);
        _pending.Release(timestamp);
    }

    public bool IsCollectQueued()
    {
        CheckPending();
        return _queue.Value > 0 && Unclaimed != null;
    }

    public void InitCollect() { }

    public void Collect()
    {
        if (_queue.Value != null)
            Unclaimed?.ClaimEvent().Forget();
        _queue.Clear();
    }

    void CheckPending()
    {
        if (InTeam)
            _pending.Check(GetGameEvent, FetchEventAndCheckIfClaimViable);
    }
}
