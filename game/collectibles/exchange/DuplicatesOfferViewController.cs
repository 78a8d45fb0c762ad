namespace Wendlow;

/// Trades cards that the player has twice for new packs.
public sealed class DuplicatesOfferViewController : ManagedViewController<DuplicatesOfferView>
{
    public DuplicatesOfferViewController() => ViewLoader = ViewLoader.Template(() => new DuplicatesOfferView());

    public IReadOnlyList<DuplicatesOffer> Offers { get; set; } = [];

    /// For those who have this many spare cards, packs are larger and dearer.
    public int ManyCardsThreshold { get; set; } = 100;

    public IReadOnlyList<DuplicatesOffer> OffersWhenManyCards { get; set; } = [];

    public CollectibleDuplicatesItemConfig SpareCards { get; set; } = null!;
    public ScriptableObjectItemConfig Dice { get; set; } = null!;

    /// Something can be had.
    public bool CanAfford => Spares >= CurrentOffers[0].Price;

    int Spares => Wallet.Economy.AmountOf(SpareCards);

    IReadOnlyList<DuplicatesOffer> CurrentOffers => Spares < ManyCardsThreshold ? Offers : OffersWhenManyCards;

    public override void InitView(DuplicatesOfferView view) => view.Init(CurrentOffers, Spares);

    protected override Task InternalPush(FlowStack stack, DuplicatesOfferView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(view.Rows.OnItemClickedAsync, Trade);
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
    });

    /// Whoever has got a pack wants to open it.
    async Task Trade(DuplicatesOfferRow row)
    {
        var (pack, price, dice) = row.Offer;
        IEconomyItem[] goods = dice > 0 ? [pack.Create(1), Dice.Create(dice)] : [pack.Create(1)];
        if (!await Wallet.Buy(new BundleItem(1, "SpareCardsOffer", goods), SpareCards.Create(price), "Spare cards", Token))
        {
            row.Refuse();
            return;
        }
        Wallet.ShowSpending(SpareCards.Create(price), row);
        Close();
    }
}
