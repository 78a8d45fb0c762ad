namespace Wendlow;

/// The members of a team fill one chest. Each joins by herself; the id of the event keeps other teams out.
public sealed class TeamChestEventContent : TeamPlayedEvent<GameEvent, WendlowEventUserData>, IPVPEventContent, ICappedItemConfig
{
    /// Stays empty: what a chest brings stands in `Tiers` and `RankRewards`.
    public List<BundleLineItem> Rewards { get; set; } = [];

    /// A smaller team cannot join.
    public int MinimumMembers { get; set; } = 5;

    /// The lowest goal first. Of each tier's looks the first shows it reached, the second still closed.
    public IReadOnlyList<TierItem> Tiers { get; set; } = [];

    /// For the members who have brought the most.
    public List<RemoteJsonItemBundle?>? RankRewards => FirebaseManager.GetList<RemoteJsonItemBundle?>("team_chest_rewards");

    /// Caps her own points, which are all that her balance holds. A chest that the team has filled still takes more.
    public int MaxAmount => Tiers[^1].TierGoal;
    public int MinAmount => 0;

    public override string ClaimDataPrefsKey => "TeamChestEventToClaim";

    public override GameEvent? GetGameEvent(long timestamp) => WendlowManager.TeamsManager.TeamId is { Length: > 0 } team
        ? NewEvent(ITimedFeatureExtensions.EventId(ContentId, timestamp) ^ team.GetSHA256HashCode())
        : null;

    public override bool CanGiveCurrency(GameEvent? gameEvent) => base.CanGiveCurrency(gameEvent) && Wallet.Economy.AmountOf(this) < MaxAmount;

    public override bool Completed(FeatureContentTuple tuple) =>
        tuple.FeatureContent is IItemFactory points && EconomyManager.Current?.AmountOf(points) >= MaxAmount || base.Completed(tuple);

    /// What she wins depends on the team.
    public override List<BundleItem>? GetEventRewards() => null;

    public ChestStanding StandingOf(IEnumerable<GameEventPlayer> members) => new(Tiers, TotalEventScore(members));

    protected override GameEvent NewEvent(long id) => new() { Id = id, GroupSize = WendlowManager.TeamsManager.MaxMembers, Type = EventType.PVP };

    protected override bool IsWorthCollecting(List<WendlowEventUserData> standings) =>
        standings.Exists(member => member.PlayerId == OlvixApi.PlayerID && member.Score > 0) && StandingOf(standings).Reached > 0;
}
