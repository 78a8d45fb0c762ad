namespace Wendlow;

/// A ranking whose region and period the player chooses.
public abstract class ChosenRankingScrollerViewPool<TRow, TData> : RankingScrollerViewPool<TRow, TData>
    where TRow : PeriodRankingCellView<TData> where TData : class
{
    TopListPeriodType _period;

    /// The rows keep away from the window's edges, but the list takes the wheel and drags there too.
    protected ChosenRankingScrollerViewPool(Func<TRow> prefab) : base(prefab) => Padding = new(Gaps.M + Gaps.XS, Gaps.XS);

    protected override TopListPeriodType Period => _period;

    protected bool IsRegional { get; private set; }

    public void SetRegional(bool regional) => IsRegional = regional;

    public void SetPeriod(TopListPeriodType period) => _period = period;
}
