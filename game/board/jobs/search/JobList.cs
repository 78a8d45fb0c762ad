namespace Wendlow;

/// Jobs on a popup: one below the other, and in two columns when they are many.
public sealed class JobList : Grid
{
    const int LongestColumn = 5;

    public JobList()
    {
        Gap = new(Gaps.S);
        Cell = new(float.NaN, JobSearchItemView.RowHeight);
    }

    public void MakeRoom(int jobs) => Columns = jobs > LongestColumn ? 2 : 1;
}
