namespace Wendlow;

/// The place where the player meets those who live in the city.
public sealed class LocalsTabController : TabController<LocalsTabView>
{
    public override void InitView(LocalsTabView view) => view.Init(WendlowUserDataManager.GetCurrentCityConfig());
}
