namespace Tallymar;

/// Lists the things of a bundle, so that each can fly from its place.
public class BundleCollectView : AnimationView
{
    const float CollectDuration = 0.8f;

    readonly MultiTypeItemViewPool<BaseEconomyItemView, IEconomyItem> _items;
    readonly ItemVisualsHandle _collectItemVisuals;

    public BundleCollectView(ItemVisualsHandle listItemVisuals, ItemVisualsHandle collectItemVisuals)
    {
        var list = new Grid { Columns = 3, Even = true, Gap = new(Gaps.M), Touchable = false };
        var popup = AddPopup(new(Terms.Get("BundleCollect/Title")) { Children = [list, CollectButton] });
        popup.Close.Active = false;
        _items = new(list, listItemVisuals);
        _collectItemVisuals = collectItemVisuals;
        WaitForAnimations = true;
    }

    /// Hidden until a sequence that waits for it shows it.
    public Button CollectButton { get; } = new PushButton(Terms.Get("Collect")) { Active = false };

    public void Init(IBundleItem? bundleItem) => _items.GetItemViews(bundleItem?.ChildItems ?? []);

    /// They stand there as soon as the list is filled.
    public Task DisplayItems(CancellationToken token) => Task.CompletedTask;

    public async Task CollectItems(CancellationToken token)
    {
        foreach (var row in _items.GetItemViews().ToArray())
            await Collect(row, token);
    }

    /// From the row of this very item, or else from the middle.
    public Task CollectItem(IEconomyItem item, CancellationToken token) =>
        _items.GetItemViews().FirstOrDefault(it => ReferenceEquals(it.GetItem(), item)) is { } row
            ? Collect(row, token)
            : this.PlayCollect(_collectItemVisuals, item, WorldPosition, CollectDuration, token);

    Task Collect(BaseEconomyItemView row, CancellationToken token) => row is ICollectableItemView own
        ? own.Collect(CollectDuration, token)
        : this.PlayCollect(_collectItemVisuals, row.GetItem()!, row.WorldPosition, CollectDuration, token);
}
