namespace Wendlow;

/// A wheel on which the special prizes have sectors of gold.
public sealed class TrailmoorWheelItemSpinner(SpinWheelAreaBackground ring, Func<SpinWheelEconomyItemView> template)
    : RingItemSpinner<SpinWheelEconomyItemView>(ring, template)
{
    /// Played when the wheel has come to rest.
    public ITriggerEffect? SpinToTargetEffect { get; init; }

    public override ItemViewPool<EconomyItemView>? ItemViewPool => null;

    /// Bare items do not say which of them are special, so they leave this wheel as it is.
    public override void Init(IReadOnlyList<IEconomyItem> items) { }

    public void Init(IReadOnlyList<SpinWheelLootItem> items, SKColor goldenColor)
    {
        Fill(items, (entry, view) =>
        {
            view.Init(entry.RewardItem.EconomyItem());
            view.Init(entry.SpecialReward);
        });

        // Items count to the right, sectors to the left.
        var sectors = SpinWheelBackground.Segments;
        SpinWheelBackground.CustomColorSegments = items.Index().Where(it => it.Item.SpecialReward)
            .Select(it => (sectors - it.Index % sectors) % sectors).Distinct().ToDictionary(sector => sector, _ => goldenColor);
    }

    public override async Task SpinToPosition(int targetSegment, float duration)
    {
        await base.SpinToPosition(targetSegment, duration);
        SpinToTargetEffect?.Trigger();
    }
}
