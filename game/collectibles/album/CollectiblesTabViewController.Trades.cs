namespace Wendlow;

/// What spare cards can be traded for.
partial class CollectiblesTabViewController
{
    public OfferShopViewController DuplicatesOfferViewController { get; set; } = null!;
    public ScriptableObjectItemConfig DuplicateCards { get; set; } = null!;
    public ItemConfigList DuplicateItemList { get; set; } = null!;

    /// From this many spare cards on, `DuplicateItemListWhenManyCards` is offered instead.
    public int ManyCardsThreshold { get; set; } = 100;

    public ItemConfigList DuplicateItemListWhenManyCards { get; set; } = null!;

    IEnumerable<IEconomyItem> Trades() =>
        (Wallet.Economy.AmountOf(DuplicateCards) < ManyCardsThreshold ? DuplicateItemList : DuplicateItemListWhenManyCards)
        .GetItems().Select(product => product.Create(1));

    Task OfferTrades(FlowStack stack)
    {
        DuplicatesOfferViewController.Init(Wallet.Economy, [.. Trades()]);
        return stack.Push(DuplicatesOfferViewController);
    }
}
