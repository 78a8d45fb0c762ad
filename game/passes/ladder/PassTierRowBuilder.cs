namespace Wendlow;

public static class PassTierRowBuilder
{
    /// Where two cells stand for one tier, the first one counts; where two have the same id, the last one.
    public static PassTierRowCollection Build(List<PassTierRowModel> rows)
    {
        var byProgress = new Dictionary<int, PassTierCell>();
        var byId = new Dictionary<string, PassTierCell>();
        foreach (var cell in rows.SelectMany(row => row?.Cells ?? []).OfType<PassTierCell>())
        {
            if (cell.ProgressIndex >= 0)
                byProgress.TryAdd(cell.ProgressIndex, cell);
            if (!string.IsNullOrEmpty(cell.Id))
                byId[cell.Id] = cell;
        }
        return new(rows, byProgress, byId);
    }
}
