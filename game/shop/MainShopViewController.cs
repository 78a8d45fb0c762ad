namespace Wendlow;

/// The shop as a screen of its own. The home screen's tab is `ShopTabViewController`.
public sealed class MainShopViewController : WalletShopViewController
{
    public ItemConfigList ItemConfigList { get; set; } = null!;
    public BannerOffersHUDController Banners { get; set; } = null!;
    public SupportACreatorShopFragmentController SupportACreator { get; set; } = null!;

    public IReadOnlyList<IEconomyItem> GetProducts() =>
        [.. ItemConfigList.GetItems().SelectMany(type => type is ShelfItemConfig group ? group.ChildItems() : [type.Create(1)])];

    public void Stock(Economy economy) => Init(economy, GetProducts());

    /// Prices and goods grow with the journey, so the products are made anew for each visit.
    public override void InitView(ShopView view)
    {
        Stock(Economy);
        base.InitView(view);
        Banners.SetContainer(((TrailmoorShopView)view).BannerContainer);
    }

    public override Task InternalPush(FlowStack stack, ShopView view, CancellationToken token)
    {
        ShopActive = true;
        return base.InternalPush(stack, view, token);
    }

    protected override async Task Show(CancellationToken token)
    {
        await Banners.Load(Stack, token);
        await SupportACreator.Load(Stack, token);
        ((TrailmoorShopView)View).BannerContainer.Active = !Banners.IsEmpty();
        await base.Show(token);
    }

    protected override Task AddActions(ShopView view, FlowStack stack, ForceableFlowActions actions, CancellationToken token)
    {
        Banners.AddActions(stack, this, actions, token);
        SupportACreator.AddActions(stack, this, actions, token);
        // A banner may have taken her cash.
        view.RefreshPrices(Economy);
        return base.AddActions(view, stack, actions, token);
    }
}
