namespace Wendlow;

/// Bundles, offers and passes, one below the other.
public sealed class ShopOffersFragmentView : View
{
    public ShopOffersFragmentView() => ScrollRect = Add(ShopTabView.Scrolling(ShopBundlesGroup, ShopOffersGroup, ShopPassesGroup));

    public ScrollView ScrollRect { get; }
    public ShopGroupItemView ShopBundlesGroup { get; } = new();
    public ShopGroupItemView ShopOffersGroup { get; } = new();
    public ShopGroupItemView ShopPassesGroup { get; } = new();
}
