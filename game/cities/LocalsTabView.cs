namespace Wendlow;

/// The city's name, and its locals one below the other.
public sealed class LocalsTabView : View
{
    readonly Ribbon _ribbon = new();
    readonly Column _rows = new(Gaps.M) { Padding = new(Gaps.L, Gaps.S, Gaps.L, Gaps.L) };
    readonly ItemViewPool<LocalView> _locals;

    public LocalsTabView()
    {
        _locals = new(_rows, () => new LocalView());
        Children = [new Column(Gaps.S) { Padding = new(0, Gaps.L, 0, 0), Children = [_ribbon, new ScrollView { Grow = 1, Content = _rows }] }];
    }

    public void Init(City city)
    {
        _ribbon.Text = city.Name;
        _locals.SetForEach(city.Locals, (local, view) => view.Init(city, local));
    }
}
