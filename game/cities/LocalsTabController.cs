namespace Wendlow;

/// The place where the player meets those who live in the city.
public sealed class LocalsTabController : TabController<LocalsTabView>
{
    /// The city in which the player is.
    public Func<City> City { get; set; } = null!;

    public override void InitView(LocalsTabView view) => view.Init(City());
}
