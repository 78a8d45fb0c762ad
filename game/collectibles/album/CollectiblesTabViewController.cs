namespace Wendlow;

/// The place where the city's cards are kept.
public sealed class CollectiblesTabViewController : TabController<CollectiblesTabView>, IHUDFilter
{
    /// Its title stands where the balances would be.
    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    /// The player may have travelled or found something since.
    public override Task Activate(CancellationToken token)
    {
        InitView(View);
        return base.Activate(token);
    }

    public override void InitView(CollectiblesTabView view) => view.Init(EconomyManager.Instance.Economy, WendlowUserDataManager.GetCurrentCityConfig().CityCollectibles);
}
