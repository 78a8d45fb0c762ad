namespace Tallymar;

/// Lists what a bundle held, lets each thing fly to its counter, and closes. It gives nothing; sequences can, with the steps in `steps/`.
public class BundleCollectViewController : ManagedViewController<BundleCollectView>, IDependentViewController<IBundleItem>
{
    Economy? _economy;

    public IBundleItem? BundleItem { get; private set; }

    /// The game's, unless set.
    public Economy Economy
    {
        get => _economy ?? EconomyManager.Instance.Economy;
        set => _economy = value;
    }

    /// The item at which a sequence stands that goes through the bundle.
    public IEconomyItem? CurrentItem { get; set; }

    internal IReadOnlyList<IEconomyItem> ChildItems => BundleItem?.ChildItems ?? [];

    public virtual void Init(IBundleItem input) => BundleItem = input;

    public override void InitView(BundleCollectView view) => view.Init(BundleItem);

    public Task CollectItem(IEconomyItem? item, CancellationToken token) => View.IsAlive() && item != null ? View.CollectItem(item, token) : Task.CompletedTask;

    public Task CollectItems(CancellationToken token) => View.IsAlive() ? View.CollectItems(token) : Task.CompletedTask;

    public override async Task InternalPush(FlowStack stack, BundleCollectView view, CancellationToken token)
    {
        foreach (var item in ChildItems)
            await view.CollectItem(item, token);
        Close();
    }
}
