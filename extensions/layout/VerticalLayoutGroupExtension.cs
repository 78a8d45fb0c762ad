namespace Olvix;

/// Takes a row out of a column, or moves it to another place there, and has the rows behind it slide.
/// `reverseOrder` counts the rows from the last one; with `reverseSize` those that follow slide down instead of up.
public static class VerticalLayoutGroupExtension
{
    public static void DisableChildAndAnimate(
        this Column column, Node runner, int childIndex, float duration, bool reverseOrder = false, bool reverseSize = false) =>
        Rearrange(column, runner, childIndex, reverseOrder, (rows, token) =>
        {
            CloseGap(column, rows, childIndex, duration, reverseSize);
            rows[childIndex].Active = false;
            return Game.Seconds(duration, token);
        });

    /// The row slides to that of `newChildIndex`, counted like `childIndex`. In the end it is the child of this number, always counted from the first.
    public static void SetChildIndexAndAnimate(
        this Column column, Node runner, int childIndex, int newChildIndex, float duration, bool reverseOrder = false, bool reverseSize = false) =>
        Rearrange(column, runner, childIndex, reverseOrder, async (rows, token) =>
        {
            var row = rows[childIndex];
            row.ShiftTo(new(0, Top(column, row) - Top(column, rows[newChildIndex])), duration);
            CloseGap(column, rows, childIndex, duration, reverseSize);
            await Game.Seconds(duration, token).Quiet();
            row.MoveToIndex(newChildIndex);
        });

    static void Rearrange(Column column, Node runner, int childIndex, bool reverseOrder, Func<Node2D[], CancellationToken, Task> slide)
    {
        Node2D[] rows = [.. column.Children.OfType<Node2D>()];
        if (reverseOrder)
            Array.Reverse(rows);
        if (childIndex < 0 || childIndex >= rows.Length)
            Log.Warning("Child index is out of range.");
        else if (!rows[childIndex].Active)
            Log.Warning("The child is already inactive.");
        else
            runner.Run(token => WhileFrozen(column, rows, () => slide(rows, token)));
    }

    /// The column keeps its height meanwhile, and lines up again even when the runner is gone.
    static async Task WhileFrozen(Column column, Node2D[] rows, Func<Task> slide)
    {
        column.LayoutNow();
        var minHeight = column.MinHeight;
        // While another slide runs, the height found here is the frozen one, not the column's own.
        var frozenAlready = !column.Enabled;
        column.MinHeight = column.Area.Height;
        column.Enabled = false;
        try
        {
            await slide();
        }
        finally
        {
            foreach (var row in rows)
            {
                row.StopMoves(finish: true);
                row.Shift = Vector2.Zero;
            }
            if (!frozenAlready)
                column.MinHeight = minHeight;
            column.Enabled = true;
        }
    }

    static void CloseGap(Column column, Node2D[] rows, int index, float duration, bool reverseSize)
    {
        var gap = rows[index].Area.Height + column.Gap;
        foreach (var row in rows.Skip(index + 1))
            row.ShiftTo(row.Shift + new Vector2(0, reverseSize ? -gap : gap), duration);
    }

    static float Top(Column column, Node2D row) => row.To(column, Vector2.Zero).Y;
}
