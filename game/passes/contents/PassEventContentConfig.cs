/*
 * Builds the ladder of a grouped pass from the settings, or from `TierConfigJson` without them,
 * and answers what its tiers ask, what they pay and how the pass looks. Nothing is built until a
 * member reads through `Built`; `EnsureCache` then makes one row for each level and one cell for
 * each group, and keeps them until `ClearCache`. Rows count from 0, and each adds its goal to the
 * total of the row before, so they must be added in order.
 */
namespace Wendlow;

/// A pass with a column of rewards for each group, of which some have to be bought. Here is its ladder.
public sealed partial class PassEventContentConfig : SeasonPass, IForceEndFeatureContent
{
    static readonly SKColor ClearRed = SKColors.Red.WithAlpha(0);

    readonly List<PassTierLevel> _resolvedDefinitions = [];
    /// <summary>
    /// Holds the same cell objects as the rows, so a state that `UpdateTierStates` sets here shows
    /// there too.
    /// </summary>
    readonly Dictionary<string, PassTierCell> _cellLookup = [];
    List<PassTierRowModel> _rowModels = [];
    List<PassTierGroup> _passTierGroups = [];
    List<IItemFactory> _highlightedItemFactories = [];
    PassTierRowCollection? _rowCollection;
    PassGraphics _passGraphics = new();
    SKColor _mainColor = SKColors.White, _secondaryColor = ClearRed, _uniqueColor = SKColors.White;
    bool _cacheDirty = true;

    /// The ladder for when the settings have none for this pass.
    public string TierConfigJson { get; set; } = "{\n  \"groups\": [],\n  \"tiers\": []\n}";

    public Economy Economy => Wallet.Economy;
    public List<PassTierGroup> PassTierGroups => Built._passTierGroups;
    public IReadOnlyList<PassTierLevel> TierDefinitions => Built._resolvedDefinitions;
    public IReadOnlyList<PassTierRowModel> Rows => Built._rowModels;
    public int TiersAmount => TierDefinitions.Count;
    public int TotalGoal => TierDefinitions.Sum(level => level.TierGoal);

    /// <summary>
    /// Sums the amounts of a type first and rounds once, unlike `GetTotalRewardsForType`: at a
    /// scale of 1.5, two lines of 1 give 3 here and 4 there.
    /// </summary>
    public List<IEconomyItem> AllPassContent =>
        [.. RewardLines.GroupBy(line => line.ItemTypeName).Select(lines => Total(lines.Key, lines.Sum(line => line.Amount))).OfType<IEconomyItem>()];

    PassEventContentConfig Built
    {
        get
        {
            EnsureCache();
            return this;
        }
    }

    IEnumerable<RemoteJsonBundleLineItem> RewardLines => Rows.SelectMany(row => row.Cells).SelectMany(cell => cell.Rewards?.Items ?? []);

    public PassTierGroup? GetTierGroup(int groupIndex) => PassTierGroups.ElementAtOrDefault(groupIndex);

    public PassTierRowCollection GetRowCollection() => Built._rowCollection ??= PassTierRowBuilder.Build(_rowModels);

    public PassTierRowModel? GetRowModel(int rowIndex) => Rows.ElementAtOrDefault(rowIndex);

    public string GenerateRowCellId(int groupIndex, int rowIndex) => $"{TypeName}_G{groupIndex}_R{rowIndex}";

    public override List<int> GetTierGoals() => [.. TierDefinitions.Select(level => level.TierGoal)];

    /// <summary>
    /// With goals of 10 and 20 the rows are complete at 10 and 30, so 15 points count one row and
    /// give 0, and 9 points give -1.
    /// </summary>
    public override int GetCurrentTier(int ownedAmount) => Rows.Count(row => row.CumulativeGoal <= ownedAmount) - 1;

    public override int GetNextTierIndex(int ownedAmount) => GetRowIndexForTier(GetCurrentTier(ownedAmount) + 1);

    /// `currentTierPointer` counts from 1.
    public override int GetCurrentAmount(int amount, int currentTierPointer) => GetRowModel(GetRowIndexForTier(currentTierPointer - 1)) is { } row
        ? Math.Clamp(Math.Max(0, amount) - (row.CumulativeGoal - row.TierGoal), 0, row.TierGoal)
        : 0;

    /// <summary>
    /// The lower bound is applied last: an empty ladder gives 0 and not -1, and `GetRowModel` then
    /// finds no row.
    /// </summary>
    public int GetRowIndexForTier(int tierIndex) => Math.Max(0, Math.Min(tierIndex, Rows.Count - 1));

    public int GetTierRowIndex(int tierIndex) => GetRowIndexForTier(tierIndex);

    public int GetTierCumulativeGoal(int tierIndex) => GetRowModel(GetRowIndexForTier(tierIndex))?.CumulativeGoal ?? 0;

    public int MaxAmount(int tier) => GetTierCumulativeGoal(tier);

    public override int MaxAmount() => TotalGoal;

