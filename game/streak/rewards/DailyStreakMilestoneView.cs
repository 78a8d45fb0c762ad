namespace Wendlow;

/// The rewards that a streak brings, and which of them this one has brought.
public sealed class DailyStreakMilestoneView : DOTweenViewPopupAnimation
{
    readonly DailyStreakMilestoneItemView[] _itemViews;
    readonly StreakTrack _track;

    public DailyStreakMilestoneView(TieredCurrencyItemConfig config, IReadOnlyList<int> milestoneRewards, ItemVisualsHandle visuals)
    {
        _track = new(config);
        MilestoneRewards = milestoneRewards;
        _itemViews = [.. milestoneRewards.Select(_ => new DailyStreakMilestoneItemView(visuals))];
        Popup = new(Terms.Get("DailyStreak/Rewards"), width: 920) { Children = [new Grid { Columns = 3, Gap = new(Gaps.M), Children = _itemViews }] };
    }

    /// For each item view, the place of its tier on the track.
    public IReadOnlyList<int> MilestoneRewards { get; }

    public Button CloseButton => Popup.Close;

    public void Init()
    {
        foreach (var (view, tier) in _itemViews.Zip(MilestoneRewards.Select(position => _track.Tiers[position])))
            view.Init(tier, _track.IsClaimed(tier));
    }
}
