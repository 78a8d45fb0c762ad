namespace LiveOps;

/// Lets the score of an event be earned and shown like any currency. Changes count at once, and are sent in the background.
public sealed class PVPEventCurrencyTransactor
    : IItemTransactor, IEventTransactor, IPVPEventTransactor, ISelfUpdatingTransactor, IItemFactoryDependentTransactor
{
    readonly Dictionary<string, IItemFactory> _itemFactories = [];
    readonly Dictionary<string, FeatureContentTuple> _available = [];
    readonly Dictionary<string, GameEvent> _itemTypeToEventMap = [];

    /// By event, so that a new period begins without the points of the last.
    readonly Dictionary<long, int> _scores = [];

    string? _playerId;
    Func<string?> _getTeamId = () => null;
    Action<IEconomyItem?, IItemFactory, int>? _updateItemCallback;

    public bool IsTransactionInProgress { get; private set; }
    public string DevMenuCategory => "Events";

    public void Init(string playerId, Func<string?> getTeamId)
    {
        _playerId = playerId;
        _getTeamId = getTeamId;
        _scores.Clear();
        _itemTypeToEventMap.Clear();
        _available.Clear();
    }

    public void Init(IEnumerable<IItemFactory?>? factories)
    {
        _itemFactories.Clear();
        if (factories == null)
            Log.Error("Factories collection is null in PVPEventCurrencyTransactor.");
        foreach (var factory in factories ?? [])
            if (factory == null)
                Log.Error("Factory is null in PVPEventCurrencyTransactor.");
            else
                AddFactory(factory);
    }

    public void AddFactory(IItemFactory factory) => _itemFactories.Add(factory.TypeName, factory);

    public void RemoveFactory(IItemFactory factory) => _itemFactories.Remove(factory.TypeName);

    public void SetCallback(Action<IEconomyItem?, IItemFactory, int> onItemUpdated) => _updateItemCallback = onItemUpdated;

    public void StartTransaction() => IsTransactionInProgress = true;

    public void EndTransaction() => IsTransactionInProgress = false;

    public IEconomyItem GetItem(IItemFactory itemFactory) =>
        new CurrencyItem(itemFactory is EventContent content ? ScoreOf(content.ContentId) ?? 0 : 0, itemFactory.TypeName);

    /// Points stop at the goal of an event that has one.
    public void Add(IEconomyItem item)
    {
        var score = ScoreOf(item.TypeName) ?? 0;
        var goal = _itemFactories.GetValueOrDefault(item.TypeName) is ICappedItemConfig { MaxAmount: > 0 } capped ? capped.MaxAmount : int.MaxValue;
        Change(item.TypeName, Math.Min(item.Amount, Math.Max(0, (long)goal - score)));
    }

    public void Remove(IEconomyItem item) => Change(item.TypeName, -(long)item.Amount);

    public bool CanRemove(IEconomyItem item) => ScoreOf(item.TypeName) >= item.Amount;

    /// Without a known score there is no difference to send, and of an event that she has not joined the service keeps none.
    public void Update(IEconomyItem item)
    {
        if (ScoreOf(item.TypeName) is not { } score)
            return;
        if (_itemTypeToEventMap[item.TypeName] is var e && e.IsJoined())
            Change(item.TypeName, (long)item.Amount - score);
        else
            _scores[e.Id] = item.Amount;
    }

    /// The points stay with an event that has ended until its next period begins.
    public void SetFeatureAvailable(IFeature feature, IFeatureContent featureContent, bool available)
    {
        if (available)
            Bind(_available[featureContent.TypeName] = new(feature, featureContent));
        else
            _available.Remove(featureContent.TypeName);
    }

    /// In a team's entry only her own share counts.
    public void FetchedEventStats(long eventId, List<GameEventPlayer> players)
    {
        foreach (var entry in players)
            if (entry is GameEventTeam { PlayerId: { } id } team && id == _getTeamId())
                Learn(eventId, team.Contributors?.GetValueOrDefault(_playerId ?? "") ?? 0);
            else if (entry.PlayerId == _playerId)
                Learn(eventId, (int)entry.Score);
    }

    public void JoinStatusChanged(long eventId, bool joined)
    {
        if (!joined || !_scores.ContainsKey(eventId))
            Learn(eventId, 0);
    }

    public void OnTeamJoinStatus(bool joined)
    {
        foreach (var (name, tuple) in _available)
            // A chest counts as an event of players, and yet its id follows from her team.
            if (joined && tuple.FeatureContent is not ISoloEventContent)
                Bind(tuple);
            else if (!joined && tuple.FeatureContent is ITeamEventContent && _itemTypeToEventMap.GetValueOrDefault(name) is { } teamEvent)
            {
                // What she has brought stays with the team that she left.
                Learn(teamEvent.Id, 0);
                _scores.Remove(teamEvent.Id);
                _itemTypeToEventMap.Remove(name);
            }
    }

    int? ScoreOf(string typeName) => _itemTypeToEventMap.TryGetValue(typeName, out var e) && _scores.TryGetValue(e.Id, out var score) ? score : null;

    string? TypeOf(long eventId) => _itemTypeToEventMap.FirstOrDefault(bound => bound.Value.Id == eventId).Key;

    void Bind(FeatureContentTuple tuple)
    {
        if (tuple.GetGameEvent() is not { } gameEvent)
            return;
        if (TypeOf(gameEvent.Id) is { } other && other != tuple.TypeName)
            Log.Error($"{tuple.TypeName} has the same event id as {other}, and gets no points.");
        else
        {
            var before = ScoreOf(tuple.TypeName!) ?? 0;
            _itemTypeToEventMap[tuple.TypeName!] = gameEvent;
            // Counters that are shown already still have the points of the last period.
            if ((ScoreOf(tuple.TypeName!) ?? 0) is var now && now != before)
                Tell(tuple.TypeName!, now, now - before);
        }
    }

    /// What is earned before the first standings have come counts from 0.
    void Change(string typeName, long amount)
    {
        if (amount == 0 || !_itemTypeToEventMap.TryGetValue(typeName, out var gameEvent) || !gameEvent.IsJoined())
            return;
        _scores[gameEvent.Id] = (int)Math.Clamp(_scores.GetValueOrDefault(gameEvent.Id) + amount, int.MinValue, int.MaxValue);
        gameEvent.IncreaseScore((int)amount).Forget();
    }

    void Learn(long eventId, int score)
    {
        if (TypeOf(eventId) is not { } name)
            return;
        var before = _scores.GetValueOrDefault(eventId);
        _scores[eventId] = score;
        Tell(name, score, score - before);
    }

    void Tell(string name, int score, int change)
    {
        if (_itemFactories.TryGetValue(name, out var factory))
            _updateItemCallback?.Invoke(new CurrencyItem(score, name), factory, change);
    }
}
