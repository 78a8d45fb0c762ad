namespace Wendlow;

/// What one group gives in one row. The goal counts from the row before, not from the first.
public sealed class PassTierCell(
    string id, int rowIndex, int groupIndex, int progressIndex, PassTierLevel? level, PassTierGroup? group, RemoteJsonItemBundle? rewards, string? groupId)
{
    public string Id => id;
    public int RowIndex => rowIndex;
    public int GroupIndex => groupIndex;

    /// The tier that a cell of the first group stands for; -1 in the others.
    public int ProgressIndex => progressIndex;

    public PassTierLevel? Level => level;
    public PassTierGroup? Group => group;
    public RemoteJsonItemBundle? Rewards => rewards;
    public string? GroupId => groupId;
    public int TierGoal => level?.TierGoal ?? 1;
    public PassTierItemState State { get; set; }
}
