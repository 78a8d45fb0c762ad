namespace Wendlow;

/// Five players race to a goal, and the first ones there win. The popup settles the race; only a prize that she had no time to take waits for her.
public abstract class RaceGameEvent : JudgedGameEvent<GameEvent, WendlowEventUserData>, IPVPEventContent, ICappedItemConfig
{
    const int Racers = 5;

    long _lastResetEventId = -1;
    string? _closedGroup;

    /// One for each place on the podium, the winner's first.
    public List<BundleItem> Rewards { get; set; } = [];

    public int RaceScoreGoal { get; set; }
    public int MaxAmount => RaceScoreGoal;
    public int MinAmount => 0;

    public override bool CountsAnswersOnce => true;
    public override string ClaimDataPrefsKey => TypeName + "ToClaim";

    public override List<BundleItem> GetEventRewards() => Rewards;

    /// Whoever was at the goal, the first one there first.
    public List<T> Podium<T>(IEnumerable<T> standings) where T : GameEventPlayer =>
        [.. standings.Where(racer => racer.Score >= RaceScoreGoal).OrderBy(racer => racer.Updated)];

    public bool IsPodiumFull(IReadOnlyCollection<GameEventPlayer>? standings) =>
        standings is { Count: > 0 } && standings.Count(player => player.Score >= RaceScoreGoal) >= Rewards.Count;

    public override bool Completed(FeatureContentTuple tuple) =>
        EconomyManager.Current is { } economy
        && (OthersHaveWon(GetGameEvent(tuple.Feature))
            || tuple.FeatureContent is IItemFactory points && economy.AmountOf(points) >= RaceScoreGoal
            || base.Completed(tuple));

    /// Halfway to the goal it also closes the group: nobody may join a race that is half run.
    public override bool CanGiveCurrency(GameEvent? gameEvent)
    {
        if (gameEvent?.IsJoined() != true || EconomyManager.Current is not { } economy)
            return false;
        var score = economy.AmountOf(this);
        var group = EventsManager.GetEventGroupId(gameEvent);
        if (score >= RaceScoreGoal / 2 && group != _closedGroup)
        {
            _closedGroup = group;
            EventsManager.CloseGroup(gameEvent).Forget();
        }
        return score < RaceScoreGoal;
    }

    public override void Activate(IFeature feature) => ResetCurrencyIfNeeded(feature);

    public override void StartSession(IFeature feature)
    {
        ResetCurrencyIfNeeded(feature);
        base.StartSession(feature);
    }

    protected override bool IsWorthCollecting(List<WendlowEventUserData> standings) =>
        Podium(standings).Take(Rewards.Count).Any(racer => racer.PlayerId == OlvixApi.PlayerID);

    protected override GameEvent NewEvent(long id) => new() { Id = id, GroupSize = Racers, Type = EventType.PVP };

    /// Looks beyond the popup's standings, since the button on the board fetches newer ones.
    bool OthersHaveWon(GameEvent? race) =>
        race != null
        && (EventViewController is TrailmoorRaceViewController popup && popup.GameEvent?.Id == race.Id && popup.RaceIsFinished()
            || IsPodiumFull(EventsManager.GetCachedGroupPlayers<GameEventPlayer>(race.Id)));

    /// Points are no head start in a race that she has not joined yet.
    void ResetCurrencyIfNeeded(IFeature feature)
    {
        if (EconomyManager.Current is not { } economy || GetGameEvent(feature) is not { } race || race.Id == _lastResetEventId)
            return;
        _lastResetEventId = race.Id;
        if (!race.IsJoined() && economy.AmountOf(this) != 0)
            economy.UpdateItem(Create(0));
    }
}
