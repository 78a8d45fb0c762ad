namespace Wendlow;

/// Bundles and what costs nothing, and below them offers and passes.
public sealed class ShopOffersFragmentView : View
{
    public ShopOffersFragmentView()
    {
        ScrollRect = Add(ShopTabView.Scrolling(ShopBundlesGroup, FreeRows));
        ((Grid)ScrollRect.Content!).Stretches = true;
        var carousels = new Column(Gaps.M)
        {
            MaxWidth = ShopTabView.MostOfPage,
            Padding = new(ShopTabView.Edge, 0, ShopTabView.Edge, 2 * Gaps.L),
            Children = [ShopOffersGroup, ShopPassesGroup],
        };
        ScrollRect.Content = new Column(0) { Children = [ScrollRect.Content!, new Node2D { Children = [carousels] }] };
    }

    public ScrollView ScrollRect { get; }
    public ShopGroupItemView ShopBundlesGroup { get; } = new();

    /// The next gift, and a film. Beside the higher bundles they stand in the middle.
    public Column FreeRows { get; } = new(Gaps.M) { Justify = Align.Center };

    public ShopGroupItemView ShopOffersGroup { get; } = new();
    public ShopGroupItemView ShopPassesGroup { get; } = new();
}
