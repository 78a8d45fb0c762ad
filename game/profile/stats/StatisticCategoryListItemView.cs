namespace Wendlow;

/// The statistics under one heading, two in a line.
public sealed class StatisticCategoryListItemView : Column
{
    readonly ItemViewPool<ProfileStatItemView> _profileStatItemViewPool;

    public StatisticCategoryListItemView(ProfileStatsCategory category) : base(Gaps.XS)
    {
        var rows = new Grid { Columns = 2, Gap = new(Gaps.S) };
        var comingSoonOverlay = new Chip { Text = Terms.Get("ProfileStats/ComingSoon"), Tone = Hues.Event, Active = false };
        var categoryName = new Label { Text = Terms.Get($"ProfileStats/{category}"), Style = Fonts.Label };
        Category = category;
        ComingSoonStateChanger = new(new SetEnabledStateSwitcher(comingSoonOverlay, false, true), new SetCanvasGroupAlphaStateSwitcher(rows, 1, 0.4f));
        _profileStatItemViewPool = new(rows, () => new());
        Children = [new Row(Gaps.S) { Children = [categoryName, comingSoonOverlay] }, rows];
    }

    public ProfileStatsCategory Category { get; }

    /// On for a part of the game that has not opened yet.
    public BoolStateChanger ComingSoonStateChanger { get; }

    /// A row that fails leaves the others alone.
    public Task Init(IReadOnlyList<ProfileStatsData> stats, WendlowProfileUserData? user)
    {
        _profileStatItemViewPool.SetForEach(stats, (entry, row) => row.Init(user, entry).Forget());
        return Task.CompletedTask;
    }
}
