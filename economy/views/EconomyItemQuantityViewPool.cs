namespace Tallymar;

/// The rewards of a level, an event, a question: a row for each item.
public sealed class EconomyItemQuantityViewPool(Node container, Func<EconomyItemQuantityView> template)
{
    readonly ItemViewPool<EconomyItemQuantityView> _itemViewPool = new(container, template);

    public IReadOnlyList<EconomyItemQuantityView> ItemViews => _itemViewPool.GetItemViews();

    public void Init(IEnumerable<BundleLineItem> items) => Init(items.Select(line => line.EconomyItem()));

    /// Rows that showed the same item before count to its new amount, unless they shall jump there.
    public void Init(IEnumerable<IEconomyItem> items, bool initDirectly = false) => _itemViewPool.SetForEach(items, (item, row) =>
    {
        if (!initDirectly && row.TypeName == item.TypeName)
            row.Refresh(item);
        else
            row.Init(item);
    });

    public EconomyItemQuantityView? GetRewardItemView(IEconomyItem reward) => ItemViews.FirstOrDefault(row => row.TypeName == reward.TypeName);
}
