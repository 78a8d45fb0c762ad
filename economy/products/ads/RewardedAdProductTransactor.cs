namespace Tallymar;

/// Gives the goods for an advertisement that was watched to its end. Only such a one counts against the day's views.
public sealed class RewardedAdProductTransactor : IProductTransactor, IEconomyDependentTransactor
{
    IRewardedAdViewer? _viewer;
    Economy _economy = null!;

    public void Init(Economy economy) => _economy = economy;

    public void Init(IRewardedAdViewer viewer) => _viewer = viewer;

    public bool CanPurchase(IEconomyItem priceItem) => Allowed(priceItem) is { } price && _viewer!.PlacementAvailable(price.PlacementName);

    public async Task<bool> Purchase(IProductItem item, Action<IEconomyItem> giveItem, CancellationToken token)
    {
        if (Allowed(item.Price) is not { } price || !await _viewer!.ViewAd(item.TypeName, price.PlacementName, token))
            return false;
        _economy.Charge(LimitOf(price)?.Create(1), () => giveItem(item.ReceivedItem));
        return true;
    }

    RewardedAdPlacementItem? Allowed(IEconomyItem price) =>
        _viewer == null || LimitOf(price) is { } placement && _economy.AmountOf(placement) <= 0 ? null : price as RewardedAdPlacementItem;

    /// Null for placements that can be watched without end.
    IRechargingItemConfig? LimitOf(IEconomyItem price) => _economy.GetFactory(price.TypeName) is IRechargingItemConfig { MaxAmount: > 0 } it ? it : null;
}
