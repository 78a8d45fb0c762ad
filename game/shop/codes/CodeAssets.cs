namespace Wendlow;

partial class Assets
{
    public CodeAssets Codes => field ??= new(_catalogue, this);
}

/// The screens on which codes are typed.
public sealed class CodeAssets(Catalogue assets, Assets all)
{
    public RedeemCodeViewController RedeemCodeScreen => assets.Get<RedeemCodeViewController>(it => it.CurrencyHUD = all.Home.CurrencyHUD);
    public SupportACreatorViewController SupportACreatorScreen => assets.Get<SupportACreatorViewController>();

    /// It finds its view among the shelves of the main shop.
    public SupportACreatorShopFragmentController SupportACreatorShelf =>
        assets.Get<SupportACreatorShopFragmentController>(it => it.SupportViewController = SupportACreatorScreen);
}
