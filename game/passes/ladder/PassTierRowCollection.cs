namespace Wendlow;

/// The rows of a grouped pass, and ways to their cells.
public sealed class PassTierRowCollection(
    List<PassTierRowModel> rows, Dictionary<int, PassTierCell> progressIndexLookup, Dictionary<string, PassTierCell> idLookup)
{
    public IReadOnlyList<PassTierRowModel> Rows { get; } = rows.AsReadOnly();

    public PassTierRowModel? GetRow(int index) => Rows.ElementAtOrDefault(index);

    public bool TryGetCellByProgressIndex(int progressIndex, out PassTierCell? cell) => progressIndexLookup.TryGetValue(progressIndex, out cell);

    public bool TryGetCellById(string id, out PassTierCell? cell) => idLookup.TryGetValue(id, out cell);
}
