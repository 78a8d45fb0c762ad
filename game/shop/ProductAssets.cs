using System.Runtime.CompilerServices;

namespace Wendlow;

partial class Assets
{
    public ProductAssets Products => field ??= new(_catalogue, this);
}

/// What is always for sale, and the films that pay for some of it. Offers bring products of their own. The service can change each by its name.
public sealed class ProductAssets(Catalogue assets, Assets all)
{
    public ScaledProductBundleItemConfig SmallDiceProduct => DiceForCash(10, price: 1000);
    public ScaledProductBundleItemConfig MediumDiceProduct => DiceForCash(25, price: 2450);
    public ScaledProductBundleItemConfig LargeDiceProduct => DiceForCash(60, price: 5700);

    public ScaledProductBundleItemConfig DiceAdProduct => Product(price: new(1, DiceAd), goods: new(10, Items.Dice));

    /// About what two right answers bring, or watching would pay more than playing.
    public ScaledProductBundleItemConfig CashAdProduct => Product(price: new(1, CashAd), goods: new(60, Items.Cash));

    public ScaledProductBundleItemConfig ShieldAdProduct => Product(price: new(1, ShieldAd), goods: new(1, Items.ShieldItemConfig));

    /// It holds no goods: whoever sells it lets the telephone ring again.
    public ScaledProductBundleItemConfig CallAgainAdProduct => Items.Item<ScaledProductBundleItemConfig>(it => it.Price = new(1, CallAgainAd));

    public RewardedAdPlacement DiceAd => Film(viewsPerDay: 3);
    public RewardedAdPlacement CashAd => Film(viewsPerDay: 3);
    public RewardedAdPlacement ShieldAd => Film(viewsPerDay: 3);
    public RewardedAdPlacement CallAgainAd => Film(viewsPerDay: 3);
    public RewardedAdPlacement SpinWheelAd => Film(viewsPerDay: 3);

    public RewardedAdProductTransactor AdPrices => assets.Get<RewardedAdProductTransactor>();

    EconomyAssets Items => all.Items;

    ScaledProductBundleItemConfig DiceForCash(int dice, int price, [CallerMemberName] string name = "") =>
        Product(new(price, Items.Cash), new(dice, Items.Dice), name);

    ScaledProductBundleItemConfig Product(BundleLineItem price, BundleLineItem goods, [CallerMemberName] string name = "") =>
        Items.Item<ScaledProductBundleItemConfig>(it =>
        {
            it.Price = price;
            it.BundleLineItems = [goods];
        }, name);

    RewardedAdPlacement Film(int viewsPerDay, [CallerMemberName] string name = "") =>
        Items.Item<RewardedAdPlacement>(it => it.Config = new() { DefaultViewsPerDay = viewsPerDay }, name);
}
