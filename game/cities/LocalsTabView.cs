namespace Wendlow;

/// The city's name, and its locals one below the other.
public sealed class LocalsTabView : BaseTabView
{
    readonly Ribbon _ribbon = new() { Anchor = Anchor.Top, Offset = new(0, -Sizes.Balances) };
    readonly Column _rows = new(Gaps.M) { Padding = new(Gaps.L, Sizes.Balances + 150, Gaps.L, Sizes.TabBar + Gaps.L) };
    readonly ItemViewPool<LocalView> _locals;

    public LocalsTabView()
    {
        _locals = new(_rows, () => new LocalView());
        // The list runs on behind the ribbon up to the edge of the screen.
        Children = [new Table { Mask = true }, new ScrollView { Content = _rows }, _ribbon];
    }

    public void Init(CityConfig city)
    {
        _ribbon.Text = city.CityName;
        _locals.SetForEach(city.HelpCityPersonItemConfigs, (local, view) => view.Init(local));
    }
}
