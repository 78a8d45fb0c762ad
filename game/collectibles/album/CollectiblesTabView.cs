namespace Wendlow;

/// All cards of a city. What is still missing shows its outline, so that the player knows what to look for.
public sealed class CollectiblesTabView : BaseTabView
{
    readonly Ribbon _ribbon = new() { Anchor = Anchor.Top, Offset = new(0, -Gaps.L) };
    readonly Grid _cards = new() { Columns = 4, Gap = new(20, 24), Padding = new(Gaps.L, 190, Gaps.L, Sizes.TabBar + Gaps.L) };
    readonly ItemViewPool<CollectibleEconomyItemView> _views;

    public CollectiblesTabView()
    {
        _views = new(_cards, () => new());
        Children = [new Table { Mask = true }, new ScrollView { Content = _cards }, _ribbon];
    }

    public void Init(Economy economy, BackendCollectiblePackItemConfig pack)
    {
        _ribbon.Text = pack.Name;
        _views.SetForEach(pack.IncludedItems, (card, view) =>
        {
            view.Init(economy.GetItem(card)!);
            view.Setup(card);
        });
    }
}
