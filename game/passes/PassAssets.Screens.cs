/*
 * Sets up the claiming screen of the travel pass, that of the grouped pass, and the offer that the
 * first one leads to. Each property asks the catalogue for its entry and fills it in a callback,
 * while the views come from templates. The entries refer to one another in a circle, from
 * TravelPass to its screen, on to the offer and back to TravelPass, so the code relies on Get to
 * cope with that.
 */
namespace Wendlow;

/// The screens on which she claims, and the offer of the better tracks.
partial class PassAssets
{
    public PassViewController TravelPassScreen => assets.Get<PassViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new PassView(all.Items.RowVisuals));
        it.PassOnboardingViewController = PassOnboardingScreen;
        it.PassOfferViewController = PassOfferScreen;
        it.TopBarCurrencies = [all.Items.Cash, all.Items.Dice];
        it.ActiveHUDFragments = [all.Home.CurrencyHUD];
    });

    /// <summary>
    /// Has no offer or onboarding of its own, but a content screen, and shows the shields beside
    /// cash and dice.
    /// </summary>
    public PassScrollerViewController GroupedPassScreen => assets.Get<PassScrollerViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new PassScrollerView(all.Items.RowVisuals, PassListVisuals));
        it.ContentViewController = PassContentScreen;
        it.TopBarCurrencies = [all.Items.Cash, all.Items.Dice, all.Items.ShieldItemConfig];
        it.ActiveHUDFragments = [all.Home.CurrencyHUD];
    });

    public PassOfferViewController PassOfferScreen => assets.Get<PassOfferViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new PassOfferView(all.Items));
        it.PassInfoViewController = PassInfoScreen;
        it.OfferFeatureController = all.Events.EventFeatureController;
        it.PassEventContent = TravelPass;
        it.GoldConfig = all.Items.GoldPass;
        // The third product is the step from gold to diamond, not a pass above diamond.
        it.Tier1Product = GoldPassProduct;
        it.Tier2Product = DiamondPassProduct;
        it.Tier3Product = GoldToDiamondPassProduct;
        it.DiceItemConfig = all.Items.Dice;
        it.PurchaseSuccessViewController = all.Shop.CollectScreen;
        it.PurchaseFailedViewController = all.Shop.PurchaseFailedScreen;
        it.CannotAffordViewController = all.Shop.CannotAffordScreen;
        it.TopBarCurrencies = [all.Items.Cash, all.Items.Dice];
        it.ActiveHUDFragments = [all.Home.CurrencyHUD];
    });
}
