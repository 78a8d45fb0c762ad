namespace Wendlow;

/// Jobs on a popup: one below the other, and in two columns when they are many.
public sealed class JobList : Grid
{
    const int LongestColumn = 5;
    const float Room = 904;

    public JobList() => Gap = new(Gaps.S);

    public void MakeRoom(int jobs)
    {
        Columns = jobs > LongestColumn ? 2 : 1;
        Cell = new((Room + Gaps.S) / Columns - Gaps.S, JobSearchItemView.RowHeight);
    }
}