    /// <summary>
    /// Takes the row as it is, so one outside the ladder gives 0, where `GetTierCumulativeGoal`
    /// falls back to the nearest end.
    /// </summary>
    public int GetTierGoalForRow(int rowIndex) => GetRowModel(rowIndex)?.TierGoal ?? 0;

    /// Rounded up line by line, as they are paid.
    public int GetTotalRewardsForType(string? typeName) => string.IsNullOrEmpty(typeName)
        ? 0
        : RewardLines.Where(line => line.ItemTypeName == typeName && line.Amount > 0).Sum(line => Scaled(typeName, line.Amount));

    public List<IItemFactory> GetHighlightedItemFactories() => Built._highlightedItemFactories;

    public PassGraphics GetGraphics() => Built._passGraphics;

    public string? GetBannerURL() => GetGraphics().BannerURL;

    public string? GetBackgroundURL() => GetGraphics().BackgroundURL;

    public string? GetForegroundURL() => GetGraphics().ForegroundURL;

    public SKColor GetMainColor() => Built._mainColor;

    public SKColor GetSecondaryColor() => Built._secondaryColor;

    public SKColor GetUniqueColor() => Built._uniqueColor;

    /// <summary>
    /// The index counts from 0 and the pointer from 1, hence the 1 added.
    /// </summary>
    protected override int PointsInTier(int amount) => GetCurrentAmount(amount, GetNextTierIndex(amount) + 1);

    int Scaled(string typeName, int amount) => (int)MathF.Ceiling(Economy.GetProgressItemFactoryScale(typeName) * amount);

    IEconomyItem? Total(string typeName, int amount)
    {
        if (typeName.GetItemFactory() is { } factory)
            return factory.Create(Scaled(typeName, amount)) is { Amount: > 0 } item ? item : null;
        // A line of the empty type is a legitimate blank; other unknown names are logged. Both
        // give null, which `AllPassContent` drops.
        if (typeName != RemoteJsonBundleLineItem.Empty)
            Log.Error($"PassEventContentConfig: Unable to find item factory for type '{typeName}' used in pass '{TypeName}'");
        return null;
    }

    /// <summary>
    /// The rows get a new list, so one handed out earlier stays whole, while the definitions are
    /// emptied in place.
    /// </summary>
    void ClearCache()
    {
        _resolvedDefinitions.Clear();
        _rowModels = [];
        _rowCollection = null;
        _cellLookup.Clear();
        _cacheDirty = true;
    }

    void EnsureCache()
    {
        if (!_cacheDirty)
            return;
        ClearCache();
        // Set before the settings are read, so a pass without a usable config stays empty until
        // `ClearCache` instead of being read again at every call.
        _cacheDirty = false;
        if (PassRemoteConfig.Get(TypeName, TierConfigJson) is not { } config)
            return;
        _passTierGroups = config.TierGroups ?? [];
        if (_passTierGroups.Count == 0 || config.TierLevels is not { Count: > 0 } levels)
            return;
        _passGraphics = config.PassGraphics ?? new();
        // `ColorAt` reads `_passGraphics`, which therefore has to be set first.
        _mainColor = ColorAt(0) ?? SKColors.White;
        _secondaryColor = ColorAt(1) ?? ClearRed;
        _uniqueColor = ColorAt(2) ?? SKColors.White;
        _highlightedItemFactories = [.. (config.HighlightedItemTypes ?? []).Select(name => name.GetItemFactory()).OfType<IItemFactory>()];
        // A null level still makes a row, with the default goal of 10, so later rows keep their
        // place in the reward lists.
        foreach (var level in levels)
            AddRow(level ?? new());
    }

    void AddRow(PassTierLevel level)
    {
        // At least 1, so the cumulative goals rise from row to row; `GetCurrentTier` needs that to
        // turn a count of rows into an index.
        level.TierGoal = Math.Max(1, level.TierGoal);
        _resolvedDefinitions.Add(new() { TierGoal = level.TierGoal });
        var row = _rowModels.Count;
        var cells = new List<PassTierCell>();
        foreach (var (column, group) in _passTierGroups.Index())
        {
            // A group whose list is too short still gets a cell, only without a reward, so a row
            // has a cell for every column.
            var reward = group?.TierRewardsList?.ElementAtOrDefault(row) is { } line ? new RemoteJsonItemBundle([new(line.ItemTypeName, line.Amount)]) : null;
            // Only the first column carries the row as its progress index; by that
            // `UpdateTierStates` knows the column that needs no ownership.
            var cell = new PassTierCell(GenerateRowCellId(column, row), row, column, column == 0 ? row : -1, level, group, reward, group?.GroupName);
            cells.Add(_cellLookup[cell.Id] = cell);
        }
        _rowModels.Add(new(row, level, cells, (_rowModels.LastOrDefault()?.CumulativeGoal ?? 0) + level.TierGoal, this));
    }

    SKColor? ColorAt(int index) => _passGraphics.Colors?.ElementAtOrDefault(index) is { } text ? (SKColor?)ColorHexConverter.Parse(text) : null;
}
