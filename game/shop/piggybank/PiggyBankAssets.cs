/*
 * Sets up the bank's offer, currencies, product and screens through properties that ask for an
 * asset and fill it in a callback. The offer holds the amounts and tiers, the main screen ties it
 * to the product and the two side screens, and the tiers screen reads the same offer. Setting up
 * the offer also adds its button to the HUD.
 */
namespace Wendlow;

partial class Assets
{
    public PiggyBankAssets PiggyBank => field ??= new(_catalogue, this);
}

/// The piggy bank with its coins, its price and its three screens.
public sealed class PiggyBankAssets(Catalogue assets, Assets all)
{
    public static Picture Pig => Picture.Shipped("pig-face");

    /// Its coins give half of her throws back. The tiers hold no dice, or throwing would pay for itself.
    /// A cap of 0 is none: she opens it as often as it fills.
    public PiggyBankFeature PiggyBankOffer => Items.Item<PiggyBankFeature>(it =>
    {
        it.Cap = 0;
        it.PurchaseMinAmount = 50;
        it.FilledAmount = 100;
        it.CurrencyReward = Items.Dice;
        it.CurrencyToCollect = PiggyBankCoins;
        it.ViewController = PiggyBankScreen;
        var cards = all.Collectibles;
        // Keep the numbers running from 1 in list order: payment picks a tier by its position,
        // while the tiers screen takes the last number as the count of markers.
        it.Tiers =
        [
            Tier(1, (1, Items.NoCapShieldItemConfig)),
            Tier(2, (1, cards.CardPackItemConfig)),
            Tier(3, (2, Items.NoCapShieldItemConfig), (1, Items.StreakFreeze)),
            Tier(4, (1, cards.CardPackItemConfig), (1, Items.NoCapShieldItemConfig)),
            Tier(5, (1, cards.RareCardPackItemConfig)),
            Tier(6, (1, cards.RareCardPackItemConfig), (2, Items.NoCapShieldItemConfig)),
        ];
        all.Hud.AddButton(HUDSide.Left, it.TypeName, () => new HUDButtonPiggyBank(it, PiggyBankCoins));
    });

    public CurrencyItemConfig PiggyBankCoins => Items.Item<CurrencyItemConfig>();
    public CurrencyItemConfig PiggyBankTier => Items.Item<CurrencyItemConfig>();

    public ScaledProductBundleItemConfig PiggyBankProduct => Items.Item<ScaledProductBundleItemConfig>(it =>
    {
        it.Price = new(1500, Items.Cash);
        it.TrackingPaymentType = PaymentExtraData.PiggyBankPaymentType;
    });

    public PiggyBankViewController PiggyBankScreen => assets.Get<PiggyBankViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new PiggyBankView(Items.RowVisuals));
        // The info screen refers back to this one, as the offer does, so Get has to hand out an
        // instance whose setup is still running, or the properties would call each other without
        // end.
        it.InfoViewController = PiggyBankInfoScreen;
        it.TiersInfoViewController = PiggyBankTiersScreen;
        it.PiggyBankProductItemConfig = PiggyBankProduct;
        it.PiggyBankCurrencyConfig = PiggyBankCoins;
        it.PiggyBankTierConfig = PiggyBankTier;
        it.FeatureController = all.Offers.OfferFeatureController;
        it.Feature = PiggyBankOffer;
        it.TopBarCurrencies = [Items.Cash, Items.Dice, Items.ShieldItemConfig];
        it.DiceOptions = LuckyDiceData.AllFaces();
    });

    public PiggyBankInfoViewController PiggyBankInfoScreen => assets.Get<PiggyBankInfoViewController>(it => it.PiggyBankViewController = PiggyBankScreen);

    public PiggyBankTiersInfoViewController PiggyBankTiersScreen => assets.Get<PiggyBankTiersInfoViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new PiggyBankTiersInfoView(Items.RowVisuals, PiggyBankOffer.Tiers.Count));
        it.Feature = PiggyBankOffer;
        it.PiggyBankTierConfig = PiggyBankTier;
        // Six markers leave five gaps of 0.2 each. One opening gives 0.1, half a gap past the
        // first marker, two give 0.3, and six reach the end.
        it.TiersTargets = [0, 0.1f, 0.3f, 0.5f, 0.7f, 0.9f, 1];
    });

    public DevDoor PiggyBankDoor => assets.Get<DevDoor>(it => it.To("Piggy bank", stack => stack.Push(PiggyBankScreen)));

    EconomyAssets Items => all.Items;

    static PiggyBankTier Tier(int number, params (int Amount, IItemFactory Type)[] rewards) =>
        new(number, [.. rewards.Select(it => new CurrencyItem(it.Amount, it.Type.TypeName))]);
}
