namespace Wendlow;

/// One level of a grouped pass, with a cell for each group.
public sealed class PassTierRowModel(int rowIndex, PassTierLevel? level, List<PassTierCell> cells, int cumulativeGoal, PassEventContentConfig content)
{
    public int RowIndex => rowIndex;
    public PassTierLevel? Level => level;
    public int TierGoal => level?.TierGoal ?? 1;

    /// The points at which it is reached.
    public int CumulativeGoal => cumulativeGoal;

    public List<PassTierCell> Cells => cells;
    public PassEventContentConfig Content => content;
}
