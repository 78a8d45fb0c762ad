using System.Runtime.CompilerServices;
using static Wendlow.FullscreenSpinWheelItem;

namespace Wendlow;

partial class Assets
{
    public WheelAssets Wheels => field ??= new(_catalogue, this);
}

/// The two wheels, and what a spin of the great one costs.
public sealed class WheelAssets(Catalogue assets, Assets all)
{
    public FullscreenSpinWheelViewController SpinWheelScreen => assets.Get<FullscreenSpinWheelViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new FullscreenSpinWheelView(all.Items));
        it.FreeLootTable = all.Collectibles.FreeWheelLootTable;
        it.AdLootTable = all.Collectibles.AdWheelLootTable;
        it.IapLootTable = all.Collectibles.GoldenWheelLootTable;
        it.FreeProductItemConfig = FreeSpinProduct;
        it.AdProductItemConfig = AdSpinProduct;
        it.IapProductItemConfig = GoldenSpinProduct;
        it.OddsViewController = OddsScreen;
        // Slow enough to read the prizes, and then fast enough never to turn back while it brakes.
        it.IdleSpeed = 10;
        it.TopSpeed = 520;
    });

    public OddsViewController OddsScreen => assets.Get<OddsViewController>(it =>
        it.ViewLoader = ViewLoader.Template(() => new OddsPopup(all.Items.RowVisuals)));

    public SimpleSpinnerViewController Spinner => assets.Get<SimpleSpinnerViewController>(it =>
        it.ViewLoader = ViewLoader.Template(() => new SimpleSpinnerView(all.Items.RowVisuals)));

    public ProductBundleItemConfig FreeSpinProduct => Spin(new(1, all.Items.FreeItemConfig));
    public ProductBundleItemConfig AdSpinProduct => Spin(new(1, all.Products.SpinWheelAd));
    public ProductBundleItemConfig GoldenSpinProduct => Spin(new(10, all.Items.Dice));

    public DevDoor GoldenWheelDoor => assets.Get<DevDoor>(it => it.To("Golden wheel", stack =>
    {
        SpinWheelScreen.Init(SpinItemState.GOLDEN);
        return stack.Push(SpinWheelScreen);
    }));

    /// The product that sells a spin holds nothing: the prize comes from the wheel.
    ProductBundleItemConfig Spin(BundleLineItem price, [CallerMemberName] string name = "") => all.Items.Item<ProductBundleItemConfig>(it =>
    {
        it.Price = price;
        it.TrackingPaymentType = "SpinWheel";
    }, name);
}
