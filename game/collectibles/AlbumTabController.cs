namespace Wendlow;

/// The place where the city's cards are kept.
public sealed class AlbumTabController : TabController<AlbumTabView>, IHUDFilter
{
    /// Its title stands where the balances would be.
    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    public override void InitView(AlbumTabView view) => view.Init(EconomyManager.Instance.Economy, WendlowUserDataManager.GetCurrentCityConfig().CityCollectibles);
}
