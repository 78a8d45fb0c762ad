/*
 * Keeps the rows in order beside two indexes to their cells, by tier and by id, as
 * PassTierRowBuilder.Build fills them. Nothing here checks that the three agree, so all must come
 * from the same rows.
 */
namespace Wendlow;

/// The rows of a grouped pass, and ways to their cells.
public sealed class PassTierRowCollection(
    List<PassTierRowModel> rows, Dictionary<int, PassTierCell> progressIndexLookup, Dictionary<string, PassTierCell> idLookup)
{
    /// <summary>
    /// A wrapper and not a copy: a row added to the caller's list shows here, but not in the
    /// indexes.
    /// </summary>
    readonly IReadOnlyList<PassTierRowModel> _rows = rows?.AsReadOnly() ?? throw new ArgumentNullException(nameof(rows));
    readonly Dictionary<int, PassTierCell> _progressIndexLookup = progressIndexLookup ?? throw new ArgumentNullException(nameof(progressIndexLookup));
    readonly Dictionary<string, PassTierCell> _idLookup = idLookup ?? throw new ArgumentNullException(nameof(idLookup));

    public IReadOnlyList<PassTierRowModel> Rows => _rows;

    public PassTierRowModel? GetRow(int index) => _rows.ElementAtOrDefault(index);

    public bool TryGetCellByProgressIndex(int progressIndex, out PassTierCell? cell) => _progressIndexLookup.TryGetValue(progressIndex, out cell);

    public bool TryGetCellById(string id, out PassTierCell? cell) => _idLookup.TryGetValue(id, out cell);
}
