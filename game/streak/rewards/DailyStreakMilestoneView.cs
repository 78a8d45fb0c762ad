namespace Wendlow;

/// The rewards that a streak brings, and which of them this one has brought.
public sealed class DailyStreakMilestoneView : DOTweenViewPopupAnimation
{
    readonly DailyStreakMilestoneItemView[] _itemViews;
    readonly StreakTrack _track;

    public DailyStreakMilestoneView(TieredCurrencyItemConfig config, ItemVisualsHandle place)
    {
        _track = new(config);
        _itemViews = [.. config.Tiers.Select(_ => new DailyStreakMilestoneItemView(place))];
        Popup = new(Terms.Get("DailyStreak/Rewards"), width: 920) { Children = [new Grid { Columns = 3, Gap = new(Gaps.M), Children = _itemViews }] };
    }

    public Button CloseButton => Popup.Close;

    public void Init()
    {
        foreach (var (view, tier) in _itemViews.Zip(_track.Tiers))
            view.Init(tier, _track.IsClaimed(tier));
    }
}
