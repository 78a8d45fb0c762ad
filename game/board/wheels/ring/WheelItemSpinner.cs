namespace Wendlow;

/// A wheel on which all prizes look alike.
public sealed class WheelItemSpinner(SpinWheelAreaBackground ring, Func<EconomyItemView> template) : RingItemSpinner<EconomyItemView>(ring, template)
{
    public override ItemViewPool<EconomyItemView> ItemViewPool => Views;

    public override void Init(IReadOnlyList<IEconomyItem> items) => Fill(items, (item, view) => view.Init(item));
}
