namespace Tallymar;

/// The rewards of a level, an event, a question: a row for each item. In an `AdjustGridLayoutCellSize` they share the room.
public sealed class EconomyItemQuantityViewPool(Node container, Func<EconomyItemQuantityView> template)
{
    public ItemViewPool<EconomyItemQuantityView> ItemViewPool { get; } = new(container, template);

    public IReadOnlyList<EconomyItemQuantityView> ItemViews => ItemViewPool.GetItemViews();

    public void Init(List<EconomyItemQuantity>? items) => Init((items ?? []).Select(line => line.GetEconomyItem()));

    public void Init(IEconomyItem item) => Init([item], initDirectly: true);

    /// Rows that showed the same item before count to its new amount, unless they shall jump there.
    public void Init(IEnumerable<IEconomyItem> items, bool initDirectly = false) => ItemViewPool.SetForEach(items, (item, row) =>
    {
        if (!initDirectly && row.TypeName == item.TypeName)
            row.Refresh(item);
        else
            row.Init(item);
    });

    /// Of several rows with this type the last one.
    public EconomyItemQuantityView? GetRewardItemView(IEconomyItem reward) => ItemViews.LastOrDefault(row => row.TypeName == reward.TypeName);
}
