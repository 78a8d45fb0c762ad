namespace Wendlow;

/// All cards of a city. What is still missing shows its outline, so that the player knows what to look for.
public sealed class AlbumTabView : BaseTabView
{
    readonly Ribbon _ribbon = new() { Anchor = Anchor.Top, Offset = new(0, -Gaps.L) };
    readonly Grid _cards = new() { Columns = 4, Gap = new(20, 24), Padding = new(Gaps.L, 190, Gaps.L, Sizes.TabBar + Gaps.L) };
    readonly ItemViewPool<CityCardView> _views;

    public AlbumTabView()
    {
        _views = new(_cards, () => new CityCardView());
        Children = [new Table { Mask = true }, new ScrollView { Content = _cards }, _ribbon];
    }

    public void Init(City city)
    {
        _ribbon.Text = city.Pack.Name;
        _views.SetForEach(city.Pack.Cards, (card, view) => view.Init(card, collected: false));
    }
}
