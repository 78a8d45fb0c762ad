/*
 * Shows the ad-free time left and whether there is any. `Init` subscribes to updates of the
 * ad-free item and paints the cell at once, later updates come through `OnAdFreeUpdated`, and
 * `Destroyed` ends the subscription.
 */
namespace Wendlow;

/// A cell that counts down the time without films that she has. In the shop `TrailmoorShopAdFreeOffersHUDView` does so.
public sealed class AdFreeShopItemView(RechargableItemConfig adFreeItemConfig, TimerText timerText, BoolStateChanger hasAdFreeStateChanger) : ShopItemView
{
    Economy? _followed;

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        if (_followed == null)
        {
            // Kept so that a second `Init` does not register again, and so that `Destroyed`
            // unregisters from the same economy.
            _followed = Wallet.Economy;
            _followed.RegisterTypedItemUpdatedCallback(adFreeItemConfig, OnAdFreeUpdated);
        }
        OnAdFreeUpdated(item, adFreeItemConfig);
    }

    public override void Refresh()
    {
        base.Refresh();
        timerText.Init(WendlowManager.GetAdFreeExpirationDate());
        hasAdFreeStateChanger.SetStateAnimated(WendlowManager.HasAdFree(), this);
    }

    protected override void Destroyed()
    {
        _followed?.UnregisterTypedItemUpdatedCallback(adFreeItemConfig, OnAdFreeUpdated);
        _followed = null;
    }

    /// <summary>
    /// Neither argument is read, which is why `Init` can pass the shop product here.
    /// </summary>
    void OnAdFreeUpdated(IEconomyItem item, IItemFactory factory)
    {
        hasAdFreeStateChanger.SetState(WendlowManager.HasAdFree());
        timerText.Init(WendlowManager.GetAdFreeExpirationDate());
    }
}
