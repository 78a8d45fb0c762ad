namespace Wendlow;

/// All cards of a city. What is still missing shows its outline, so that the player knows what to look for.
public sealed class AlbumTabView : View
{
    readonly Ribbon _ribbon = new();
    readonly Grid _cards = new() { Columns = 4, Gap = new(20, 24), Padding = new(Gaps.L, Gaps.S, Gaps.L, Gaps.L) };
    readonly ItemViewPool<CityCardView> _views;

    public AlbumTabView()
    {
        _views = new(_cards, () => new CityCardView());
        Children = [new Column(Gaps.S) { Padding = new(0, Gaps.L, 0, 0), Children = [_ribbon, new ScrollView { Grow = 1, Content = _cards }] }];
    }

    public void Init(City city)
    {
        _ribbon.Text = city.Pack.Name;
        _views.SetForEach(city.Pack.Cards, (card, view) => view.Init(card, collected: false));
    }
}
