namespace Wendlow;

/// A ranking whose region and period the player chooses.
public abstract class ChosenRankingScrollerViewPool<TRow, TData>(Func<TRow> prefab) : RankingScrollerViewPool<TRow, TData>(prefab)
    where TRow : PeriodRankingCellView<TData> where TData : class
{
    TopListPeriodType _period;

    protected override TopListPeriodType Period => _period;

    protected bool IsRegional { get; private set; }

    public void SetRegional(bool regional) => IsRegional = regional;

    public void SetPeriod(TopListPeriodType period) => _period = period;
}
