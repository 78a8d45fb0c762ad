using System.Runtime.CompilerServices;

namespace Wendlow;

partial class Assets
{
    public WallAssets Wall => field ??= new(_catalogue, this);
}

/// The wall of the day. The names of wall and sections are part of the seeds: renaming one gives everybody another wall.
public sealed class WallAssets(Catalogue assets, Assets all)
{
    public OfferwallFragmentViewController DailyWall => assets.Get<OfferwallFragmentViewController>(it =>
    {
        it.Name = nameof(DailyWall);
        it.IsOfferwall = true;
        it.ViewLoader = new(() => new OfferwallView(countsDown: true));
        it.OfferwallSections = [WallFilms, WallBargains, WallLooks];
    });

    public OfferwallSectionFragmentViewController WallFilms => Section<OfferwallSectionFragmentViewController>("Wall/Films", Hues.Info, it =>
    {
        BundleLineItem film = new(1, WallAd);
        it.SectionProducts =
        [
            Rewards(3, "WallFilm1", film, new(Items.Dice, 5), new(Items.Cash, 50), new(Items.NoCapShieldItemConfig, 1)),
            Rewards(2, "WallFilm2", film, new(Items.Dice, 8), new(Items.Cash, 70), new(Collectibles.LootBox, 1)),
            Rewards(1, "WallFilm3", film, new(Items.Dice, 10), new(Items.StreakFreeze, 1), new(Collectibles.CardPackItemConfig, 1)),
        ];
    });

    /// A little cheaper than the shop, since each can be had only once. Dice bear a badge that says how much, since the shop sells them for cash, too.
    public OfferwallSectionFragmentViewController WallBargains => Section<OfferwallSectionFragmentViewController>("Wall/Bargains", Hues.Gold, it =>
        it.SectionProducts =
        [
            .. Bargains(3, "WallCash1", cash: 500, dice: 6, new(Items.NoCapShieldItemConfig, 2), new(Collectibles.LootBox, 1)),
            .. Bargains(2, "WallCash2", cash: 1200, dice: 15, new(Items.StreakFreeze, 4), new(Collectibles.CardPackItemConfig, 1)),
            .. Bargains(1, "WallCash3", cash: 2400, dice: 30, new(Collectibles.LootCrate, 1), new(Collectibles.RareCardPackItemConfig, 1)),
        ]);

    public OfferwallCosmeticSectionFragmentViewController WallLooks => Section<OfferwallCosmeticSectionFragmentViewController>("Wall/Looks", Hues.Event, it =>
    {
        it.CosmeticConfigList = all.Cosmetics.Avatars;
        it.VisualsPrefab = () => EntryTemplates.Reward(Items.RowVisuals, Hues.Event, counted: false);
    });

    /// Without a limit of its own, since each reward can be had only once.
    public RewardedAdPlacement WallAd => Items.Item<RewardedAdPlacement>();

    /// What sells a look for less today; null when it is not on the wall.
    public IProductItem? OfferOf(Cosmetic look)
    {
        WallLooks.SetSeed(DaySeed.Mix(DailyWall.CurrentSeed, WallLooks.Name));
        return WallLooks.OfferOf(look);
    }

    EconomyAssets Items => all.Items;
    CollectibleAssets Collectibles => all.Collectibles;

    T Section<T>(string title, SKColor tone, Action<T> configure, [CallerMemberName] string name = "")
        where T : OfferwallSectionFragmentViewController, new() => assets.Get<T>(it =>
    {
        it.Name = name;
        it.SectionTitle = title;
        it.VisualsPrefab = () => EntryTemplates.Reward(Items.RowVisuals, tone);
        configure(it);
    }, name);

    OfferwallProductContentMapping[] Bargains(int weight, string priceName, int cash, int dice, params DynamicCurrencyExchangeRate[] others)
    {
        var rest = Rewards(weight, priceName, new(cash, Items.Cash), others);
        var shop = all.Products.SmallDiceProduct;
        var extra = (float)dice * shop.Price.Amount / (cash * shop.BundleLineItems[0].Amount);
        return [rest with { Products = new() { ExchangeRates = [new(Items.Dice, dice)] }, ExtraContent = extra }, rest];
    }

    /// The product that takes the price holds no goods, or it would pay on top of the reward.
    OfferwallProductContentMapping Rewards(int weight, string priceName, BundleLineItem price, params DynamicCurrencyExchangeRate[] rewards) =>
        new(weight, new(1, Items.Item<ScaledProductBundleItemConfig>(it => it.Price = price, priceName)), new() { ExchangeRates = rewards });
}
