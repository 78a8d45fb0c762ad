namespace Wendlow;

/// Lists what the player owns of a collection, as it stands when the screen opens. Nothing opens it in play.
public sealed class BackpackViewController : ManagedViewController<BackpackView>, IHUDFilter, ICurrencyHUDFilter
{
    Economy _economy = null!;

    public CollectionItemConfig CollectionItemConfig { get; set; } = null!;
    public HUDController HUDController { get; set; } = null!;
    public CurrencyHUDController CurrencyHUDController { get; set; } = null!;
    public IReadOnlyList<IItemFactory> TopBarCurrencyConfigs { get; set; } = [];

    public void Init(Economy economy) => _economy = economy;

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [CurrencyHUDController];

    public IEnumerable<IItemFactory> GetActiveCurrencies() => TopBarCurrencyConfigs;

    public override void InitView(BackpackView view) =>
        view.Init([.. CollectionItemConfig.ItemsToTrack.Select(type => _economy.GetItem(type)).OfType<IEconomyItem>().Where(item => item.Amount >= 1)]);

    public override Task InternalPush(FlowStack stack, BackpackView view, CancellationToken token) => RunActions(actions =>
    {
        HUDController.AddActions(stack, this, actions, token);
        actions.Add(ActionNames.Close, view.BackButton.OnClickAsync, Close);
    });
}
