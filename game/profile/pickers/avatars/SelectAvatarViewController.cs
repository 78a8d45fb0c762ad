namespace Wendlow;

/// Answers with the place in the catalogue of the face that was marked last. One that she does not have is offered to her. Call `Init` before each push.
public sealed class SelectAvatarViewController : ManagedResultViewController<int, SelectAvatarView>, IDependentViewController<int>
{
    /// In the order of the cells, which stays while the picker is open.
    List<Cosmetic> _listed = [];

    int _internalSelectedIndex, _finalAvatarIndex;

    public SelectAvatarViewController() => ViewLoader = ViewLoader.Template(() => new SelectAvatarView());

    public OfferShopViewController AvatarOfferViewController { get; set; } = null!;

    /// A face that is on sale in the shop costs no more here.
    public Func<Cosmetic, IProductItem?> OfferOfTheDay { get; set; } = _ => null;

    public IReadOnlyList<string> DefaultOwnedAvatars { get; set; } = [];

    static CosmeticItemConfigs AvatarConfigs => WendlowManager.ProfileCosmeticConfig.ProfileIconsCosmetics;
    static Economy Economy => Wallet.Economy;

    public void GiveDefaultAvatars(Economy economy)
    {
        foreach (var avatar in AvatarConfigs.CosmeticItems)
            if (economy.AmountOf(avatar) == 0 && DefaultOwnedAvatars.Contains(avatar.TypeName))
                economy.AddItem(avatar.Create(1));
    }

    public void Init(int selectedIndex)
    {
        _finalAvatarIndex = selectedIndex;
        GiveDefaultAvatars(Economy);
        _listed = [.. AvatarConfigs.GetCosmeticItemsSorted(Economy)];
        _internalSelectedIndex = _listed.IndexOf(AvatarConfigs.GetCosmetic(selectedIndex)!);
    }

    public override void InitView(SelectAvatarView view) => view.AvatarViewPool.SetForEach(_listed.Index(), (entry, cell) =>
    {
        Fill(cell, entry.Item);
        cell.SelectedStateChanger.SetState(entry.Index == _internalSelectedIndex);
    });

    protected override async Task<int> InternalPush(FlowStack stack, SelectAvatarView view, CancellationToken token)
    {
        while (!IsClosing)
        {
            using var actions = new FlowActions(token, customBackButtonAction: Close);
            actions.Add(new FlowAction(view.CloseButton.OnClickAsync, Close));
            actions.Add(new FlowAction(view.ConfirmButton.OnClickAsync, Close));
            actions.Add<CosmeticItemView>(view.AvatarViewPool.OnItemClickedAsync, Choose);
            await actions.OnInvokeAsync();
        }
        return _finalAvatarIndex;
    }

    static void Fill(CosmeticItemView cell, Cosmetic avatar)
    {
        cell.Init(Economy, avatar);
        cell.Init(avatar);
    }

    async Task Choose(CosmeticItemView cell)
    {
        var place = _listed.FindIndex(it => it.TypeName == cell.TypeName);
        var avatar = _listed[place];
        if (Economy.AmountOf(avatar) < 1)
        {
            await Offer(avatar);
            if (Economy.AmountOf(avatar) < 1)
                return;
            Fill(cell, avatar);
        }
        View.AvatarViewPool.GetItemViews()[_internalSelectedIndex].SelectedStateChanger.SetStateAnimated(false, View);
        _internalSelectedIndex = place;
        _finalAvatarIndex = AvatarConfigs.CosmeticItems.ToList().IndexOf(avatar);
        cell.SelectedStateChanger.SetStateAnimated(true, View);
    }

    /// Only the product that the economy has got follows the service's prices.
    async Task Offer(Cosmetic avatar)
    {
        if ((OfferOfTheDay(avatar) ?? Economy.GetFactory(avatar.TypeName + "Product")?.Create(1)) is not IProductItem product)
            return;
        AvatarOfferViewController.Init(Economy, [product]);
        await Stack.Push(AvatarOfferViewController);
        if (Economy.AmountOf(avatar) > 0)
            await ToItsEnd(() => EconomyManager.Instance.AnimateCollection(product.ReceivedItem, View, default, Token, duration: 1).Quiet(), View.CloseButton);
    }
}
