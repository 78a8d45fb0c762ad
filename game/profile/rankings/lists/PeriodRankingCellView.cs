namespace Wendlow;

/// A row that has a score for all time, one for the month and one for the week.
public abstract class PeriodRankingCellView<TData> : RankingCellView<TData> where TData : class
{
    static readonly PerRun<TopListPeriodType> Period = new(() => TopListPeriodType.AllTime);

    protected PeriodRankingCellView() => ItemBrick.ScoreIcon.Picture = Picture.Shipped("glowing-star");

    /// One for all rows of a kind, so that those which scroll in later show the same score.
    public static TopListPeriodType CurrentPeriodType { get => Period.Value; set => Period.Value = value; }

    public void SetScoreType(TopListPeriodType period)
    {
        CurrentPeriodType = period;
        ShowScore();
    }

    protected abstract int ScoreOf(TData item, TopListPeriodType period);

    protected void ShowScore()
    {
        if (GetItem() is { } item)
            ItemBrick.ScoreText.Text = ScoreOf(item, CurrentPeriodType).GetPrettyNumber();
    }
}
